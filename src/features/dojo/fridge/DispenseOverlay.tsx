/*
 * Shows a bought drink in a centred overlay and calls `onDone` after a short time or at a press.
 * The timer belongs to the overlay, while the fall belongs to `Drop`, which starts its animation
 * when it mounts and stops it when it unmounts. With reduced motion, `Drop` is left out and the
 * same art stands still in the tray. Neither animation tells the overlay when it ends, so the
 * closing time has to be long enough for the fall to be seen.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from "react";
import { Animated, Easing, StyleSheet, View } from "react-native";
import type { FridgeItem } from "@/api/records/fridge";
import { formatPence } from "@/lib/money";
import { nativeDriver } from "@/platform/animation";
import { Overlay } from "@/ui/Overlay";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { DrinkArt } from "./DrinkArt";
import { glow, neon, ownLayer } from "./neon";

type DispenseOverlayProps = { item: FridgeItem; reduceMotion: boolean; onDone: () => void };

/** The drink drops into the tray. Closes by itself, or at a touch. */
export function DispenseOverlay({ item, reduceMotion, onDone }: DispenseOverlayProps) {
  // The timer calls the newest `onDone` through this, so a parent that passes a new function on
  // each render does not restart the countdown.
  const done = useEffectEvent(onDone);
  useEffect(() => {
    // A still picture needs 900 ms; otherwise 2,200 ms cover the 420 ms fall, the bounce and the
    // 700 ms turn.
    const timer = setTimeout(() => done(), reduceMotion ? 900 : 2_200);
    // Clears the countdown when a press has already led to an unmount, so that `onDone` is not
    // called again later.
    return () => clearTimeout(timer);
  }, [reduceMotion]);
  const art = <DrinkArt drink={item} size={96} without="🥤" />;
  return (
    <Overlay onClose={onDone} motion="fade" placement="centre" dim={0.82}>
      <Press dim={1} onPress={onDone} style={styles.panel}>
        <View style={styles.head}>
          <View style={styles.lamp} />
          <Txt kind="eyebrow" style={styles.title}>
            DISPENSING
          </Txt>
          <View style={styles.lamp} />
        </View>
        <View style={styles.window}>
          {reduceMotion ? art : <Drop>{art}</Drop>}
          <View style={styles.tray} />
        </View>
        <Txt kind="heading" align="center" style={styles.name}>
          {item.name} · {formatPence(item.price_pence)}
        </Txt>
        <Txt kind="small" align="center" style={styles.note}>
          added to your tab
        </Txt>
      </Press>
    </Overlay>
  );
}

function Drop({ children }: { children: ReactNode }) {
  // Offsets count downwards, so -140 starts the drink above its resting place, with more than half
  // of it cut off by the window. The lazy initialiser keeps one value for the life of the
  // component.
  const [height] = useState(() => new Animated.Value(-140));
  const [turn] = useState(() => new Animated.Value(-14));
  useEffect(() => {
    // The fall speeds up for 420 ms and ends at 0. The spring then starts at its own target, so
    // only the velocity makes it move: -420 throws the drink upwards before it settles at 0 again.
    // Without it there would be no bounce.
    const fall = Animated.sequence([
      Animated.timing(height, {
        toValue: 0,
        duration: 420,
        easing: Easing.in(Easing.quad),
        useNativeDriver: nativeDriver,
      }),
      Animated.spring(height, {
        toValue: 0,
        velocity: -420,
        bounciness: 14,
        useNativeDriver: nativeDriver,
      }),
    ]);
    // Runs beside the fall and slows down towards 4, ending 280 ms after the drink first lands, so
    // it still turns a little during the bounce.
    const spin = Animated.timing(turn, {
      toValue: 4,
      duration: 700,
      easing: Easing.out(Easing.quad),
      useNativeDriver: nativeDriver,
    });
    const both = Animated.parallel([fall, spin]);
    both.start();
    return () => both.stop();
  }, [height, turn]);
  // The transform needs an angle with its unit, so the number becomes text: -14 gives "-14deg",
  // and halfway, at -5, it is "-5deg".
  const rotate = turn.interpolate({ inputRange: [-14, 4], outputRange: ["-14deg", "4deg"] });
  return (
    <Animated.View style={[ownLayer, { transform: [{ translateY: height }, { rotate }] }]}>
      {children}
    </Animated.View>
  );
}

/**
 * The window's hidden overflow is what makes the drink come in from above, and `flex-end` puts the
 * tray at the bottom with the drink standing on it.
 */
const styles = StyleSheet.create({
  panel: {
    alignSelf: "center",
    width: 288,
    maxWidth: "90%",
    gap: space.s,
    padding: space.l,
    borderRadius: radius.xl,
    borderWidth: 2,
    borderColor: neon.green,
    backgroundColor: "#0b111b",
    backgroundImage: "linear-gradient(#1a2437, #0a0f18)",
    boxShadow: `0 0 40px ${neon.greenGlow}`,
  },
  head: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: space.m },
  lamp: {
    width: 9,
    height: 9,
    borderRadius: radius.full,
    backgroundColor: neon.amber,
    boxShadow: `0 0 10px 2px ${neon.amberGlow}`,
  },
  title: { color: neon.amber, letterSpacing: 3, ...glow(neon.amberGlow, 8) },
  window: {
    height: 190,
    alignItems: "center",
    justifyContent: "flex-end",
    paddingBottom: space.l,
    marginVertical: space.s,
    overflow: "hidden",
    borderRadius: radius.m,
    borderWidth: 1,
    borderColor: neon.steel,
    backgroundColor: "#04080d",
    backgroundImage: "linear-gradient(#04080d 35%, #0f3b2b)",
  },
  tray: {
    width: "72%",
    height: 6,
    borderRadius: radius.full,
    backgroundColor: "#d4ffea",
    boxShadow: `0 0 24px 6px ${neon.greenGlow}`,
  },
  name: { color: neon.ink },
  note: { color: neon.green, ...glow(neon.greenGlow, 6) },
});
