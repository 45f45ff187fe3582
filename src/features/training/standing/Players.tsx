import { useRef, useState } from "react";
import { AccessibilityInfo, type GestureResponderEvent, StyleSheet, View } from "react-native";
import type { LandscapePoint } from "@/api/records/training";
import type { ChartModeKey } from "@/api/records/trainingPlans";
import { usePlot } from "@/kit/plot/usePlot";
import { clamp } from "@/lib/numbers";
import { touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { adjustable } from "../adjustable";
import { Callout } from "./Callout";
import { describeLoad, pickDot } from "./landscape";
import { OwnDot } from "./OwnDot";
import { Portraits } from "./Portraits";

type PlayersProps = { points: readonly LandscapePoint[]; mode: ChartModeKey };

/**
 * What can be touched over the dots. It is a single view: hundreds of buttons would take long to mount, and a screen
 * reader would have to pass them all. There it is a slider that goes from player to player.
 */
export function Players({ points, mode }: PlayersProps) {
  const { x, y, top, bottom } = usePlot();
  const [selected, setSelected] = useState<string>();
  const dots = points.map((point) => ({
    point,
    x: x(point.avg_load_per_clear),
    y: y(point.comfortable_level),
  }));
  const own = points.find((point) => point.is_current_user);
  const chosen = dots.find(({ point }) => point.username === selected);

  // Where the finger came down: on Android its place on leaving is told in whatever view lies below it then.
  const touched = useRef({ x: 0, y: 0 });

  function touch({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) {
    touched.current = { x: locationX, y: locationY };
  }

  const pick = () =>
    setSelected(pickDot(dots, touched.current, chosen, touchSize / 2)?.point.username);

  const inOrder = dots.toSorted((a, b) => a.x - b.x);
  const place = inOrder.findIndex(({ point }) => point === (chosen?.point ?? own));
  const tell = ({ point }: { point: LandscapePoint }) =>
    `${point.username}, ${describeLoad(point, mode)}`;

  function goOn(step: number) {
    const next = inOrder[clamp(place + step, 0, inOrder.length - 1)];
    if (!next) return;
    setSelected(next.point.username);
    AccessibilityInfo.announceForAccessibility(tell(next));
  }

  return (
    <View style={StyleSheet.absoluteFill}>
      <Txt
        aria-hidden
        kind="caption"
        color="textDim"
        align="center"
        maxFontSizeMultiplier={1}
        style={[styles.axis, { top: (top + bottom) / 2 }]}
      >
        Comfort level
      </Txt>
      <Portraits points={points.filter((point) => point !== own)} />
      {own && <OwnDot point={own} />}
      <View
        {...adjustable("Players, by average load per clear", goOn)}
        aria-valuemin={1}
        aria-valuemax={dots.length}
        aria-valuenow={place + 1}
        aria-valuetext={chosen && tell(chosen)}
        onStartShouldSetResponder={always}
        onResponderGrant={touch}
        onResponderRelease={pick}
        style={StyleSheet.absoluteFill}
      />
      {chosen && <Callout dot={chosen} mode={mode} />}
    </View>
  );
}

const always = () => true;

const styles = StyleSheet.create({
  /** Turned around its middle, which lies at the left edge. */
  axis: {
    position: "absolute",
    left: -43,
    width: 100,
    marginTop: -7,
    fontSize: 10,
    lineHeight: 14,
    transform: [{ rotate: "-90deg" }],
  },
});
