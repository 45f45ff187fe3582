/*
 * Draws one chart of the grid in layers: the jacket, the grade or score of a passed chart, and the
 * tag with its measured level. A jacket that fails gives way to a plain block until the device
 * comes online again. The component is memoised by shallow comparison, so a parent should pass
 * flat values and lasting functions; for that reason the callbacks get the chart as an argument.
 */
import { onlineManager } from "@tanstack/react-query";
import { memo, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Chart } from "@/api/records/songs";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { PlaysLikeTag } from "@/kit/chart/PlaysLikeTag";
import { playsLikeLabel } from "@/kit/chart/playsLike";
import { getGradeDisplayLabel } from "@/kit/grade/grades";
import { Picture } from "@/platform/Picture";
import { Press } from "@/ui/Press";
import { hasScoredPass } from "../sections";
import { formatScoreOverlay, getScoreFill, spokenCell } from "./cells";
import { GradeOverlay } from "./GradeOverlay";
import { ScoreOverlay } from "./ScoreOverlay";

/**
 * What all cells of a grid have in common. `TierSection` passes these on as they are.
 */
export type CellLook = {
  /** In percent, for charts that the player has passed. */
  jacketOpacity: number;
  /**
   * The percentage of the width for grade letters; scores are sized without it.
   */
  overlaySize: number;
  /**
   * The settings also know "none", for which `TierGrid` passes "grade": the groups go, the letters
   * stay.
   */
  displayMode: "grade" | "score";
  showPlaysLike: boolean;
};

type ChartCellProps = CellLook & {
  chart: Chart;
  width: number;
  height: number;
  onPress: (chart: Chart) => void;
  /**
   * Called when the picture reports its end. A cell without a jacket source draws no picture and
   * makes no call.
   */
  onJacket: (chart: Chart) => void;
};

/** A chart as its jacket, with the player's result across it. There are hundreds on a page. */
export const ChartCell = memo(function ChartCell(props: ChartCellProps) {
  const { chart, width, height, overlaySize, displayMode, showPlaysLike } = props;
  const { onPress, onJacket } = props;
  const { mode, level, plays_like, best_grade, best_score } = chart;
  const source = resolveJacketSource(chart.jacket_url);
  const [hasFailed, setFailed] = useState(false);
  // React Native's image never tries again by itself.
  useEffect(() => {
    // Only a cell whose jacket failed listens, which spares a subscription for each of the
    // hundreds of others.
    if (!hasFailed) return;
    // Clearing the flag mounts the picture anew, and so loads it again. `subscribe` returns its
    // own undo function, which React runs as the cleanup once the flag has changed or the cell is
    // gone.
    return onlineManager.subscribe((isOnline) => isOnline && setFailed(false));
  }, [hasFailed]);
  const passed = hasScoredPass(chart);
  // One flag decides both whether the tag is drawn and whether the score moves down to make room,
  // so they can't disagree. The setting alone is not enough: the chart must also have a label to
  // show.
  const isTagged = showPlaysLike && !!playsLikeLabel(level, plays_like);
  // A setting of 70 becomes 0.7. Charts without a scored pass stay at 0.45 whatever the setting.
  const opacity = passed ? props.jacketOpacity / 100 : 0.45;
  return (
    <Press
      label={spokenCell(chart, props)}
      dim={0.75}
      onPress={() => onPress(chart)}
      style={[styles.cell, { width, height }]}
    >
      {source && !hasFailed ? (
        <Picture
          source={source}
          canBeCaptured
          onEnd={() => onJacket(chart)}
          onFail={() => setFailed(true)}
          style={{ ...picture, width, height, opacity }}
        />
      ) : (
        <View style={[styles.blank, { width, height }]} />
      )}
      {passed && displayMode === "grade" && (
        <GradeOverlay
          label={getGradeDisplayLabel(best_grade, best_score)}
          score={best_score}
          width={width}
          height={height}
          overlaySize={overlaySize}
        />
      )}
      {passed && displayMode === "score" && (
        <ScoreOverlay
          label={formatScoreOverlay(best_score)}
          color={getScoreFill(best_grade, best_score)}
          width={width}
          height={height}
          isBelowTag={isTagged}
        />
      )}
      {isTagged && (
        <View style={styles.tag}>
          <PlaysLikeTag
            mode={mode}
            level={level}
            playsLike={plays_like}
            size="xs"
            allowFontScaling={false}
          />
        </View>
      )}
    </Press>
  );
});

/**
 * Out of the flow, so the jacket fills the cell from its corner and the layers after it lie on
 * top.
 */
const picture = { position: "absolute", top: 0, left: 0 } as const;

const styles = StyleSheet.create({
  cell: { borderRadius: 4, overflow: "hidden", backgroundColor: "#000" },
  blank: { backgroundColor: "#0a0f1c" },
  tag: {
    position: "absolute",
    top: 3,
    left: 3,
    borderRadius: 5,
    // It may lie on the bright letters of a grade.
    backgroundColor: "rgba(0,0,0,0.7)",
    pointerEvents: "none",
  },
});
