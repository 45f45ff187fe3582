/*
 * Draws a narrow tile for one chart: jacket, mode with level, and song title. Without a usable
 * jacket an outlined box of the same size takes its place, so the texts of neighbouring tiles stay
 * level.
 */
import { StyleSheet, View } from "react-native";
import type { WeeklyChallengePreview } from "@/api/records/weeklyChallenges";
import { resolveJacketSource } from "@/kit/chart/jackets";
import { chartLabel } from "@/kit/chart/modes";
import { Picture } from "@/platform/Picture";
import { Column } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/**
 * Width of the tile and both sides of the jacket: a long title wraps beneath the picture, up to
 * two lines, instead of widening the tile.
 */
const size = 64;

/** One of the week's charts. */
export function ChartPreview({ chart }: { chart: WeeklyChallengePreview }) {
  const { theme } = useTheme();
  const source = resolveJacketSource(chart.jacket_url_snapshot);
  return (
    <Column gap="xxs" style={styles.tile}>
      {source ? (
        <Picture source={source} style={styles.jacket} />
      ) : (
        <View style={[styles.jacket, styles.empty, { borderColor: theme.borderStrong }]} />
      )}
      <Txt kind="caption" weight="800" tabular>
        {chartLabel(chart.mode, chart.level)}
      </Txt>
      <Txt kind="caption" color="textMuted" numberOfLines={2}>
        {chart.song_title_snapshot || "—"}
      </Txt>
    </Column>
  );
}

const styles = StyleSheet.create({
  tile: { width: size },
  jacket: { width: size, height: size, borderRadius: radius.m },
  empty: { borderWidth: StyleSheet.hairlineWidth },
});
