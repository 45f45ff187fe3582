/*
 * Lays the drinks out on shelves and turns a press on one into a purchase, a shake and an overlay
 * scene. A press asks onBuy first, and the drink is put into state if a promise comes back. That
 * state mounts the overlay and locks the buttons, until the overlay reports that it is done or the
 * promise fails. So the scene runs ahead of the answer and is withdrawn if the drink didn't reach
 * the tab. The total on the display comes from the props and isn't reckoned here.
 */
import { useDeferredValue, useState, useTransition } from "react";
import { Animated, StyleSheet, View } from "react-native";
import type { FridgeItem } from "@/api/records/fridge";
import { nativeDriver } from "@/platform/animation";
import { useReduceMotion } from "@/platform/reduceMotion";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { DispenseOverlay } from "./DispenseOverlay";
import { LedDisplay } from "./LedDisplay";
import { glow, neon, ownLayer } from "./neon";
import { Shelf, shelfWidth } from "./Shelf";

type VendingMachineProps = {
  items: readonly FridgeItem[];
  /** Nothing while the tab is unknown. */
  totalPence: number | undefined;
  /** A drink is being put on the tab. */
  busy: boolean;
  /** Fails if the drink isn't on the tab. Nothing while another one is being put there. */
  onBuy: (drink: FridgeItem) => Promise<unknown> | undefined;
};

/** Sideways, each with its duration. */
const shakes = [
  [3, 60],
  [-3, 60],
  [1.8, 50],
  [0, 50],
] as const;

export function VendingMachine({ items, totalPence, busy, onBuy }: VendingMachineProps) {
  const isStill = useReduceMotion();
  // Made once by the initialiser and kept for the component's life. A value built in the render
  // itself would be replaced each time, and a running shake would go on moving one that is no
  // longer drawn.
  const [offset] = useState(() => new Animated.Value(0));
  const [dispensed, setDispensed] = useState<FridgeItem>();
  const close = () => setDispensed(undefined);
  // Neither the scene nor the dimmed buttons may hold up the shake.
  const [isOpening, open] = useTransition();
  // Covers three spans: the purchase, the rendering of the scene, and the scene itself. While the
  // transition is under way, dispensed still has its old value, so isOpening closes that gap.
  const isLocked = busy || isOpening || !!dispensed;
  // May lag behind isLocked, so a button can look free for a moment when it no longer is. That is
  // why press tests isLocked, and this value serves the shelves alone.
  const isDimmed = useDeferredValue(isLocked);

  const press = (drink: FridgeItem) => {
    if (isLocked) return;
    const bought = onBuy(drink);
    // Another button was pressed at the same moment.
    if (!bought) return;
    // The scene doesn't wait for the purchase, so a failure has to take it away. Handling it here
    // also keeps the promise from ending as an unhandled rejection; the user isn't told anything
    // at this point.
    bought.catch(close);
    open(() => setDispensed(drink));
    // With reduced motion the drink is bought and the scene opens all the same; the shake alone is
    // left out.
    if (isStill) return;
    // The steps run one after another and take 60 + 60 + 50 + 50 = 220 ms. The last must lead to
    // 0, or the machine would stay shifted.
    Animated.sequence(
      shakes.map(([toValue, duration]) =>
        Animated.timing(offset, { toValue, duration, useNativeDriver: nativeDriver }),
      ),
    ).start();
  };

  // With a shelfWidth of 3, seven drinks would need ceil(7 / 3) = 3 shelves: 0 to 2, 3 to 5, and
  // the last with drink 6 alone, as slice stops at the end. No drinks give no shelves, and the
  // window keeps its minimum height.
  const shelves = Array.from({ length: Math.ceil(items.length / shelfWidth) }, (_, shelf) =>
    items.slice(shelf * shelfWidth, (shelf + 1) * shelfWidth),
  );
  // The overlay is a sibling of the moving view, so the shake doesn't carry it along.
  return (
    <>
      <Animated.View style={[styles.chassis, ownLayer, { transform: [{ translateX: offset }] }]}>
        <Marquee />
        <View style={styles.window}>
          <View style={styles.tube} />
          {shelves.map((drinks) => (
            <Shelf key={drinks[0]?.id} drinks={drinks} isLocked={isDimmed} onPress={press} />
          ))}
        </View>
        <View style={styles.service}>
          <LedDisplay pence={totalPence} />
          <Coins />
        </View>
        <Flap />
      </Animated.View>
      {dispensed && <DispenseOverlay item={dispensed} reduceMotion={isStill} onDone={close} />}
    </>
  );
}

