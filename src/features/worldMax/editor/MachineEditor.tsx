/*
 * Edits one machine of a venue, or adds one when no installation is given. The stored machine
 * becomes a draft through machineDraft, useEditor holds the values and their errors, and bodyOf
 * turns them into what the service is sent. EditorFrame and the fields work on that one editor.
 * Adding has a further path: if no answer comes, lookForMachine searches the venue for the
 * machine, because sending it a second time could create it twice.
 */
import { type QueryClient, useQueryClient } from "@tanstack/react-query";
import { isSameId } from "@/api/address";
import type { MachineSetup } from "@/api/groups/worldMax";
import { knownBefore, type Look, lookForNew } from "@/api/lostAnswers";
import type {
  WorldMaxCatalog,
  WorldMaxInstallation,
  WorldMaxVenueDetail,
} from "@/api/records/worldMax";
import { worldMaxApi } from "@/api/registry";
import { isSame } from "@/lib/isSame";
import { Field } from "@/ui/Field";
import { Column } from "@/ui/Row";
import { Select } from "@/ui/Select";
import { versionsInOrder } from "../labels";
import { fetchVenue, worldMaxVenueQuery } from "../queries";
import { EditorFrame } from "./EditorFrame";
import { bodyOf, machineDraft, machineErrors } from "./editor";
import { SideBySide } from "./SideBySide";
import { StatusChoice } from "./StatusChoice";
import { useEditor } from "./useEditor";

type Option = { value: string; label: string };

/** With what the machine has, even if the catalogue has dropped it. */
const withOwn = (options: Option[], value: string | null | undefined, label?: string | null) =>
  !value || options.some((option) => option.value === value)
    ? options
    : [{ value, label: label || value }, ...options];

const toOption = ({ code, name }: { code: string; name: string }) => ({ value: code, label: name });
const codesOf = (options: readonly Option[]) => options.map(({ value }) => value);

/** Finds a machine that was added although no answer came: the venue has one more of its kind. */
function lookForMachine(
  client: QueryClient,
  venueId: string,
  sent: MachineSetup,
): Look<WorldMaxVenueDetail> {
  // Filled as a side effect of the search below, so that the whole venue can be returned and not
  // just the machine that was found.
  let latest: WorldMaxVenueDetail | undefined;
  // The machines known so far are read from the query cache as soon as lookForMachine is called,
  // not when the returned function runs. Machines from the service go through machineDraft and
  // bodyOf, which gives them the same shape as the sent body; otherwise the comparison could fail
  // on fields that were never sent.
  const look = lookForNew(
    knownBefore(client.getQueryState(worldMaxVenueQuery(venueId).queryKey))?.installations,
    async () => {
      latest = await fetchVenue(venueId);
      return latest.installations ?? [];
    },
    (each) => isSame(bodyOf(machineDraft(each)), sent),
  );
  // The order matters: latest is set while look is awaited, so it must be read afterwards. When
  // nothing is found, the falsy result is passed on instead of the venue.
  return async () => (await look()) && latest;
}

type MachineEditorProps = {
  venueId: string;
  detail: WorldMaxVenueDetail;
  catalog: WorldMaxCatalog;
  /** None adds a machine. */
  installation?: WorldMaxInstallation;
};

export function MachineEditor({ venueId, detail, catalog, installation }: MachineEditorProps) {
  const client = useQueryClient();
  // If the catalogue has a and b but the machine has c, the choice is c, a, b, with the code as
  // the label when c has no name. Without this the select would have no option for the stored
  // value.
  const versions = withOwn(
    versionsInOrder(catalog.game_versions ?? []).map(toOption),
    installation?.game_version_code,
    installation?.game_version_name,
  );
  const cabinets = withOwn(
    (catalog.cabinets ?? []).map(toOption),
    installation?.cabinet_code,
    installation?.cabinet_name,
  );
  // Taken from the completed options, not from the catalogue, so a version or cabinet that was
  // dropped there still counts as known when machineErrors checks the draft.
  const codes = { versions: codesOf(versions), cabinets: codesOf(cabinets) };
  const isNew = !installation;
  // A new machine has no id for item, so the venue's id goes into the name and keeps the drafts of
  // two venues apart.
  const editor = useEditor({
    venueId,
    detail,
    name: isNew ? `add-map-machine ${venueId}` : "edit-map-machine",
    item: installation?.id,
    stored: machineDraft(installation),
    // Finds the same machine in a venue's detail and drafts it the way stored was drafted, so the
    // two can be compared. It gives undefined when the machine is no longer in the list.
    draftIn({ installations = [] }) {
      const machine = installations.find(({ id }) => isSameId(id, installation?.id));
      return machine && machineDraft(machine);
    },
    errorsOf: (stored, values) => machineErrors(stored, values, codes),
    // Adding sends all values, updating just the changed ones. Changing only the quantity from 1
    // to 2 therefore leaves the machine's other fields out of the body.
    save: (changes, values) =>
      isNew
        ? worldMaxApi.addInstallation(venueId, bodyOf(values))
        : worldMaxApi.updateInstallation(venueId, installation.id, bodyOf(changes)),
    recover: isNew ? (values) => lookForMachine(client, venueId, bodyOf(values)) : undefined,
  });
  const { field, choice } = editor;
  // The props of choice and field are spread last, so they win over a prop of the same name
  // written before them. The names passed in are keys of the draft.
  return (
    <EditorFrame
      editor={editor}
      title={isNew ? "Add machine" : "Edit machine"}
      venueName={detail.venue.name}
      note={
        isNew
          ? "This machine will appear on the public place page when you save."
          : "Admin changes are visible to everyone. Only changed fields will be saved."
      }
      saveLabel={isNew ? "Add machine" : "Save changes"}
    >
      <Column gap="m">
        <Select
          label="Game version (required)"
          placeholder="Choose an option"
          options={versions}
          {...choice("game_version_code")}
        />
        <Select
          label="Cabinet (required)"
          placeholder="Choose an option"
          options={cabinets}
          {...choice("cabinet_code")}
        />
        <SideBySide>
          <Field
            label="Quantity (required)"
            hint="Identical machines, from 1 to 50."
            keyboardType="number-pad"
            {...field("quantity")}
          />
          <Field
            label="Price per credit"
            placeholder="e.g. EUR 1.30"
            hint="Include the currency or token cost."
            {...field("price_per_credit")}
          />
        </SideBySide>
        <StatusChoice {...choice("status")} />
        <Field
          multiline
          label="Machine notes"
          hint="Pad condition, payment details or other useful information."
          {...field("notes")}
        />
      </Column>
    </EditorFrame>
  );
}
