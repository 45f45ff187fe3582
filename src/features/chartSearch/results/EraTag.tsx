import { StyleSheet } from "react-native";
import type { ChartSearchFilter } from "@/api/records/chartSearch";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { brand } from "@/ui/themes";

/** From which version of the game the compared scores are. */
export function EraTag({ era }: Pick<ChartSearchFilter, "era">) {
  const { theme } = useTheme();
  const isEarlier = era === "phoenix1";
  return (
    <Txt
      kind="caption"
      weight="800"
      // Gold is bright in every theme. The muted ground is as far from the page's as its text would be.
      color={isEarlier ? brand.black : theme.bg}
      style={[styles.tag, { backgroundColor: isEarlier ? theme.gold : theme.textMuted }]}
    >
      {isEarlier ? "Phoenix 1" : "Phoenix 2"}
    </Txt>
  );
}

const styles = StyleSheet.create({
  tag: {
    marginTop: space.xxs,
    paddingHorizontal: space.s,
    paddingVertical: 1,
    borderRadius: radius.full,
    overflow: "hidden",
  },
});
