/*
 * Lists the setups saved in the draft, with their names, quantity and price, and lets each be
 * removed. Removal goes through removeSavedInstallation, which also marks the form's current setup
 * as removed if it says the same. Without that mark it would be published again as the unsaved
 * one, although the user has just taken it out.
 */
import { StyleSheet } from "react-native";
import type { WorldMaxCatalog } from "@/api/records/worldMax";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { IconButton } from "@/ui/IconButton";
import { ItemRow } from "@/ui/ItemRow";
import { Section } from "@/ui/Section";
import { Txt } from "@/ui/Txt";
import { CabinetArtwork } from "../cabinets/CabinetArtwork";
import { displayVersionName } from "../labels";
import { removeSavedInstallation } from "./draft";
import type { VenueForm } from "./VenueForm";

/**
 * Without a catalog the rows still work: they show the bare codes from the draft.
 */
type SavedSetupsProps = { form: VenueForm; catalog: WorldMaxCatalog | undefined };

export function SavedSetups({ form: { values, edit }, catalog }: SavedSetupsProps) {
  const { savedInstallations } = values;
  // With nothing saved there is no card at all, rather than one with a count of 0.
  if (!savedInstallations.length) return null;
  return (
    <Card small>
      <Section title="SAVED SETUPS" count={savedInstallations.length}>
        {savedInstallations.map((setup, index) => {
          // The position in the list is what identifies a setup, both as the key and for the
          // removal, so the list must be shown unfiltered and in the order of the draft.
          const { cabinetCode, gameCode, quantity, currency } = setup;
          // A price of blanks becomes empty, which leaves out the currency as well. A price of "
          // 1.30 " in "gbp" reads GBP 1.30, the form in which machineSetup sends it.
          const price = setup.price.trim();
          const cabinet = catalog?.cabinets?.find(({ code }) => code === cabinetCode)?.name;
          const version = catalog?.game_versions?.find(({ code }) => code === gameCode);
          const cabinetName = cabinet || cabinetCode;
          const versionName = version ? displayVersionName(version) : gameCode;
          return (
            <ItemRow
              // biome-ignore lint/suspicious/noArrayIndexKey: rows without a state of their own
              key={index}
              picture={<CabinetArtwork code={cabinetCode} label={cabinet} style={styles.picture} />}
              title={`${cabinetName} · ${versionName}`}
              line={
                <Txt kind="small" color="textMuted">
                  {plural(quantity, "machine")}
                  {price && ` · ${currency.trim().toUpperCase()} ${price}`}
                </Txt>
              }
              action={
                <IconButton
                  icon="xmark"
                  label={`Remove ${cabinetName} setup`}
                  size={16}
                  box={32}
                  filled
                  onPress={() => edit((now) => removeSavedInstallation(now, index))}
                />
              }
            />
          );
        })}
      </Section>
    </Card>
  );
}

const styles = StyleSheet.create({ picture: { width: 48, height: 48 } });
