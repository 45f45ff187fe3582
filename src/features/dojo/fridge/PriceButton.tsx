/*
 * A price key for one drink that lights up and shrinks while a finger is on it.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { FridgeItem } from "@/api/records/fridge";
import { formatPence } from "@/lib/money";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { glow, neon } from "./neon";

/**
 * `disabled` comes from outside; the button itself doesn't know whether another purchase is
 * running.
 */
type PriceButtonProps = { drink: FridgeItem; disabled: boolean; onPress: () => void };

export function PriceButton({ drink, disabled, onPress }: PriceButtonProps) {
  // Set on press-in and cleared on press-out, apart from `onPress`, so the look follows the finger
  // and not the purchase.
  const [isHeld, setHeld] = useState(false);
  // Used for both the visible text and the label. The label adds the drink's name, because the key
  // itself shows nothing but the price.
  const price = formatPence(drink.price_pence);
  return (
    <Press
      label={`Buy ${drink.name} for ${price}`}
      disabled={disabled}
      dim={1}
      onPress={onPress}
      onPressIn={() => setHeld(true)}
      onPressOut={() => setHeld(false)}
      style={[styles.button, disabled && styles.off, isHeld && styles.held]}
    >
      <View style={styles.lamp} />
      <Txt kind="label" tabular numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.price}>
        {price}
      </Txt>
    </Press>
  );
}

/**
 * The order in the button's style list matters: `held` comes last, so its green borders replace
 * the amber ones. It leaves `opacity` alone, so a key that is disabled while held stays faded. The
 * thicker bottom border gives the key its raised look.
 */
const styles = StyleSheet.create({
  button: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: space.xs + space.xxs,
    minHeight: touchSize,
    borderRadius: radius.s,
    borderWidth: 1,
    borderColor: "rgba(255,194,71,0.55)",
    borderBottomWidth: 4,
    borderBottomColor: "#6b4308",
    backgroundColor: "#2a1c08",
    backgroundImage: "linear-gradient(#4a3210, #211505)",
    boxShadow: "0 0 12px rgba(255,170,30,0.22)",
  },
  off: { opacity: 0.55 },
  held: {
    borderColor: neon.green,
    borderBottomColor: neon.green,
    transform: [{ scale: 0.94 }],
  },
  lamp: {
    width: 7,
    height: 7,
    borderRadius: radius.full,
    backgroundColor: neon.amber,
    boxShadow: `0 0 8px 1px ${neon.amberGlow}`,
  },
  price: { color: "#ffe2a6", fontWeight: "800", ...glow(neon.amberGlow, 8) },
});
