/*
 * Turns a downward drag or a press into one call of onDeal. A touch that has moved down by more
 * than the slack is taken over from the inner Pressable. From then on each move sets the animated
 * distance and whether the pull is armed, and the release deals if it still is. Both ways end in
 * the same function, which keeps the pause between two deals. What is known of the touch lives in
 * a ref, so a moving finger renders nothing anew.
 */
import { useRef, useState } from "react";
import {
  ActivityIndicator,
  Animated,
  type GestureResponderEvent,
  Pressable,
  StyleSheet,
  type ViewStyle,
} from "react-native";
import { StepPanel } from "@/kit/cards/StepPanel";
import { clamp } from "@/lib/numbers";
import { nativeDriver } from "@/platform/animation";
import { heavyTap, mediumTap } from "@/platform/haptics";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/**
 * The distance at which letting go deals. The fill is complete at the same point, so the two must
 * stay tied to this constant.
 */
const armingPull = 78;
/**
 * About 105: the control follows the finger a little beyond the arming point, then stops.
 */
const longestPull = 1.35 * armingPull;
/** A finger that rests still moves a little. */
const slack = 6;
/** One touch may count as a pull and as a press. */
const leastPauseMs = 500;

type PullToDealProps = {
  label: string;
  hint: string;
  onDeal: () => void;
  busy: boolean;
};

/** Deals when it is pressed, or pulled down far enough and let go. */
export function PullToDeal({ label, hint, onDeal, busy }: PullToDealProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  // Created once by the initializer, since a new value on a later render would cut the views off
  // from the running animation.
  const [pull] = useState(() => new Animated.Value(0));
  // The first deal always passes the pause: any time less negative infinity is infinity, which
  // isn't below 500.
  const touch = useRef({
    top: 0,
    isPull: false,
    isArmed: false,
    dealtAt: Number.NEGATIVE_INFINITY,
  });

  function deal() {
    const now = performance.now();
    // Measured from the last deal that went through; a refused one doesn't prolong the pause.
    if (now - touch.current.dealtAt < leastPauseMs) return;
    touch.current.dealtAt = now;
    heavyTap();
    onDeal();
  }

  // Measured on the page and not within the control, which itself moves along with the finger.
  const travel = (event: GestureResponderEvent) => event.nativeEvent.pageY - touch.current.top;

  function follow(event: GestureResponderEvent) {
    const distance = clamp(travel(event), 0, longestPull);
    const isArmed = distance >= armingPull;
    // Felt on crossing the line and not on each move beyond it. Going back above the line disarms,
    // so crossing it again is felt again.
    if (isArmed && !touch.current.isArmed) mediumTap();
    touch.current.isArmed = isArmed;
    pull.setValue(distance);
  }

  // Ends a pull in either way. A touch that was taken away by the system springs back without
  // dealing, however far it had come.
  function letGo(isDealt: boolean) {
    if (isDealt) deal();
    touch.current.isArmed = false;
    Animated.spring(pull, {
      toValue: 0,
      damping: 16,
      stiffness: 190,
      useNativeDriver: nativeDriver,
    }).start();
    // Where a mouse is let go, the browser's click still follows.
    setTimeout(() => {
      touch.current.isPull = false;
    });
  }

  // Moves a view by a share of the pull. At 78 the whole control has sunk by about 43 with a share
  // of 0.55, and the arrow panel by 6 more within it.
  const sink = (share: number) => ({ transform: [{ translateY: Animated.multiply(pull, share) }] });
  return (
    <Animated.View
      style={[styles.pulled, sink(0.55)]}
      onStartShouldSetResponderCapture={(event) => {
        // Notes where the touch began but declines it, so that a plain press still reaches the
        // Pressable.
        touch.current.top = event.nativeEvent.pageY;
        return false;
      }}
      onMoveShouldSetResponderCapture={(event) => !busy && travel(event) > slack}
      onResponderGrant={() => {
        // Set until after the release, so that the press handler can tell a pull from a press.
        touch.current.isPull = true;
        // Keeps the page from scrolling or refreshing.
        return true;
      }}
      onResponderMove={follow}
      onResponderRelease={() => letGo(touch.current.isArmed)}
      onResponderTerminate={() => letGo(false)}
      onResponderTerminationRequest={() => false}
    >
      <Pressable
        role="button"
        accessibilityLabel={busy ? "Dealing…" : label}
        accessibilityHint="Deals the next chart"
        disabled={busy}
        aria-busy={busy}
        // The page would take a quick pull before it is seen as one.
        blockNativeResponder
        onPress={() => !touch.current.isPull && deal()}
        style={styles.control}
      >
        <Animated.View style={[styles.fill, fillOf(pull)]} />
        <Column fill gap="xxs">
          <Txt kind="heading" weight="800" color="accent">
            {busy ? "Dealing…" : label}
          </Txt>
          <Txt kind="eyebrow" color="textMuted">
            {busy ? " " : hint}
          </Txt>
        </Column>
        {busy ? (
          <ActivityIndicator color={theme.spinner} />
        ) : (
          <Animated.View style={sink(6 / armingPull)}>
            <StepPanel size={22} color={theme.accent} />
          </Animated.View>
        )}
      </Pressable>
    </Animated.View>
  );
}

/** Grows from the left edge. Scaled, as a width can't be animated off the main thread. */
const fillOf = (pull: Animated.Value) => {
  // Halfway, at a pull of 39, the opacity is 0.675 and the width half. Beyond 78 both stay at 1,
  // though the pull may go on to 105.
  const to = (from: number) =>
    pull.interpolate({
      inputRange: [0, armingPull],
      outputRange: [from, 1],
      extrapolate: "clamp",
    });
  return { opacity: to(0.35), transform: [{ scaleX: to(0) }] };
};

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    // Above the content that follows.
    pulled: { zIndex: 1 },
    control: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      minHeight: 68,
      paddingHorizontal: space.l,
      paddingVertical: space.m,
      overflow: "hidden",
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.accent,
      backgroundColor: theme.card,
      // In the browser, which would scroll.
      touchAction: "none",
    } as ViewStyle,
    fill: {
      ...StyleSheet.absoluteFill,
      transformOrigin: "left",
      backgroundColor: theme.accentTint,
    },
  });
