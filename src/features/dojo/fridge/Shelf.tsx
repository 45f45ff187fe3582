/*
 * Draws up to three drinks as art, name and price button. Each of these is a row of its own with
 * the same three slots, so they line up in columns even when a name is long or a drink is missing.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import type { FridgeItem } from "@/api/records/fridge";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { DrinkArt } from "./DrinkArt";
import { neon } from "./neon";
import { PriceButton } from "./PriceButton";

const places = [0, 1, 2];
/**
 * Taken from `places`, so the exported width always matches the number of slots drawn; drinks
 * beyond it would not appear.
 */
export const shelfWidth = places.length;

type ShelfProps = {
  /** With fewer than three, the rest of the shelf stays empty. */
  drinks: readonly FridgeItem[];
  /**
   * Disables the buttons of the whole shelf, not just the one that was pressed.
   */
  isLocked: boolean;
  onPress: (drink: FridgeItem) => void;
};

/** Drinks in a row, and a button below each. */
export function Shelf({ drinks, isLocked, onPress }: ShelfProps) {
  // With two drinks, `drinks[2]` is undefined and the third slot stays an empty view, which still
  // takes its third of the width.
  const row = (draw: (drink: FridgeItem) => ReactNode) => (
    <View style={styles.row}>
      {places.map((place) => (
        <View key={place} style={styles.slot}>
          {drinks[place] && draw(drinks[place])}
        </View>
      ))}
    </View>
  );
  return (
    <View>
      <View style={styles.light}>
        {row((drink) => (
          <DrinkArt drink={drink} size={88} without="🧊" />
        ))}
      </View>
      <View style={styles.edge} />
      {row((drink) => (
        <Txt
          kind="caption"
          align="center"
          numberOfLines={1}
          maxFontSizeMultiplier={1.3}
          style={styles.name}
        >
          {drink.name}
        </Txt>
      ))}
      {row((drink) => (
        <PriceButton drink={drink} disabled={isLocked} onPress={() => onPress(drink)} />
      ))}
    </View>
  );
}

/**
 * `light` reaches out by `space.m` on both sides and pads by the same amount, so its glow is wider
 * than the row while the slots stay in line with those below. `minWidth: 0` lets a slot be
 * narrower than its text, so a long name is cut off instead of pushing its neighbours aside.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: space.s },
  slot: { flex: 1, minWidth: 0 },
  light: {
    marginHorizontal: -space.m,
    paddingHorizontal: space.m,
    backgroundImage: "linear-gradient(transparent 30%, rgba(120,255,205,0.2))",
  },
  edge: {
    height: 5,
    marginHorizontal: -space.m,
    backgroundColor: "#c9f5e2",
    boxShadow: `0 0 14px 1px ${neon.greenGlow}`,
  },
  name: { paddingVertical: space.xs + space.xxs, color: neon.ink, fontWeight: "700" },
});
