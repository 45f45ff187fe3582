import { StyleSheet } from "react-native";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import type { Given } from "@/ui/themes";
import { themes } from "@/ui/themes";
import { tierColor } from "./tiers";

/** A tier's name in its colour. `otherwise` is the colour of a tier that has none. */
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
    // Half of the tiers' colours can't be read on a light ground.
    backgroundColor: themes.dark.card,
    overflow: "hidden",
  },
});
