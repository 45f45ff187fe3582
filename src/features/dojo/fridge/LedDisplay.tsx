/*
 * Shows an amount as lamp figures and animates from one amount to the next. `LedDisplay` gives
 * screen readers the real amount at once, while `Counter` keeps the number that the lamps show on
 * the way there. Going from no amount to a known one mounts a new `Counter`, which shows its first
 * amount without counting.
 */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Animated, Easing, StyleSheet, View } from "react-native";
import { formatPence } from "@/lib/money";
import { useReduceMotion } from "@/platform/reduceMotion";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { LedFigure } from "./LedFigure";
import { glow, neon } from "./neon";

type LedDisplayProps = {
  /** Without an amount, the lamps show dashes. */
  pence: number | undefined;
  label?: string;
};

/** An amount in lamps, which count to each new one. */
export const LedDisplay = ({ pence, label = "TAB" }: LedDisplayProps) => (
  <View
    {...spoken(`${label} ${pence === undefined ? "unknown" : formatPence(pence)}`)}
    style={styles.display}
  >
    <Txt kind="eyebrow" maxFontSizeMultiplier={1.2} style={styles.label}>
      {label}
    </Txt>
    {pence === undefined ? <Figures text="£-.--" /> : <Counter pence={pence} />}
  </View>
);

/**
 * In milliseconds, and the same for a small step as for a large one.
 */
const countMs = 650;

function Counter({ pence }: { pence: number }) {
  const isStill = useReduceMotion();
  const [shown, setShown] = useState(pence);
  // The amount last asked for, kept apart from `shown`, which lags behind during a count. On mount
  // both equal `pence`, so the first effect run finds nothing to count.
  const target = useRef(pence);

  // Reads the current motion setting without making it a reason to run the effect again.
  const countTo = useEffectEvent((next: number) => {
    const from = target.current;
    target.current = next;
    if (from === next || isStill) {
      setShown(next);
      return undefined;
    }
    const count = new Animated.Value(from);
    // Rounds because the animation passes through fractions. From 250 to 400, half the time gives
    // 0.875 of the way with this easing, so 381.25 is shown as 381 pence.
    count.addListener(({ value }) => setShown(Math.round(value)));
    const easing = Easing.out(Easing.cubic);
    Animated.timing(count, {
      toValue: next,
      duration: countMs,
      easing,
      useNativeDriver: false,
    }).start();
    // React runs this before the next count and on unmount, so an old count can't write to `shown`
    // over a newer one.
    return () => {
      count.removeAllListeners();
      count.stopAnimation();
    };
  });
  useEffect(() => countTo(pence), [pence]);

  return <Figures text={formatPence(shown)} />;
}

/**
 * Keys count from the right: in "£9.50" the 9 has key 4, and in "£10.50" the 0 in the same place
 * has it too.
 */
const Figures = ({ text }: { text: string }) => (
  <View style={styles.figures}>
    {[...text].map((figure, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: from the right, each lamp keeps its place when the pounds need one more
      <LedFigure key={text.length - index} figure={figure} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  display: {
    flexGrow: 1,
    gap: space.xs,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.s,
    borderWidth: 1,
    borderColor: neon.steel,
    backgroundColor: "#020604",
    boxShadow: "inset 0 0 18px rgba(93,255,176,0.14)",
  },
  label: { color: neon.green, ...glow(neon.greenGlow, 6) },
  figures: { flexDirection: "row", alignItems: "center" },
});