/**
 * The brand takes the width that is left and stays on one line, so a narrow machine shortens it
 * before the lamp is pushed out.
 */
const Marquee = () => (
  <View style={styles.marquee}>
    <Txt kind="display" maxFontSizeMultiplier={1.1} style={styles.sign}>
      自販機
    </Txt>
    <Txt kind="eyebrow" numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.brand}>
      DOJO DRINKS
    </Txt>
    <View style={styles.lamp} />
  </View>
);

/**
 * Mere decoration that can't be pressed, so it is hidden from screen readers.
 */
const Coins = () => (
  <View aria-hidden style={styles.coins}>
    <View style={styles.plate}>
      <View style={styles.slit} />
    </View>
    <View style={styles.cup} />
  </View>
);

const Flap = () => (
  <View style={styles.flap}>
    <Txt kind="eyebrow" maxFontSizeMultiplier={1.2} align="center" style={styles.pickUp}>
      とりだしぐち · PICK UP
    </Txt>
  </View>
);

const styles = StyleSheet.create({
  chassis: {
    alignSelf: "center",
    width: "100%",
    maxWidth: 460,
    padding: space.m,
    gap: space.m,
    borderRadius: radius.xl,
    borderWidth: 2,
    borderColor: neon.edge,
    backgroundColor: "#141b29",
    backgroundImage: "linear-gradient(100deg, #28324a, #141b29 22%, #10151f 78%, #232c40)",
    boxShadow: "0 10px 36px rgba(40,220,150,0.22)",
  },
  marquee: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.m,
    borderWidth: 1,
    borderColor: "rgba(93,255,176,0.4)",
    backgroundColor: "#06130e",
    backgroundImage: "linear-gradient(#0c2a1e, #04100b)",
    boxShadow: "0 0 18px rgba(93,255,176,0.2)",
  },
  sign: { color: "#d4ffea", letterSpacing: 4, ...glow(neon.green, 14) },
  brand: { flex: 1, color: neon.amber, letterSpacing: 2, ...glow(neon.amberGlow, 8) },
  lamp: {
    width: 12,
    height: 12,
    borderRadius: radius.full,
    backgroundColor: neon.green,
    boxShadow: `0 0 12px 3px ${neon.greenGlow}`,
  },
  window: {
    minHeight: 160,
    gap: space.l,
    padding: space.m,
    paddingTop: space.l,
    overflow: "hidden",
    borderRadius: radius.m,
    borderWidth: 2,
    borderColor: neon.dark,
    backgroundColor: "#0d1b2a",
    backgroundImage: "linear-gradient(#24506a, #122b40 22%, #0a1624)",
  },
  tube: {
    position: "absolute",
    top: 0,
    left: space.l,
    right: space.l,
    height: 4,
    borderRadius: radius.full,
    backgroundColor: "#f2fffa",
    boxShadow: "0 0 22px 6px rgba(190,255,240,0.6)",
  },
  service: { flexDirection: "row", alignItems: "stretch", gap: space.m },
  coins: { flexDirection: "row", alignItems: "center", gap: space.m },
  plate: {
    width: 34,
    height: 52,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.s,
    borderWidth: 1,
    borderColor: "#aab6c8",
    backgroundColor: "#77859a",
    backgroundImage: "linear-gradient(120deg, #c3cddb, #5f6c80)",
  },
  slit: { width: 5, height: 28, borderRadius: radius.full, backgroundColor: neon.dark },
  cup: {
    width: 42,
    height: 42,
    borderRadius: radius.full,
    borderWidth: 3,
    borderColor: "#66748a",
    backgroundColor: neon.dark,
  },
  flap: {
    justifyContent: "flex-end",
    minHeight: 56,
    padding: space.s,
    borderRadius: radius.m,
    borderWidth: 2,
    borderColor: neon.steel,
    backgroundColor: neon.dark,
    backgroundImage: "linear-gradient(#020408, #131a27 88%, #2b3548)",
  },
  pickUp: { color: neon.faint },
});
