/*
 * Lets the operator enter a game's outcome and optional scores, and hands them over as one result.
 * Each change goes into a draft kept for the user and the exact matchup, so an entry belongs to
 * the players it was typed for. Scores stay strings while they are edited and become numbers only
 * when the result is recorded. Saving and resetting are left to the callbacks.
 */
import { StyleSheet, View } from "react-native";
import type { TeamBattleResult } from "@/api/groups/tournaments";
import type { TeamBattleRound } from "@/api/records/teamBattle";
import { ScoreInput } from "@/kit/contests/ScoreInput";
import { isImpossible } from "@/kit/contests/scoreEntry";
import { createDrafts, useDraft } from "@/lib/drafts";
import { useAuth } from "@/shell/session";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { inkOfSide, nearBlack, type Side } from "./sides";

type ResultConsoleProps = {
  round: TeamBattleRound;
  sides: readonly Side[];
  busy: boolean;
  onRecord: (result: TeamBattleResult) => void;
  onReset: () => void;
};

/**
 * Stands in the same outcome field as the team ids, which are stored as strings, so a single value
 * tells which of the three choices is marked.
 */
const draw = "draw";

/** What has been entered so far. Scores by team. */
type Entry = { outcome?: string; scores: Readonly<Record<string, string>> };

/**
 * Shared as the starting value of the drafts, so updates must build a new object and not change
 * this one.
 */
const noEntry: Entry = { scores: {} };
const entryDrafts = createDrafts("team-battle-result", noEntry);

/** After a reset, others may play the same round. */
const matchupOf = ({ id, selections }: TeamBattleRound) =>
  [id, ...selections.flatMap(({ player, partner }) => [player?.id, partner?.id])].join(" ");

/** Where the operator enters how a game ended. */
export function ResultConsole({ round, sides, busy, onRecord, onReset }: ResultConsoleProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const { user } = useAuth();
  // The key holds the round id and the players, so different players in round 7 get a draft of
  // their own. A missing partner leaves a gap in the key, which keeps the places of the others
  // apart.
  const [{ outcome, scores }, setEntry] = useDraft(entryDrafts, user?.id, matchupOf(round));
  const [left, right] = sides;
  // This has to stay below the hooks, which must run in the same order on each render.
  if (!left || !right) return null;

  // The outcome is a string, so it is matched back to a team to send the id in its own type. A
  // draw matches no team and gives a null winner with is_draw set. An empty score is sent as null,
  // while a typed "0" is a non-empty string and is sent as the number 0.
  const record = () =>
    onRecord({
      winner_team_id: sides.find(({ team }) => String(team.id) === outcome)?.team.id ?? null,
      is_draw: outcome === draw,
      scores: Object.fromEntries(
        sides.map(({ team: { id } }) => [id, scores[id] ? Number(scores[id]) : null]),
      ),
    });
  // Only the outcome is replaced, so the scores already typed survive a change of mind.
  const choice = (value: string, label: string, color: `#${string}`, ground: string) => {
    const isChosen = outcome === value;
    return (
      <Press
        role="radio"
        checked={isChosen}
        onPress={() => setEntry((now) => ({ ...now, outcome: value }))}
        style={[styles.choice, isChosen && { borderColor: color, backgroundColor: ground }]}
      >
        <Txt kind="small" weight="800" align="center" color={isChosen ? "text" : "textMuted"}>
          {label}
        </Txt>
      </Press>
    );
  };
  // The id is turned into a string here because record compares it in that form.
  const winOf = ({ team, code, color, tint }: Side) =>
    choice(String(team.id), `${code} WIN`, color, tint);
  // Recording needs an outcome but no scores, and a single impossible score blocks it. The scores
  // don't choose the winner: the operator must do so even when both are filled in.
  return (
    <Card rests={busy} style={styles.panel}>
      <Row justify="space-between" gap="s">
        <View style={styles.title}>
          <Txt kind="eyebrow" color="accent">
            OPERATOR
          </Txt>
          <Txt kind="heading">Record round result</Txt>
        </View>
        <Button label="Reset picks" variant="text" onPress={onReset} />
      </Row>
      <Txt kind="small" color="textMuted">
        Scores are optional for judged or Co-op rounds. The result is not saved until you record it.
      </Txt>
      <Row gap="s" align="flex-start">
        {sides.map((side) => {
          // The update starts from the latest entry and copies both levels, so typing for one team
          // keeps the other's digits and the chosen outcome. Setting scores to the new pair alone
          // would wipe the other side.
          const { id } = side.team;
          return (
            <ScoreInput
              key={id}
              name={side.name}
              label={`${side.code} SCORE`}
              color={inkOfSide(theme, side, side.color)}
              placeholder="Optional"
              value={scores[id] ?? ""}
              onChange={(digits) =>
                setEntry((now) => ({ ...now, scores: { ...now.scores, [id]: digits } }))
              }
            />
          );
        })}
      </Row>
      <Row gap="s" align="stretch" role="radiogroup">
        {winOf(left)}
        {choice(draw, "DRAW", "#9BAAA2", nearBlack)}
        {winOf(right)}
      </Row>
      <Button
        label={`RECORD GAME ${round.game_number ?? round.round_number}${round.is_coop_closer ? " · CO-OP CLOSER" : ""}`}
        busy={busy}
        disabled={!outcome || Object.values(scores).some(isImpossible)}
        onPress={record}
      />
    </Card>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    panel: {
      borderColor: theme.accent,
    },
    title: { flexShrink: 1 },
    choice: {
      flex: 1,
      minHeight: touchSize,
      justifyContent: "center",
      padding: space.xs,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.borderStrong,
    },
  });
