/*
 * Draws the wizard's second step, where one setup at a time is described and then saved to make
 * room for another. Everything shown comes from `currentInstallation` in the form's values, and
 * the inputs write back to it through `change`, which leaves the new values to
 * `changeInstallation`. The button at the end passes `saveCurrentInstallation` to the same `edit`.
 * The catalogue is needed only for choosing a cabinet and a version, so the other fields work
 * without it.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { StyleSheet } from "react-native";
import type { WorldMaxCatalog } from "@/api/records/worldMax";
import { Button } from "@/ui/Button";
import { SectionHeading } from "@/ui/Card";
import { Chips } from "@/ui/Chips";
import { Field } from "@/ui/Field";
import { LoadFailure } from "@/ui/QueryView";
import { Column, Row } from "@/ui/Row";
import { Section } from "@/ui/Section";
import { Stepper } from "@/ui/Stepper";
import { LoadingState } from "@/ui/states";
import { CabinetChoice } from "./CabinetChoice";
import {
  changeInstallation,
  type InstallationDraft,
  isCurrentSaved,
  saveCurrentInstallation,
} from "./draft";
import { SavedSetups } from "./SavedSetups";
import type { VenueForm } from "./VenueForm";
import { VersionChoice } from "./VersionChoice";

/**
 * `value` is what goes into the setup, `label` is only what the chip says.
 */
const statuses = [
  { value: "active", label: "Playable" },
  { value: "temporarily_offline", label: "Offline" },
  { value: "unknown", label: "Unsure" },
];

type MachineStepProps = {
  form: VenueForm;
  catalog: UseQueryResult<WorldMaxCatalog>;
  /**
   * Held by the parent and passed on to `VersionChoice`, so that it needn't be lost when this step
   * leaves the screen.
   */
  showsArchive: boolean;
  setShowsArchive: (shows: boolean) => void;
};

export function MachineStep({ form, catalog, showsArchive, setShowsArchive }: MachineStepProps) {
  const { values, edit } = form;
  const setup = values.currentInstallation;
  // True turns the button off, so that the same setup isn't saved twice in a row. It also changes
  // the label, which then tells how to go on.
  const isSaved = isCurrentSaved(values);
  // Builds on the values that `edit` hands in, not on those of this render, which may be older by
  // then.
  const change = (part: Partial<InstallationDraft>) => edit((now) => changeInstallation(now, part));
  // The props that tie a text field to the setup: `typed("price")` shows `setup.price` and writes
  // each new text back as `{ price: text }`.
  const typed = (field: "price" | "currency" | "notes") => ({
    value: setup[field],
    onChangeText: (text: string) => change({ [field]: text }),
  });
  // Only the first load hides the step. If it fails, the failure is shown in place of the two
  // choices, and the quantity, price, status and notes can still be filled in.
  if (catalog.isLoading) return <LoadingState />;
  return (
    <>
      <SectionHeading
        eyebrow="2 · IDENTIFY THE SETUP"
        title="Add every setup you can confirm"
        description="Pick the physical cabinet, its installed version, and quantity. Save it before choosing a different setup."
      />
      <SavedSetups form={form} catalog={catalog.data} />
      <LoadFailure query={catalog} text="The cabinets and versions could not be loaded." />
      {catalog.data && (
        <>
          <CabinetChoice
            cabinets={catalog.data.cabinets ?? []}
            chosen={setup.cabinetCode}
            onChoose={(cabinetCode) => change({ cabinetCode })}
          />
          <VersionChoice
            versions={catalog.data.game_versions ?? []}
            chosen={setup.gameCode}
            onChoose={(gameCode) => change({ gameCode })}
            showsArchive={showsArchive}
            setShowsArchive={setShowsArchive}
          />
        </>
      )}
      <Stepper
        label="Number of matching machines"
        lowerLabel="Decrease machine quantity"
        raiseLabel="Increase machine quantity"
        min={1}
        max={50}
        value={setup.quantity}
        onChange={(quantity) => change({ quantity })}
      />
      <Row gap="m" align="flex-start">
        <Column style={styles.currency}>
          <Field
            label="Currency"
            placeholder="GBP"
            autoCapitalize="characters"
            maxLength={3}
            {...typed("currency")}
          />
        </Column>
        <Column fill>
          <Field label="Price per credit" placeholder="1.00 or 3 tokens" {...typed("price")} />
        </Column>
      </Row>
      <Section title="CURRENT STATUS">
        <Row gap="s" wrap>
          <Chips
            options={statuses}
            value={setup.status}
            onChange={(value) => change({ status: value })}
          />
        </Row>
      </Section>
      <Field
        label="Machine notes"
        multiline
        placeholder="Pad condition, AM.PASS, monitor upgrade, online status…"
        {...typed("notes")}
      />
      <Button
        variant="quiet"
        icon={isSaved ? "checkmark" : "plus"}
        label={
          isSaved ? "Setup saved · change a field to add another" : "Save setup, then add another"
        }
        disabled={isSaved}
        onPress={() => edit(saveCurrentInstallation)}
      />
    </>
  );
}

const styles = StyleSheet.create({ currency: { width: 110 } });
