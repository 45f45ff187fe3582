/*
 * Stacks the cards of a finished comparison and fades them in together. Results passes the same
 * comparison and players down to the cards, and only reshapes the data where a child wants
 * something simpler: names for the table and the score gaps, and rows from metricsOf. The trend
 * comes in from outside, so its choices aren't kept here.
 */
import { useEffect, useState } from "react";
import { Animated, Easing, StyleSheet } from "react-native";
import type { Person } from "@/kit/people/userSearch";
import { nativeDriver } from "@/platform/animation";
import { Card } from "@/ui/Card";
import { InTurn } from "@/ui/InTurn";
import { space } from "@/ui/scale";
import type { Comparison, Sides } from "../comparison";
import { TrendCard } from "../trend/TrendCard";
import type { Trend } from "../trend/useTrend";
import { ComparisonTable, type MetricRow } from "./ComparisonTable";
import { Headline } from "./Headline";
import { HighlightedStats } from "./HighlightedStats";
import { SongDiffList } from "./SongDiffList";

type ResultsProps = {
  comparison: Comparison;
  players: Sides<Person>;
  trend: Trend;
};

/** Everything that the service has found out about two players. */
export function Results({ comparison, players, trend }: ResultsProps) {
  const opacity = useReveal();
  const names = { a: players.a.username || "You", b: players.b.username || "Rival" };
  return (
    <Animated.View style={[styles.cards, { opacity }]}>
      <InTurn first={2}>
        <Headline comparison={comparison} players={players} />
        <HighlightedStats comparison={comparison} />
        <TrendCard trend={trend} players={players} />
        <Card title="Level comparison">
          <ComparisonTable names={names} rows={metricsOf(comparison)} />
        </Card>
        <Card
          title="Top score gaps"
          description="Biggest score differences across charts you both passed"
        >
          <SongDiffList rows={comparison.gaps} names={names} />
        </Card>
      </InTurn>
    </Animated.View>
  );
}

/**
 * Shared charts and ties are one number for the pair, so it is repeated on both sides and not
 * marked as a contest. The other pairs are spread into the row as its `a` and `b`.
 */
const metricsOf = ({ shared, wins, passed, rating, ties }: Comparison): MetricRow[] => [
  { label: "Shared passed", a: shared, b: shared },
  { label: "Higher score wins", ...wins, isContest: true },
  { label: "Total passed", ...passed, isContest: true },
  { label: "Rating total", ...rating, isContest: true, color: "accent" },
  { label: "Ties", a: ties, b: ties },
];

function useReveal() {
  // Kept in state so that the same value survives each render; a new one would start at 0 again
  // and hide the cards.
  const [opacity] = useState(() => new Animated.Value(0));
  // As the value never changes, the fade runs when the results mount and not when their data
  // changes.
  useEffect(() => {
    Animated.timing(opacity, {
      toValue: 1,
      duration: 280,
      easing: Easing.out(Easing.quad),
      useNativeDriver: nativeDriver,
    }).start();
  }, [opacity]);
  return opacity;
}

const styles = StyleSheet.create({ cards: { gap: space.l } });
