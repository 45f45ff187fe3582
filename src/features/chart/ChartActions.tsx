/*
 * Draws the buttons for one chart: save it to a list, share it, open its leaderboard. Saving needs
 * a handler from the parent and the leaderboard needs a path, and each button is left out without
 * its own; sharing is offered in either case. The component keeps no state, and what saving means
 * is up to the parent.
 */
import { StyleSheet, View } from "react-native";
import { publicLink } from "@/kit/score/publicLink";
import { shareLink } from "@/kit/score/shareLink";
import { openPath } from "@/shell/openPath";
import { Button } from "@/ui/Button";
import { IconButton } from "@/ui/IconButton";
import { Row } from "@/ui/Row";
import { chartLine, leaderboardPath } from "./chart";
import type { ChartFacts } from "./clean";

type ChartActionsProps = {
  chartId: number;
  chart: ChartFacts;
  /** Only for signed-in players. */
  onSave?: () => void;
};

export function ChartActions({ chartId, chart, onSave }: ChartActionsProps) {
  // Serves both as the condition for the button and as its target, so the button isn't drawn
  // without somewhere to go.
  const leaderboard = leaderboardPath(chartId, chart);
  // A missing or empty title is replaced by the word "Chart", since || catches both. The link is
  // built from the id, so it doesn't depend on the title.
  const share = () =>
    shareLink({
      title: `${chart.title || "Chart"} on Tavoro`,
      text: `${chartLine(chart)} on Tavoro`,
      url: publicLink("song", chartId),
    });
  return (
    <Row wrap gap="s">
      {onSave && (
        <View style={styles.wide}>
          <Button
            icon="list.bullet"
            label="Save to list"
            accessibilityLabel="Save chart to a list"
            onPress={onSave}
          />
        </View>
      )}
      <IconButton
        filled
        icon="square.and.arrow.up"
        label="Share this chart"
        onPress={() => void share()}
      />
      {leaderboard && (
        <View style={styles.wide}>
          <Button
            variant="quiet"
            icon="trophy.fill"
            label="Leaderboard"
            accessibilityLabel="View leaderboard"
            onPress={() => openPath(leaderboard)}
          />
        </View>
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  // Each takes the width its words need, then its share of the rest. Large letters move the last one to a second line.
  wide: { flexGrow: 1, flexShrink: 1 },
});
