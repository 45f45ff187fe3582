/*
 * Lays out one rated chart as a row: its place, jacket, title, grade, plate and rating. The same
 * facts are also joined into one spoken sentence, so a figure added to the layout has to be added
 * to that sentence too. The row keeps no state; its caller numbers the places from 1.
 */
import { StyleSheet, View } from "react-native";
import type { JacketLookup } from "@/api/records/songs";
import type { HypotheticalChart } from "@/api/records/tools";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { resolveChartJacketUrl } from "@/kit/chart/jacketMap";
import { spokenChart } from "@/kit/chart/modes";
import { GradeChip } from "@/kit/grade/GradeChip";
import { getGradeDisplayLabel } from "@/kit/grade/grades";
import { PlateBadge } from "@/kit/grade/PlateBadge";
import { getPlateName } from "@/kit/grade/plates";
import { fmtNum } from "@/lib/figures";
import { rowWords } from "@/ui/ItemRow";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";

type ChartRowProps = { chart: HypotheticalChart; place: number; jackets?: JacketLookup };

/** A chart that counts, with what it is worth. */
export function ChartRow({ chart, place, jackets }: ChartRowProps) {
  const { mode, level, grade, score, plate, archived_grade, rating } = chart;
  const title = displaySongTitle(chart.song_title);
  // Takes the title as the record has it, not the display title worked out above, so a change in
  // how titles are shown leaves the jacket match alone. The lookup may be undefined.
  const jacketUrl = resolveChartJacketUrl({
    title: chart.song_title,
    mode,
    level,
    jacketLookup: jackets,
    backgroundUrl: chart.background_url,
    jacketUrl: chart.jacket_url,
  });
  // Parts without a value are dropped by the filter below, so a chart with no archived grade gets
  // no "was" and no stray comma. An empty plate name would drop out in the same way. A missing
  // score counts as 0 for the grade label.
  const sentence = [
    `${place}. ${title}`,
    spokenChart(mode, level),
    `grade ${getGradeDisplayLabel(grade, score ?? 0)}`,
    getPlateName(plate).toLowerCase(),
    archived_grade && `was ${getGradeDisplayLabel(archived_grade)}`,
    fmtNum(rating, 2),
  ];
  return (
    <Row gap="s" {...spoken(sentence.filter(Boolean).join(", "))}>
      <Txt kind="small" color="textMuted" align="center" tabular style={styles.place}>
        {place}
      </Txt>
      <ChartJacket jacketUrl={jacketUrl} mode={mode} level={level} size="sm" />
      {/* On a phone the figures go below the title, which needs the whole width. */}
      <View style={styles.facts}>
        <Column style={styles.words}>
          <Txt kind="label" numberOfLines={1}>
            {title}
          </Txt>
          {!!archived_grade && (
            <Txt kind="caption" color="textMuted">
              was {getGradeDisplayLabel(archived_grade)}
            </Txt>
          )}
        </Column>
        <Row gap="xs" style={styles.figures}>
          <GradeChip grade={grade} score={score} size="xs" />
          {!!plate && <PlateBadge plate={plate} size="xs" />}
          <Txt kind="label" weight="700" align="right" tabular style={styles.rating}>
            {fmtNum(rating, 2)}
          </Txt>
        </Row>
      </View>
    </Row>
  );
}

/**
 * The minimum widths of place and rating, with tabular digits, keep the columns in line from row
 * to row. The automatic left margin holds the figures at the right edge, also after they have
 * wrapped below the title.
 */
const styles = StyleSheet.create({
  place: { minWidth: 18 },
  facts: {
    flex: 1,
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    columnGap: space.s,
  },
  words: { ...rowWords, flexBasis: 140 },
  figures: { marginLeft: "auto" },
  rating: { minWidth: 52 },
});
