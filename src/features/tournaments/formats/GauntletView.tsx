/*
 * Draws a gauntlet as a ladder of cards with the final rung on top. GauntletView takes the rungs
 * from the matches, builds them from the bottom up and reverses the finished elements, so titles
 * and connectors are worked out in climbing order. Rung then draws one match from its two sides,
 * its state and its level range. A press goes to `onMatchPress` for a completed rung and to
 * `onRunMatch` for the others.
 */
import { StyleSheet, View } from "react-native";
import type { TournamentMatch } from "@/api/records/tournaments";
import {
  buildPlayerMap,
  isCompleted,
  isLive,
  type PlayerMap,
  rungsOf,
} from "@/kit/tournament/matchFacts";
import { readNumber } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { FormatViewProps } from "./formatViewProps";
import { levelRange } from "./levels";
import { type Side, sidesOf, spokenMatch } from "./sides";

/** A ladder: the winner of each rung climbs to the next. The last one is on top. */
export function GauntletView({
  matches,
  players,
  empty,
  onMatchPress,
  onRunMatch,
}: FormatViewProps) {
  const styles = useThemedStyles(makeStyles);
  const rungs = rungsOf(matches);
  // Tests the rungs, not the matches, so matches that yield no rung also give the empty panel. The
  // hook above has to stay ahead of this return.
  if (!rungs.length) return empty;
  const playerMap = buildPlayerMap(players);
  return (
    <View>
      {rungs
        .map((rung, index) => {
          // The index still counts from the bottom here, as the list is reversed only afterwards.
          // The last of three rungs, index 2, is the top; index 0 is the lowest and gets no
          // connector beneath it.
          const isTop = index === rungs.length - 1;
          // An order that is missing or 0 falls back to the position: the rung at index 1 is then
          // "RUNG 2".
          const step = readNumber(rung.gauntlet_order) || index + 1;
          // Chosen for each rung, so one ladder can mix finished matches to look at with others to
          // run.
          const open = isCompleted(rung) ? onMatchPress : onRunMatch;
          return (
            <View key={rung.id}>
              <QuietBoundary>
                <Rung
                  match={rung}
                  players={playerMap}
                  title={isTop ? "FINAL RUNG" : `RUNG ${step}`}
                  isTop={isTop}
                  onPress={() => open(rung)}
                />
              </QuietBoundary>
              {index > 0 && <View style={styles.connector} />}
            </View>
          );
        })
        .toReversed()}
      <Txt kind="small" color="textDim" align="center" style={styles.foot}>
        Winner stays on and climbs ↑
      </Txt>
    </View>
  );
}

type RungProps = {
  match: TournamentMatch;
  players: PlayerMap;
  title: string;
  isTop: boolean;
  onPress: () => void;
};

function Rung({ match, players, title, isTop, onPress }: RungProps) {
  const styles = useThemedStyles(makeStyles);
  const { p1 } = sidesOf(match, players);
  // Asked for a second time so that "Winner below" stands in for the second player only; the first
  // side keeps the default wording.
  const { p2 } = sidesOf(match, players, "Winner below");
  const live = isLive(match);
  const winner = p1.won ? p1 : p2.won ? p2 : undefined;
  // A completed rung without a winning side reads "Draw". One in play shows the arrow, and one
  // that is neither leaves the place blank.
  const outcome = isCompleted(match) ? (winner?.name ?? "Draw") : live ? "▸" : "";
  return (
    <Card
      label={`${title}, ${spokenMatch(match, players)}`}
      onPress={onPress}
      style={[styles.rung, isTop && styles.top, live && styles.live]}
    >
      <View style={[styles.level, isTop && styles.live]}>
        <Txt kind="heading" weight="900" color={isTop ? "accent" : "text"} tabular>
          {levelRange(match) || "—"}
        </Txt>
        <Txt kind="caption" color="textDim">
          LV
        </Txt>
      </View>
      <Column fill gap="xxs">
        <Row gap="s">
          <Txt kind="eyebrow" color={isTop || live ? "accent" : "textDim"} style={styles.title}>
            {live ? `${title} · IN PLAY` : title}
          </Txt>
          <Txt kind="label" color="accent" numberOfLines={1} style={styles.outcome}>
            {outcome}
          </Txt>
        </Row>
        <Row gap="s" wrap style={{ rowGap: 0 }}>
          <Name side={p1} />
          <Txt kind="small" color="textDim">
            vs
          </Txt>
          <Name side={p2} />
        </Row>
      </Column>
    </Card>
  );
}

/**
 * A winner is bold and accented and a loser muted; before a result both sides look alike.
 * Shrinking lets a long name be cut to one line.
 */
const Name = ({ side }: { side: Side }) => (
  <Txt
    kind="heading"
    weight={side.won ? "800" : "600"}
    color={side.won ? "accent" : side.lost ? "textMuted" : "text"}
    numberOfLines={1}
    style={{ flexShrink: 1 }}
  >
    {side.name}
  </Txt>
);

/**
 * `live` sets nothing but an accent border, so the level box of the top rung can use it as well as
 * a card in play.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    rung: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      padding: space.m,
    },
    top: { borderColor: theme.accent, backgroundColor: theme.accentTint },
    live: { borderColor: theme.accent },
    level: {
      minWidth: 52,
      alignItems: "center",
      padding: space.xs,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
    },
    title: { flexGrow: 1 },
    outcome: { flexShrink: 1 },
    connector: {
      alignSelf: "center",
      width: 3,
      height: space.l,
      backgroundColor: theme.accentTint,
    },
    foot: { paddingTop: space.m },
  });
