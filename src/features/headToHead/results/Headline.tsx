import { StyleSheet, View } from "react-native";
import { t } from "@/i18n/texts";
import type { Person } from "@/kit/people/userSearch";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { type Comparison, clearWinner, type Sides } from "../comparison";
import { useSideColors } from "../sides";

type HeadlineProps = {
  comparison: Comparison;
  players: Sides<Person>;
};

/** Who has the higher scores, and who is ahead overall. */
export function Headline({ comparison, players }: HeadlineProps) {
  const { wins, ties, shared } = comparison;
  const { a, b } = useSideColors();
  const viewer = players.a.username || "You";
  const rival = players.b.username || "—";
  const sharedLine = plural(shared, "shared chart");
  return (
    <Card>
      <View
        {...spoken(`${viewer} ${wins.a}, ${rival} ${wins.b}, ${sharedLine}`)}
        style={styles.score}
      >
        <Row gap="s">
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
        {shared > 0 && (
          <View style={styles.bar}>
            <View style={{ flexGrow: wins.a, backgroundColor: a.avg }} />
            <View style={{ flexGrow: ties }} />
            <View style={{ flexGrow: wins.b, backgroundColor: b.avg }} />
          </View>
        )}
      </View>
      <Verdict comparison={comparison} players={players} />
    </Card>
  );
}

function Verdict({ comparison, players }: HeadlineProps) {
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
  score: { gap: space.s },
  name: { flex: 1, minWidth: 0 },
  bar: {
    flexDirection: "row",
    height: 8,
    borderRadius: radius.full,
    overflow: "hidden",
    // Shows where scores are equal.
    backgroundColor: "rgba(128,140,150,0.4)",
  },
  verdict: { flexShrink: 1 },
  undecided: { opacity: 0.5 },
});
