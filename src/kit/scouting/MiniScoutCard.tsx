/*
 * Sums up a player's scouting in a small card: picture, name, levels, attribute bars and a few
 * specialties. The raw `scout` is turned into a report once, and every piece below draws from that
 * report or from the player.
 */
import { StyleSheet } from "react-native";
import type { ScoutingCard } from "@/api/records/standings";
import { Card } from "@/ui/Card";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { AttributeBar } from "./AttributeBar";
import { ScoutAvatar } from "./ScoutAvatar";
import { ScoutLevels } from "./ScoutLevels";
import { readScoutingCard, type ScoutPlayer, scoutInWords, scoutName } from "./scouting";

type MiniScoutCardProps = {
  player: ScoutPlayer;
  /**
   * May be missing: the card still shows the player, and "No scouting data" takes the place of the
   * bars if the report has none.
   */
  scout?: ScoutingCard | null;
  onPress?: () => void;
};

/** A player's scouting report in a tile, for grids. `ScoutCardSheet` shows all of it. */
export function MiniScoutCard({ player, scout, onPress }: MiniScoutCardProps) {
  // The report is used below without a null check, so `readScoutingCard` has to return one for a
  // missing `scout` too.
  const report = readScoutingCard(scout);
  // The card carries one label in words for the whole report, as its plain attribute bars set none
  // of their own. Of the specialties only the first three are drawn, and since each is keyed by
  // its text, they have to differ.
  return (
    <Card small label={scoutInWords(player, report)} onPress={onPress} style={styles.card}>
      <Row gap="s">
        <ScoutAvatar player={player} size={36} />
        <Column fill>
          <Txt kind="label" numberOfLines={1}>
            {scoutName(player)}
          </Txt>
          <ScoutLevels report={report} note={report.overall} />
        </Column>
      </Row>
      {report.hasData ? (
        <Column gap="xs">
          {report.attributes.map((attribute) => (
            <AttributeBar key={attribute.key} attribute={attribute} />
          ))}
        </Column>
      ) : (
        <Txt kind="small" color="textDim" style={styles.italic}>
          No scouting data
        </Txt>
      )}
      {report.specialties.length > 0 && (
        <Row wrap gap="xs">
          {report.specialties.slice(0, 3).map((label) => (
            <Pill key={label} color="sky">
              {label}
            </Pill>
          ))}
        </Row>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {
    // As tall as its neighbour in a grid.
    flexGrow: 1,
  },
  italic: { fontStyle: "italic" },
});
