/*
 * Draws one song of the library list: jacket, title, artist and release on top, and below them a
 * button for each chart that opens its page. Rows are recycled by the list, so a mounted row may
 * be handed a different song at any time and must derive everything it shows from its props. Both
 * components are memoized, which pays off as long as unchanged songs and charts keep their object
 * identity.
 */
import { useMappingHelper } from "@shopify/flash-list";
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { Chart } from "@/api/records/songs";
import { ChartBadge } from "@/kit/chart/ChartBadge";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { PlaysLikeTag } from "@/kit/chart/PlaysLikeTag";
import { compareLibraryCharts, type LibrarySong } from "@/kit/chart/songLibrary";
import { useTierSettings } from "@/kit/chart/useTierSettings";
import { GradeChip } from "@/kit/grade/GradeChip";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { chartBest, releaseLine, spokenWithBest } from "./library";
import { SteamLinkBadge } from "./SteamLinkBadge";

export const SongRow = memo(function SongRow({ song }: { song: LibrarySong }) {
  const { title, artist, jacket_url, release, steam_link_exclusive } = song;
  // The list recycles rows for other songs. With mapped keys their badges update instead of remounting.
  const { getMappingKey } = useMappingHelper();
  // Title, artist and release are spoken as one phrase. Missing or empty parts are filtered out
  // first, so no stray commas are left, as in "Neon Tide, Lantern" for a song without an artist
  // whose release line is "Lantern".
  const words = [title, artist, release && releaseLine(release)];
  // The charts are copied before sorting, because sort works in place and the song record is
  // shared with the rest of the library. The jacket is left out if no full image address can be
  // made for it.
  return (
    <View style={styles.row}>
      <Row gap="m">
        {fullImageUrl(jacket_url) && (
          <ChartJacket jacketUrl={jacket_url} size="md" withBadge={false} />
        )}
        <View {...spoken(words.filter(Boolean).join(", "))} style={styles.words}>
          <Row gap="xs">
            <Txt kind="label" weight="700" numberOfLines={1} style={styles.title}>
              {title}
            </Txt>
            {!!steam_link_exclusive && <SteamLinkBadge />}
          </Row>
          {!!artist && (
            <Txt kind="small" color="textMuted" numberOfLines={1}>
              {artist}
            </Txt>
          )}
          {release && (
            <Txt kind="caption" color="accent" numberOfLines={1}>
              {releaseLine(release)}
            </Txt>
          )}
        </View>
      </Row>
      <View style={styles.charts}>
        {[...song.charts].sort(compareLibraryCharts).map((chart, index) => (
          <ChartBadgeButton
            key={getMappingKey(chart.chart_id, index)}
            title={title}
            chart={chart}
          />
        ))}
      </View>
    </View>
  );
});

type ChartBadgeButtonProps = { title: string; chart: Chart };

/**
 * Shows the badge, the plays-like tag and, if there is one, the best grade, all as one button. Its
 * label has to say in words what these small marks show, so a new mark here needs a counterpart in
 * spokenWithBest.
 */
const ChartBadgeButton = memo(function ChartBadgeButton({ title, chart }: ChartBadgeButtonProps) {
  const { chart_id, mode, level, plays_like } = chart;
  const { settings } = useTierSettings();
  // This is undefined for a chart without a usable grade, and then no grade chip is drawn.
  const best = chartBest(chart);
  return (
    <Press
      label={spokenWithBest(title, chart, settings.showPlaysLike)}
      hitSlop={6}
      onPress={() => openPath(links.song(chart_id))}
      style={styles.chart}
    >
      <ChartBadge mode={mode} level={level} size="md" />
      <PlaysLikeTag mode={mode} level={level} playsLike={plays_like} size="xs" />
      {best && <GradeChip grade={best.grade} score={best.score} size="xs" />}
    </Press>
  );
});

const styles = StyleSheet.create({
  row: { paddingVertical: space.m, gap: space.m },
  words: { flex: 1, minWidth: 0, gap: space.xxs },
  title: { flexShrink: 1 },
  charts: { flexDirection: "row", flexWrap: "wrap", columnGap: 3, rowGap: space.m },
  chart: { alignItems: "center", gap: space.xxs },
});
