/*
 * Draws the scenery behind the sign-in panel: a dark ground, a glowing floor grid, a dark haze at
 * the horizon and arrows that rise and fade in endless loops. Sizes follow the window, so a
 * rotation or resize lays everything out anew. Each arrow runs its own animation from the figures
 * in `arrows`.
 */
import { memo, useEffect, useId, useState } from "react";
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from "react-native";
import Svg, { Defs, Line, Path, RadialGradient, Rect, Stop } from "react-native-svg";
import { nativeDriver } from "@/platform/animation";
import { brand } from "@/ui/themes";
import { floorLines } from "./floorGrid";

/**
 * The colour at the top of `shade`, but at zero opacity, so that gradient changes in opacity alone
 * and not in hue.
 */
const clear = "rgba(5,8,6,0)";

/**
 * `leftPct` is a fraction of the width (0.26 of 400 is 104), `dur` and `delay` are milliseconds,
 * and `op` is the opacity at full strength. `leftPct` is also the React key, so no two arrows may
 * share it.
 */
const arrows = [
  { leftPct: 0.08, size: 34, dur: 9000, delay: 0, color: brand.phoenix, op: 0.28 },
  { leftPct: 0.26, size: 22, dur: 12000, delay: 2600, color: brand.cyan, op: 0.22 },
  { leftPct: 0.5, size: 46, dur: 8200, delay: 1200, color: brand.phoenix, op: 0.18 },
  { leftPct: 0.72, size: 26, dur: 11000, delay: 3800, color: "#B06BFF", op: 0.24 },
  { leftPct: 0.9, size: 30, dur: 10000, delay: 800, color: brand.cyan, op: 0.26 },
  { leftPct: 0.4, size: 18, dur: 13000, delay: 5200, color: brand.phoenix, op: 0.2 },
];

/** The animated backdrop of the sign-in screens. Memoised, so that typing doesn't re-render it. */
export const PumpAuthBackdrop = memo(function PumpAuthBackdrop() {
  const { width, height } = useWindowDimensions();
  // The same 52% as the centre of the glow in `FloorGrid`; change them together. The haze starts
  // 48 above it and is darkest 48px down, thus right on the horizon: at a height of 800, that is
  // 416, in a band from 368 to 500.
  const horizon = height * 0.52;
  // Later children cover earlier ones: the shade comes last, so that arrows dim as they climb into
  // the top 32%.
  return (
    <View style={[StyleSheet.absoluteFill, styles.untouchable]} aria-hidden>
      <View style={[StyleSheet.absoluteFill, styles.ground]} />
      <FloorGrid width={width} height={height} />
      <View style={[styles.band, styles.haze, { top: horizon - 48 }]} />
      {arrows.map((arrow) => (
        <Arrow key={arrow.leftPct} {...arrow} width={width} height={height} />
      ))}
      <View style={[styles.band, styles.shade, { height: height * 0.32 }]} />
    </View>
  );
});

function FloorGrid({ width, height }: { width: number; height: number }) {
  // Ids are global in the browser: two mounted screens would share one gradient.
  const glow = useId();
  return (
    <Svg width={width} height={height} style={StyleSheet.absoluteFill}>
      <Defs>
        <RadialGradient id={glow} cx="50%" cy="52%" rx="65%" ry="42%">
          <Stop offset="0%" stopColor={brand.phoenix} stopOpacity={0.3} />
          <Stop offset="45%" stopColor={brand.phoenix} stopOpacity={0.07} />
          <Stop offset="100%" stopColor={brand.phoenix} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Rect width={width} height={height} fill={`url(#${glow})`} />
      {floorLines(width, height).lines.map((line) => (
        <Line
          key={`${line.x1} ${line.y1}`}
          {...line}
          stroke={brand.cyan}
          strokeOpacity={0.42}
          strokeWidth={1}
        />
      ))}
    </Svg>
  );
}

type ArrowProps = (typeof arrows)[number] & { width: number; height: number };

function Arrow({ leftPct, size, dur, delay, color, op, width, height }: ArrowProps) {
  // Created once and kept through re-renders, so a resize changes the path of an arrow without
  // starting it again.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const rise = Animated.timing(progress, {
      toValue: 1,
      duration: dur,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    });
    // The delay stands outside the loop: it staggers the first climb and isn't repeated between
    // rounds.
    const climb = Animated.sequence([Animated.delay(delay), Animated.loop(rise)]);
    climb.start();
    // The loop has no end of its own and would go on after the arrow is unmounted.
    return () => climb.stop();
  }, [progress, dur, delay]);
  // One `progress` drives both climb and fade. An arrow of 34 on a height of 800 starts just below
  // the edge and rises 920, ending 86 above the top. With 9000 ms it fades in until 1080 and out
  // from 7380. It is invisible at both ends, so the jump back to the start isn't seen.
  return (
    <Animated.View
      style={{
        position: "absolute",
        left: width * leftPct,
        bottom: -size,
        width: size,
        height: size,
        opacity: progress.interpolate({
          inputRange: [0, 0.12, 0.82, 1],
          outputRange: [0, op, op, 0],
        }),
        transform: [
          {
            translateY: progress.interpolate({
              inputRange: [0, 1],
              outputRange: [0, -(height + 120)],
            }),
          },
        ],
      }}
    >
      <Svg width={size} height={size} viewBox="0 0 100 100">
        <Path
          d="M14 62 L50 24 L86 62"
          fill="none"
          stroke={color}
          strokeOpacity={0.9}
          strokeWidth={14}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  untouchable: { pointerEvents: "none", overflow: "hidden" },
  ground: { backgroundImage: `linear-gradient(${brand.black}, #081410, ${brand.black})` },
  band: { position: "absolute", left: 0, right: 0 },
  haze: {
    height: 132,
    backgroundImage: `linear-gradient(${clear}, ${brand.black} 48px, ${clear})`,
  },
  shade: { top: 0, backgroundImage: `linear-gradient(rgba(5,8,6,0.92), ${clear})` },
});
