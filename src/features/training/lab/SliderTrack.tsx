import { useRef } from "react";
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from "react-native";
import { clamp } from "@/lib/numbers";
import { inkOf } from "@/ui/colors";
import { radius, touchSize } from "@/ui/scale";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { adjustable } from "../adjustable";

type SliderTrackProps = {
  label: string;
  /** From 0 to 100. */
  value: number;
  color: `#${string}`;
  onChange: (value: number) => void;
};

type Touch = {
  /** Where it began, on the page. */
  x: number;
  y: number;
  /** The track's left edge, on the page. */
  left: number;
  /** The value until then. */
  before: number;
  isDrag: boolean;
};

/** A slider that takes the touched place as its value. */
export function SliderTrack({ label, value, color, onChange }: SliderTrackProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const width = useRef(0);
  const touch = useRef<Touch>(undefined);

  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    if (!width.current || !touch.current) return;
    onChange(clamp(((nativeEvent.pageX - touch.current.left) / width.current) * 100, 0, 100));
  };

  function grasp(event: GestureResponderEvent) {
    const { pageX: x, pageY: y, locationX } = event.nativeEvent;
    // Once the finger drifts off the track, Android tells its place in whatever view lies below it.
    touch.current = { x, y, left: x - locationX, before: value, isDrag: false };
    follow(event);
    // Android's scroll views take a drag without asking unless the touch is closed to them.
    return true;
  }

  function putBack() {
    if (touch.current) onChange(touch.current.before);
    touch.current = undefined;
  }

  /** The first clear move tells whether the finger came to drag, or to scroll the page. */
  function meansToScroll({ nativeEvent }: GestureResponderEvent) {
    if (!touch.current || touch.current.isDrag) return false;
    const across = Math.abs(nativeEvent.pageX - touch.current.x);
    const along = Math.abs(nativeEvent.pageY - touch.current.y);
    if (Math.max(across, along) < slack) return false;
    touch.current.isDrag = across >= along;
    if (!touch.current.isDrag) putBack();
    return !touch.current;
  }

  return (
    // Taking the touch off the track opens it to the scroll view again. Browsers do all that themselves.
    <View onMoveShouldSetResponderCapture={isBrowser ? undefined : meansToScroll}>
      <View
        {...adjustable(label, (step) => onChange(clamp(value + step * stepSize, 0, 100)))}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(value)}
        hitSlop={{ top: reach, bottom: reach }}
        onLayout={({ nativeEvent }) => {
          width.current = nativeEvent.layout.width;
        }}
        onStartShouldSetResponder={always}
        onMoveShouldSetResponder={always}
        onResponderGrant={grasp}
        onResponderMove={follow}
        onResponderRelease={() => {
          touch.current = undefined;
        }}
        onResponderTerminationRequest={() => !touch.current}
        onResponderTerminate={putBack}
        // The only sign of a scroll that browsers give.
        onPointerCancel={putBack}
        style={styles.track}
      >
        <View style={[styles.fill, { width: `${value}%`, backgroundColor: color }]} />
        <View style={[styles.thumb, { left: `${value}%`, borderColor: inkOf(theme, color) }]} />
      </View>
    </View>
  );
}

const always = () => true;
const isBrowser = process.env.EXPO_OS === "web";

/** One level of a chart's difficulty. */
const stepSize = 5;
/** A finger that rests still moves a little. */
const slack = 6;
const height = 36;
const thumb = 26;
/** Between the track, without its border, and what lies in it. */
const inset = (height - 2 - thumb) / 2;
const reach = (touchSize - height) / 2;

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    track: {
      height,
      justifyContent: "center",
      overflow: "hidden",
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
      // A touch's place is told in the view that it hits, which therefore has to be the track.
      pointerEvents: "box-only",
      // In the browser: it scrolls the page, and selects no text.
      touchAction: "pan-y",
      userSelect: "none",
      cursor: "pointer",
    } as ViewStyle,
    fill: {
      position: "absolute",
      left: inset,
      height: thumb,
      opacity: 0.85,
      borderTopLeftRadius: radius.full,
      borderBottomLeftRadius: radius.full,
    },
    thumb: {
      position: "absolute",
      width: thumb,
      height: thumb,
      marginLeft: -thumb / 2,
      borderRadius: radius.full,
      borderWidth: 2,
      backgroundColor: theme.bg,
    },
  });
