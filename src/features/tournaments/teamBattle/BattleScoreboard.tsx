/*
 * Shows the set wins of both teams between their score panels, with the number of drawn sets below
 * when there are any. The sides come from the state's teams, and their colours and tints dress the
 * stage, the slanted edge bands and the figures. The row also carries one spoken sentence that
 * holds the same standing.
 */
import { StyleSheet, View } from "react-native";
import type { TeamBattleState } from "@/api/records/teamBattle";
import { clamp } from "@/lib/numbers";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { winsOf } from "./battle";
import { Stage } from "./Stage";
import { sidesOf } from "./sides";
import { TeamScore } from "./TeamScore";

/** How the battle stands. */
export function BattleScoreboard({ state }: { state: TeamBattleState }) {
  const [left, right] = sidesOf(state.teams);
  // The board is built for exactly two sides, so nothing is drawn until both exist.
  if (!left || !right) return null;
  const { set_count, max_rounds } = state.rules;
  // A set_count of 0 counts as not given and falls through to max_rounds, then to 0. The cap keeps
  // the row of pips short: 20 rounds still give 15.
  const pips = clamp(set_count || max_rounds || 0, 0, 15);
  const [ours, theirs] = [winsOf(left.team), winsOf(right.team)];
  // No draws, be it 0 or a missing count, leaves an empty string, which drops out of the spoken
  // sentence and hides the caption.
  const drawn = state.draws ? `${state.draws} drawn` : "";
  // Both calls compare with >=, so at 2 to 2 both figures take their side's colour, while at 3 to
  // 2 the trailing one stays in the plain text colour.
  const figure = (wins: number, isAhead: boolean, color: `#${string}`) => (
    <Txt kind="display" weight="900" color={isAhead ? color : "text"} tabular>
      {wins}
    </Txt>
  );
  return (
    <Stage tints={[left.tint, right.tint]}>
      <View style={[styles.band, styles.left, { backgroundColor: left.sideColor }]} />
      <View style={[styles.band, styles.right, { backgroundColor: right.sideColor }]} />
      <Row
        gap="s"
        style={styles.board}
        {...spoken(
          [`${left.name} ${ours}, ${right.name} ${theirs}, set wins`, drawn]
            .filter(Boolean)
            .join(". "),
        )}
      >
        <TeamScore side={left} pips={pips} />
        <Column align="center">
          <Txt kind="display" color="textDim" maxFontSizeMultiplier={1.3}>
            {figure(ours, ours >= theirs, left.sideColor)} —{" "}
            {figure(theirs, theirs >= ours, right.sideColor)}
          </Txt>
          <Txt kind="eyebrow" color="textMuted">
            SET WINS
          </Txt>
          {drawn !== "" && (
            <Txt kind="caption" color="textMuted">
              {drawn}
            </Txt>
          )}
        </Column>
        <TeamScore side={right} pips={pips} mirrored />
      </Row>
    </Stage>
  );
}

const styles = StyleSheet.create({
  board: { paddingVertical: space.l, paddingHorizontal: space.xl },
  band: { position: "absolute", top: -8, bottom: -8, width: 9, transform: [{ skewX: "-8deg" }] },
  left: { left: -1 },
  right: { right: -1 },
});
