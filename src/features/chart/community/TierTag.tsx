import { StyleSheet } from "react-native";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { type Given, themes } from "@/ui/themes";
import { tierColor } from "./tiers";

/** A tier's name in its colour; `otherwise` stands in for a missing one. */
export function TierTag({ tier, otherwise }: { tier: string; otherwise?: Given }) {
  const color = tierColor(tier, otherwise);
  return (
    <Txt kind="caption" weight="800" color={color} style={[styles.tag, { borderColor: color }]}>
      {tier}
    </Txt>
  );
}

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.full,
    borderWidth: 1,
    // Half of the colours are unreadable on a light background.
    backgroundColor: themes.dark.card,
    overflow: "hidden",
  },
});
