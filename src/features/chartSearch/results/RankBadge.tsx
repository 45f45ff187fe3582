import { StyleSheet, View } from "react-native";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/** A place in a ranking, as large as a jacket. It doesn't grow, so neither does its text. */
export function RankBadge({ rank }: { rank?: number | null }) {
  const { theme } = useTheme();
  return (
    <View style={[styles.badge, { backgroundColor: theme.surfaceMuted }]}>
      <Txt kind="title" color="textMuted" tabular numberOfLines={1} allowFontScaling={false}>
        {rank ?? "—"}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    width: 52,
    height: 52,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.s,
  },
});
