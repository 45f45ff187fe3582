/*
 * Draws the wizard's third step: a summary of what will be published, then the fields for what
 * visitors should know. Each field gets its props from `form.bind` under its own name, so the
 * texts live in the form and not here. The summary keeps nothing either: it is worked out in each
 * render from the form's values and the catalogue, and so follows both, also when the catalogue
 * comes late.
 */
import { StyleSheet } from "react-native";
import type { WorldMaxCatalog } from "@/api/records/worldMax";
import { plural } from "@/lib/labels";
import { Card, SectionHeading } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { Notice } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { CabinetArtwork } from "../cabinets/CabinetArtwork";
import { displayVersionName } from "../labels";
import { coordinateText, installationsToPublish } from "./draft";
import type { VenueForm } from "./VenueForm";

type DetailStepProps = { form: VenueForm; catalog: WorldMaxCatalog | undefined };

export function DetailStep({ form, catalog }: DetailStepProps) {
  return (
    <>
      <SectionHeading
        eyebrow="3 · HELP SOMEONE PLAN THE TRIP"
        title="Add the context a map cannot know"
        description="Keep it factual and useful. Photos and discussion unlock on the venue page."
      />
      <Summary form={form} catalog={catalog} />
      <Field
        label="Venue description"
        multiline
        placeholder="What kind of venue is this? What should a first-time visitor know?"
        {...form.bind("description")}
      />
      <Field
        label="Opening hours"
        placeholder="Example: Mon–Thu 12–22, Fri–Sun 10–00"
        {...form.bind("openingHours")}
      />
      <Field
        label="Access and payment"
        multiline
        placeholder="Entry fees, token desk, age limits, where the machine is inside…"
        {...form.bind("accessNotes")}
      />
      <Field
        label="Official website"
        placeholder="https://"
        autoCapitalize="none"
        keyboardType="url"
        {...form.bind("website")}
      />
      <Notice
        tone="info"
        title="A living place, not a permanent claim"
        text="Your contribution is attributed to your Tavoro profile. Other players can add current photos, confirm the setup, discuss changes, and flag stale information."
      />
    </>
  );
}

/** What will be published. */
function Summary({ form: { values }, catalog }: DetailStepProps) {
  // The counts in the last pill come from this list, not from the setup in the form alone.
  const setups = installationsToPublish(values);
  // The picture and the first two pills have room for one setup: the one in the form or, if that
  // was removed, the last of those to publish. With none of them left, the form's own still
  // supplies the codes.
  const { currentInstallation: current } = values;
  // The form may hold a setup that was removed.
  const { cabinetCode, gameCode } = values.isCurrentRemoved ? (setups.at(-1) ?? current) : current;
  const cabinet = catalog?.cabinets?.find(({ code }) => code === cabinetCode);
  const version = catalog?.game_versions?.find(({ code }) => code === gameCode);
  // Without a catalogue the codes are all that is known.
  const cabinetName = cabinet?.name || (catalog ? "Unknown cabinet" : cabinetCode);
  // Shown only if no version was found. A code that a loaded catalogue doesn't have reads "Unknown
  // version".
  const versionName = catalog ? "Unknown version" : gameCode;
  // Adds up machines, not setups: one setup of 2 and one of 1 read "3 machines · 2 setups". With a
  // single setup the second part is left out.
  const machines = setups.reduce((sum, { quantity }) => sum + quantity, 0);
  return (
    <Card small>
      <Row gap="m">
        <CabinetArtwork code={cabinet?.code} label={cabinet?.name} style={styles.picture} />
        <Column fill gap="xs">
          <Txt kind="heading" weight="800">
            {values.name.trim()}
          </Txt>
          <Txt kind="small" color="textMuted" numberOfLines={2}>
            {values.address || coordinateText(values.coordinate)}
          </Txt>
          <Row gap="xs" wrap>
            <Pill color="textMuted">{cabinetName}</Pill>
            <Pill color="textMuted">{version ? displayVersionName(version) : versionName}</Pill>
            <Pill color="accent">
              {plural(machines, "machine") +
                (setups.length > 1 ? ` · ${plural(setups.length, "setup")}` : "")}
            </Pill>
          </Row>
        </Column>
      </Row>
    </Card>
  );
}

const styles = StyleSheet.create({ picture: { width: 118, height: 118 } });
