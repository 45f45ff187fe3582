/*
 * Draws one match as a small card: levels and status in the head, and below it a SideLine for each
 * player. The match's state decides nearly everything, from the placeholder for a missing player
 * to the border, the status text and what a press does. The spoken label is put together
 * separately from the visible parts.
 */
import { StyleSheet } from "react-native";
import type { TournamentMatch } from "@/api/records/tournaments";
import {
  isBye,
  isCompleted,
  isLive,
  isSharedWin,
  matchStatusLabel,
  type PlayerMap,
} from "@/kit/tournament/matchFacts";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { Pill } from "@/ui/Pill";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { FormatViewProps } from "./formatViewProps";
import { levelRange } from "./levels";
import { SideLine } from "./SideLine";
import { sidesOf, spokenMatch } from "./sides";

type MatchRowProps = Pick<FormatViewProps, "onMatchPress" | "onRunMatch"> & {
  match: TournamentMatch;
  players: PlayerMap;
};

/** A match in a list. A press opens what there is to see of it, or runs it. */
export function MatchRow({ match, players, onMatchPress, onRunMatch }: MatchRowProps) {
  const styles = useThemedStyles(makeStyles);
  // In a bye no opponent is still to come, so the empty side gets a dash where another match would
  // say "TBD".
  const { p1, p2 } = sidesOf(match, players, isBye(match) ? "—" : "TBD");
  const range = levelRange(match);
  // An empty range stays empty, without a bare "LV", and is then filtered out of the spoken label.
  const levels = range && `LV ${range}`;
  const charts = plural(match.played_songs?.length, "chart");
  // A bye gets no handler and so no `onPress`; a completed match is opened, and one in another
  // state is run.
  const open = isBye(match) ? undefined : isCompleted(match) ? onMatchPress : onRunMatch;
  return (
    <Card
      small
      padded={false}
      label={[spokenMatch(match, players), levels, isCompleted(match) && charts]
        .filter(Boolean)
        .join(", ")}
      onPress={open && (() => open(match))}
      style={[isLive(match) && styles.live, isBye(match) && styles.bye]}
    >
      <Row justify="space-between" gap="s" style={styles.head}>
        <Txt kind="caption" weight="700" color="textDim" tabular>
          {levels}
        </Txt>
        <Status match={match} charts={charts} />
      </Row>
      <SideLine side={p1} />
      <SideLine side={p2} />
    </Card>
  );
}

/**
 * The order of the checks matters: live comes first, then a bye, and only then a finished match. A
 * shared win says "DRAW" in place of the number of charts.
 */
function Status({ match, charts }: Pick<MatchRowProps, "match"> & { charts: string }) {
  if (isLive(match)) return <Pill color="accent">{matchStatusLabel(match)}</Pill>;
  const isOver = isCompleted(match);
  const outcome = `${isSharedWin(match) ? "DRAW" : charts} ›`;
  return (
    <Txt kind="caption" weight="700" color={isOver ? "accent" : "textDim"}>
      {isBye(match) ? "BYE" : isOver ? outcome : matchStatusLabel(match)}
    </Txt>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    live: { borderColor: theme.accent },
    bye: { opacity: 0.45 },
    head: { minHeight: 28, paddingHorizontal: space.m },
  });
