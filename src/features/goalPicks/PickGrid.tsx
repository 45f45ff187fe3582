/*
 * Lays out the picks of a set as cards and passes presses on with the pick they belong to. The set
 * itself is the trigger, so a new set object replays the entrance, each card starting 40 ms after
 * the one before.
 */
import { StyleSheet, View } from "react-native";
import type { GoalPick } from "@/api/records/goalPicks";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space } from "@/ui/scale";
import { Entrance } from "./Entrance";
import type { Goal } from "./goals";
import { keyOf } from "./picks";
import type { PickSet } from "./queries";
import { RecommendationCard } from "./RecommendationCard";

type PickGridProps = {
  set: PickSet;
  goal: Goal;
  onPress: (pick: GoalPick) => void;
  /**
   * Called only for picks with a chart id; other cards get no track callback.
   */
  onTrack: (pick: GoalPick) => void;
};

/** Two cards to a row, which rise one after the other whenever the picks change. */
export const PickGrid = ({ set, goal, onPress, onTrack }: PickGridProps) => (
  <View style={styles.grid}>
    {set.picks.map((pick, index) => (
      <Entrance key={keyOf(pick)} index={index} trigger={set} style={styles.cell}>
        <QuietBoundary>
          <RecommendationCard
            pick={pick}
            goal={goal}
            onPress={() => onPress(pick)}
            onTrack={pick.chart_id ? () => onTrack(pick) : undefined}
          />
        </QuietBoundary>
      </Entrance>
    ))}
  </View>
);

/**
 * Two cells take 97% of the width, and the remaining 3% becomes the gap.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    rowGap: space.m,
  },
  cell: { width: "48.5%" },
});
