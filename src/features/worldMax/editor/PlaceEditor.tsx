/*
 * Edits the details, visitor information and map position of a venue. The stored venue becomes a
 * draft through placeDraft, useEditor keeps the edits and checks them with placeErrors, and saving
 * sends the changed fields through bodyOf. The editor goes to EditorFrame for the buttons and
 * messages, while field connects the inputs to the draft by name. Unlike adding a machine, this
 * always changes a venue that exists, so there is no search for a lost one.
 */
import type { WorldMaxVenueDetail } from "@/api/records/worldMax";
import { worldMaxApi } from "@/api/registry";
import { SectionHeading } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Column } from "@/ui/Row";
import { EditorFrame } from "./EditorFrame";
import { bodyOf, placeDraft, placeErrors } from "./editor";
import { SideBySide } from "./SideBySide";
import { useEditor } from "./useEditor";

/**
 * Handed to field for the country code, so "nl" becomes "NL". The keyboard's autoCapitalize is
 * only a suggestion and does not change pasted text. toUpperCase does not depend on the phone's
 * language, which matters for letters such as i.
 */
const inCapitals = (text: string) => text.toUpperCase();

type PlaceEditorProps = { venueId: string; detail: WorldMaxVenueDetail };

export function PlaceEditor({ venueId, detail }: PlaceEditorProps) {
  const editor = useEditor({
    venueId,
    detail,
    name: "edit-map-venue",
    item: venueId,
    stored: placeDraft(detail.venue),
    // The same placeDraft makes this draft and the stored one, so a difference between them comes
    // from the venue and not from the way it was read.
    draftIn: ({ venue }) => placeDraft(venue),
    errorsOf: placeErrors,
    // Takes the changes and not the full values, so a field the user left alone is not written
    // back over what someone else may have saved meanwhile.
    save: (changes) => worldMaxApi.updateVenue(venueId, bodyOf(changes)),
  });
  const { field } = editor;
  // The const assertion here and on the next line keeps the literal types. Without it "words"
  // would widen to string and no longer fit the prop of Field.
  const name = { autoCapitalize: "words" } as const;
  // Coordinates need a minus sign and a decimal point, as in -33.87, which a plain number pad does
  // not offer.
  const number = { autoCapitalize: "none", keyboardType: "numbers-and-punctuation" } as const;
  // In the inputs the shared props come first and those of field last, so field has the final say
  // over a prop that both set. A new input needs a name that placeDraft knows.
  return (
    <EditorFrame
      editor={editor}
      title="Edit place"
      venueName={detail.venue.name}
      note="Admin changes are visible to everyone. Only changed fields will be saved."
      saveLabel="Save changes"
    >
      <Column gap="m">
        <Field label="Place name (required)" {...name} {...field("name")} />
        <Field label="Street address" {...name} {...field("address")} />
        <SideBySide>
          <Field label="City" {...name} {...field("city")} />
          <Field label="Country" {...name} {...field("country")} />
        </SideBySide>
        <Field
          label="Country code"
          hint="Two letters, such as NL for Netherlands. Optional."
          autoCapitalize="characters"
          {...field("country_code", inCapitals)}
        />
        <Field
          multiline
          label="Description"
          hint="Describe the venue, its atmosphere and setup."
          {...field("description")}
        />
      </Column>
      <Column gap="m">
        <SectionHeading title="Visitor information" />
        <Field
          label="Website"
          placeholder="https://"
          hint="Use the full website address, including https://."
          keyboardType="url"
          autoCapitalize="none"
          {...field("website")}
        />
        <Field
          label="Phone"
          hint="Include the country calling code where possible."
          keyboardType="phone-pad"
          {...field("phone")}
        />
        <Field multiline label="Opening hours" {...field("opening_hours")} />
        <Field
          multiline
          label="Access notes"
          hint="Entry fees, age restrictions, accessibility or how to find the machines."
          {...field("access_notes")}
        />
      </Column>
      <Column gap="m">
        <SectionHeading
          title="Map location"
          description="These coordinates set the public map pin. Both are required."
        />
        <SideBySide>
          <Field label="Latitude" hint="−90 to 90" {...number} {...field("latitude")} />
          <Field label="Longitude" hint="−180 to 180" {...number} {...field("longitude")} />
        </SideBySide>
      </Column>
    </EditorFrame>
  );
}
