/*
 * Shows a song's picture in a square frame, or a music note if fullImageUrl yields no address.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { ChartSearchRow } from "@/api/records/chartSearch";
import { Picture } from "@/platform/Picture";
import { IconSymbol } from "@/ui/IconSymbol";
import { useTheme } from "@/ui/theme";
import { themes } from "@/ui/themes";

type JacketProps = { row: Pick<ChartSearchRow, "jacket_url">; size?: number; radius?: number };

/** The song's picture as a square, or a note in its place. */
export function Jacket({ row, size = 40, radius = 6 }: JacketProps) {
  const { theme } = useTheme();
  const source = fullImageUrl(row.jacket_url);
  // Shared by frame and picture, so both have the same size and corners, and the layout is the
  // same before the picture has loaded.
  const square = { width: size, height: size, borderRadius: radius };
  // The note scales with the square: 40 gives 16, and 52 gives 20.8, rounded to 21. Its color
  // depends on the theme being the very object themes.light, so a copy of that theme would get the
  // color meant for the others.
  return (
    <View style={[styles.frame, square, { backgroundColor: theme.surfaceMuted }]}>
      {source ? (
        // Short enough for a list, whose reused rows fade again.
        <Picture source={source} fadeMs={120} style={square} />
      ) : (
        <IconSymbol
          name="music.note"
          size={Math.round(size * 0.4)}
          color={theme === themes.light ? "borderStrong" : "rgba(255,255,255,0.28)"}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { alignItems: "center", justifyContent: "center", overflow: "hidden" },
});
