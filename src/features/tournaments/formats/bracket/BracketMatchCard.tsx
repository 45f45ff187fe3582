/*
 * Draws one bracket match as a pressable card with its two sides, one above the other. The match's
 * state picks both the look of the card and the handler a press calls, so a caller hands over both
 * handlers and needs no check of its own. A bye is faded and leads nowhere.
 */
import { StyleSheet, View } from "react-native";
import type { TournamentMatch } from "@/api/records/tournaments";
import { isBye, isCompleted, type PlayerMap } from "@/kit/tournament/matchFacts";
import { Card } from "@/ui/Card";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { FormatViewProps } from "../formatViewProps";
import { SideLine } from "../SideLine";
import { sidesOf, spokenMatch } from "../sides";
import { canRun } from "./bracket";

export type BracketMatchCardProps = Pick<FormatViewProps, "onMatchPress" | "onRunMatch"> & {
  match: TournamentMatch;
  players: PlayerMap;
  isFinal: boolean;
};

export function BracketMatchCard(props: BracketMatchCardProps) {
  const { match, players, isFinal, onMatchPress, onRunMatch } = props;
  const styles = useThemedStyles(makeStyles);
  const { p1, p2 } = sidesOf(match, players, isBye(match) ? "BYE" : "TBD");
  const isReady = canRun(match);
  // A bye can come as a completed match, so it has to be ruled out here, or its card would open
  // the details.
  const isOver = isCompleted(match) && !isBye(match);
  // The two states exclude each other, as canRun needs a match that isn't completed. One that
  // still waits for a player gets undefined, so no press handler is passed.
  const open = isReady ? onRunMatch : isOver ? onMatchPress : undefined;
  return (
    <Card
      small
      padded={false}
      label={spokenMatch(match, players)}
      onPress={open && (() => open(match))}
      style={[
        styles.card,
        isFinal && styles.final,
        isReady && styles.ready,
        isBye(match) && styles.bye,
      ]}
    >
      <SideLine side={p1} />
      <View style={styles.divider} />
      <SideLine side={p2} />
    </Card>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      flexGrow: 1,
      flexShrink: 1,
    },
    final: { borderColor: theme.gold },
    ready: { borderColor: theme.accent },
    bye: { opacity: 0.4 },
    divider: { height: StyleSheet.hairlineWidth, backgroundColor: theme.border },
  });
