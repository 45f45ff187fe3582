/*
 * Lists game versions as rows and reports a press by the version's code. Neither the choice nor
 * the switch between the short and the full list is kept here: both come in as props and go back
 * through callbacks. versionsInOrder decides the order, and the short list is simply the front of
 * it, so a change to that order also changes which versions are seen first.
 */
import { StyleSheet } from "react-native";
import type { WorldMaxGameVersion } from "@/api/records/worldMax";
import { Button } from "@/ui/Button";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { VersionSwatch } from "../cabinets/VersionSwatch";
import { displayVersionName, versionsInOrder } from "../labels";

/** Most venues run one of these. */
const newest = 6;

type VersionChoiceProps = {
  versions: readonly WorldMaxGameVersion[];
  /**
   * A version's code. If no version has it, no row is marked.
   */
  chosen: string;
  onChoose: (code: string) => void;
  /**
   * Owned by the caller, so the full list can stay open when this component is unmounted and shown
   * again.
   */
  showsArchive: boolean;
  setShowsArchive: (shows: boolean) => void;
};

export function VersionChoice(props: VersionChoiceProps) {
  const { versions, chosen, onChoose, showsArchive, setShowsArchive } = props;
  const styles = useThemedStyles(makeStyles);
  // The short list takes the first six of these. With six or fewer both lists would be the same,
  // so the switch appears from the seventh version on.
  const sorted = versionsInOrder(versions);
  return (
    <Column gap="xxs">
      <Row gap="s" style={styles.head}>
        <Txt kind="eyebrow" color="accent" role="heading" style={styles.title}>
          INSTALLED SOFTWARE
        </Txt>
        {sorted.length > newest && (
          <Button
            variant="text"
            small
            label={showsArchive ? "Show current" : "Browse all history"}
            onPress={() => setShowsArchive(!showsArchive)}
          />
        )}
      </Row>
      <Rule />
      {(showsArchive ? sorted : sorted.slice(0, newest)).map((version) => {
        // Drives the row's background, the colour of its name and the checkmark together, so the
        // choice isn't told by colour alone.
        const selected = version.code === chosen;
        // The parts that are missing drop out along with their separator. The date is cut to its
        // first seven characters: 2023, "2023-05-01" and no region read "2023 · 2023-05".
        const { release_year, release_date, region } = version;
        return (
          <Press
            key={version.code}
            selected={selected}
            onPress={() => onChoose(version.code)}
            style={[styles.row, selected && styles.selected]}
          >
            <VersionSwatch compact year={release_year} code={version.code} />
            <Column fill>
              <Txt kind="label" color={selected ? "accent" : "text"}>
                {displayVersionName(version)}
              </Txt>
              <Txt kind="small" color="textMuted">
                {[release_year, release_date?.slice(0, 7), region].filter(Boolean).join(" · ")}
              </Txt>
            </Column>
            {selected && <IconSymbol name="checkmark.circle.fill" size={20} color="accent" />}
          </Press>
        );
      })}
    </Column>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    head: { minHeight: 32 },
    title: { flex: 1 },
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      paddingHorizontal: space.s,
      paddingVertical: space.s,
      borderRadius: radius.m,
    },
    selected: { backgroundColor: theme.accentTint },
  });
