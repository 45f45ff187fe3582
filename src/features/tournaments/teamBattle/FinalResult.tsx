/*
 * Announces the winning team, or a level ending, above the sets and songs each side won. One
 * helper lays out both counts, so they share the order in which sidesOf gives the teams.
 */
import { StyleSheet } from "react-native";
import type { TeamBattleState } from "@/api/records/teamBattle";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { winnerOf, winsOf } from "./battle";
import { Stage } from "./Stage";
import { type Side, sidesOf } from "./sides";

/** How the battle ended. */
export function FinalResult({ state }: { state: TeamBattleState }) {
  const sides = sidesOf(state.teams);
  const winner = winnerOf(state);
  // The match is by object identity, so winnerOf and sidesOf must hand on the same team objects
  // from the state. No match leaves side undefined, which picks the neutral tints and the level
  // headline.
  const side = sides.find(({ team }) => team === winner);
  // With 3 and 2 sets won this prints "3 — 2" over its label.
  const count = (label: string, countOf: (side: Side) => number) => (
    <Column align="center">
      <Txt kind="display" weight="900" tabular>
        {sides.map(countOf).join(" — ")}
      </Txt>
      <Txt kind="eyebrow" color="textMuted">
        {label}
      </Txt>
    </Column>
  );
  return (
    <Stage tints={side ? [side.tint] : ["#1B2420", "#0A0F0C"]} style={styles.stage}>
      <Txt kind="eyebrow" color="accent">
        FINAL RESULT
      </Txt>
      <Txt kind="display" weight="900" align="center">
        {side ? `${side.name} WINS` : "THE BATTLE ENDS LEVEL"}
      </Txt>
      <Row gap="xxl" wrap justify="center">
        {count("SETS", ({ team }) => winsOf(team))}
        {count("SONGS", ({ team }) => team.game_wins ?? 0)}
      </Row>
    </Stage>
  );
}

const styles = StyleSheet.create({
  stage: { alignItems: "center", gap: space.m, paddingVertical: space.xl, padding: space.l },
});
