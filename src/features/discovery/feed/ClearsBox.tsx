/*
 * Sums up a day's first passes and better scores for its card in the feed: a heading with the
 * counts, then the names. The counts are fields of their own, apart from the lists of charts,
 * which may hold fewer entries; listWith makes up the difference in words. Without either count
 * the box isn't drawn.
 */
import { StyleSheet, View } from "react-native";
import type { DayDigest } from "@/api/records/explore";
import { displaySongTitle } from "@/i18n/songTitles";
import { chartLabel } from "@/kit/chart/modes";
import { fmtNum } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

const between = "  ·  ";

/** The entries that came, and how many more there are. */
const listWith = (entries: readonly string[], count: number) =>
  [...entries, count > entries.length && `+${count - entries.length} more`]
    .filter(Boolean)
    .join(between);

/**
 * The fields that new clears and upscores have in common, so that nameOf serves both.
 */
type Named = { song_title: string; mode: string; level: number };

const nameOf = ({ song_title, mode, level }: Named) =>
  `${displaySongTitle(song_title)} ${chartLabel(mode, level)}`;

/** The charts that were passed for the first time, and those with a better score than before. */
export function ClearsBox({ card }: { card: DayDigest }) {
  // These counts, and not the lengths of the lists, decide what is shown. Three names with a count
  // of 5 end in "+2 more"; with a count of 3 nothing is added.
  const { new_clear_count: clears = 0, upscore_count: upscores = 0 } = card;
  const { theme } = useTheme();
  if (clears <= 0 && upscores <= 0) return null;
  // A count of 0 leaves false in its place, which is filtered out before joining so that no
  // separator stands alone.
  const heading = [
    clears > 0 && plural(clears, "new clear"),
    upscores > 0 && plural(upscores, "upscore"),
  ];
  // Each upscore is named with its rise: from 940,000 to 955,000 adds "+15,000" after the chart.
  return (
    <View
      style={[
        styles.box,
        {
          borderColor: theme.border,
          backgroundImage: `linear-gradient(90deg, ${theme.accentTint}, transparent)`,
        },
      ]}
    >
      <Txt kind="caption" weight="800" color="accent" style={styles.heading}>
        {heading.filter(Boolean).join(between)}
      </Txt>
      {clears > 0 && (
        <Txt kind="small" numberOfLines={2}>
          {listWith((card.new_clears ?? []).map(nameOf), clears)}
        </Txt>
      )}
      {upscores > 0 && (
        <Txt kind="small" color="textMuted" numberOfLines={2}>
          {listWith(
            (card.upscores ?? []).map(
              (play) => `${nameOf(play)} +${fmtNum(play.score - play.previous_score)}`,
            ),
            upscores,
          )}
        </Txt>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: space.xxs, padding: space.s, borderRadius: radius.s, borderWidth: 1 },
  heading: { textTransform: "uppercase" },
});
