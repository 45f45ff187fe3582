/*
 * Shows the two players' win counts facing each other, with the number of shared charts between
 * them and a verdict below. Headline works out the names and colours for the counts, while Verdict
 * asks clearWinner for a side and uses it to look up the player. Both take the same props, so the
 * counts and the verdict come from one comparison.
 */
import { StyleSheet } from "react-native";
import { t } from "@/i18n/texts";
import type { Person } from "@/kit/people/userSearch";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { type Comparison, clearWinner, type Sides } from "../comparison";
import { useSideColors } from "../sides";

type HeadlineProps = {
  /**
   * The figures and the players are matched by side only: `a` in one must be the same person as
   * `a` in the other.
   */
  comparison: Comparison;
  players: Sides<Person>;
};

/** Who has the higher scores, and who is ahead overall. */
export function Headline({ comparison, players }: HeadlineProps) {
  const { wins, shared } = comparison;
  const { a, b } = useSideColors();
  const viewer = players.a.username || "You";
  const rival = players.b.username || "—";
  // Built once because it is both shown under the counts and read out in the row's spoken
  // sentence.
  const sharedLine = plural(shared, "shared chart");
  return (
    <Card>
      <Row gap="s" {...spoken(`${viewer} ${wins.a}, ${rival} ${wins.b}, ${sharedLine}`)}>
        <Txt kind="heading" color={a.avg} numberOfLines={1} style={styles.name}>
          {viewer}
        </Txt>
        <Column align="center">
          <Txt kind="display" tabular>
            <Txt kind="display" weight="900" color={a.avg}>
              {wins.a}
            </Txt>
            <Txt kind="display" color="textDim">
              {"  ·  "}
            </Txt>
            <Txt kind="display" weight="900" color={b.avg}>
              {wins.b}
            </Txt>
          </Txt>
          <Txt kind="small" color="textMuted">
            {sharedLine}
          </Txt>
        </Column>
        <Txt kind="heading" color={b.avg} align="right" numberOfLines={1} style={styles.name}>
          {rival}
        </Txt>
      </Row>
      <Verdict comparison={comparison} players={players} />
    </Card>
  );
}

function Verdict({ comparison, players }: HeadlineProps) {
  // The verdict can go against the counts above it: with wins of 5:3 but both passed and rating
  // higher for `b`, the crown goes to `b`. Without a winner the scales are shown, faded.
  const winner = clearWinner(comparison);
  return (
    <Row gap="s" justify="center">
      <Txt kind="title" aria-hidden style={!winner && styles.undecided}>
        {winner ? "👑" : "⚖️"}
      </Txt>
      {winner ? (
        <Txt kind="heading" weight="900" color="accent" style={styles.verdict}>
          Clear-cut: {players[winner].username}
        </Txt>
      ) : (
        <Txt kind="heading" color="textMuted" style={styles.verdict}>
          {t("rival.tooClose")}
        </Txt>
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  name: { flex: 1, minWidth: 0 },
  verdict: { flexShrink: 1 },
  undecided: { opacity: 0.5 },
});
