/*
 * Fills the table while no chart is in play: it words what comes next and gives an admin the
 * button that draws. The words depend first on whether the line-ups are hidden, then on whether a
 * round has been completed and both teams are full. Other viewers read a waiting line where the
 * button would be.
 */
import { StyleSheet, View } from "react-native";
import type { TeamBattleState } from "@/api/records/teamBattle";
import { Felt } from "@/kit/cards/Felt";
import { StepPanel } from "@/kit/cards/StepPanel";
import { Button } from "@/ui/Button";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { areTeamsFull, drawLabel } from "./battle";
import type { BattleActions } from "./useBattleActions";

type DrawDeckProps = { state: TeamBattleState; actions: BattleActions };

/** What is said about the next draw. */
function drawWords(state: TeamBattleState) {
  // Hidden line-ups are handled first, so set numbers and draw levels are not mentioned while the
  // names are sealed. With a team_size of 5 the title reads "10 players. Names sealed."; without a
  // size only the second half remains.
  const { rules, completed_rounds, active_set_number, roster_hidden } = state;
  if (roster_hidden) {
    return {
      eyebrow: "LINE-UPS CLASSIFIED",
      title: [rules.team_size && `${2 * rules.team_size} players.`, "Names sealed."]
        .filter(Boolean)
        .join(" "),
      line: "Both teams are revealed when the first chart is drawn.",
      waiting: "The mystery holds until battle night.",
    };
  }
  // The draw settings may be missing as a whole or one by one, and each gap shows as a dash, as in
  // "Lv 18–—".
  const { level_min, level_max, coop_players } = rules.draw ?? {};
  return {
    eyebrow: completed_rounds ? `SET ${active_set_number ?? "—"}` : "THE DRAW AWAITS",
    title: areTeamsFull(state) ? "Deal the next chart" : "Two full teams are required",
    line: `Singles and Doubles Lv ${level_min ?? "—"}–${level_max ?? "—"} · ${coop_players ?? "—"}P Co-op`,
    waiting: "Waiting for the operator to draw.",
  };
}

/** The table between two games. */
export function DrawDeck({ state, actions }: DrawDeckProps) {
  const { theme } = useTheme();
  const { eyebrow, title, line, waiting } = drawWords(state);
  // Full teams are needed for the button even while the line-ups are hidden, although the panel is
  // lit in the accent colour in both cases. The button shows as busy only during a draw, but it is
  // disabled during any battle action.
  const isReady = areTeamsFull(state);
  return (
    <Felt style={styles.deck}>
      <StepPanel
        size={54}
        mode="Double"
        color={isReady || state.roster_hidden ? theme.accent : theme.textDim}
      />
      <View>
        <Txt kind="eyebrow" color="accent" align="center">
          {eyebrow}
        </Txt>
        <Txt kind="title" align="center">
          {title}
        </Txt>
        <Txt kind="small" color="textMuted" align="center">
          {line}
        </Txt>
      </View>
      {state.viewer.is_admin ? (
        <Button
          block
          label={drawLabel(state)}
          busy={actions.isDrawing}
          disabled={!isReady || actions.isBusy}
          onPress={actions.draw}
        />
      ) : (
        <Txt kind="label" color="textMuted" align="center">
          {waiting}
        </Txt>
      )}
    </Felt>
  );
}

const styles = StyleSheet.create({
  deck: {
    alignItems: "center",
    gap: space.l,
    paddingVertical: space.xl,
    paddingHorizontal: space.l + space.xs,
    borderRadius: radius.l,
  },
});
