/*
 * Lays out one chart of a player's rating: place, jacket, level, plate, score, grade and rating.
 * The same values are also joined into one sentence for screen readers, so a figure added to the
 * row has to be added there too.
 */
import { View } from "react-native";
import type { PlayerSheetRow } from "@/api/records/boards";
import type { JacketLookup } from "@/api/records/songs";
import { fmtNum } from "@/lib/figures";
import { Column, Row } from "@/ui/Row";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { ChartBadge } from "../chart/ChartBadge";
import { ChartRow } from "../chart/ChartRow";
import { resolveChartJacketUrl } from "../chart/jacketMap";
import { spokenChart } from "../chart/modes";
import { GradeChip } from "../grade/GradeChip";
import { getGradeDisplayLabel } from "../grade/grades";
import { PlateBadge } from "../grade/PlateBadge";

/**
 * The place counts from 1. Without a jacketMap the row still has the addresses that came with it.
 */
type SheetChartRowProps = { row: PlayerSheetRow; place: number; jacketMap?: JacketLookup };

/** A chart with what it adds to the player's rating. */
export function SheetChartRow({ row, place, jacketMap }: SheetChartRowProps) {
  const { title, mode, level, grade, plate, score, rating } = row;
  // Gets both the shared lookup and the row's own addresses, and settles on one jacket.
  const jacketUrl = resolveChartJacketUrl({
    title,
    mode,
    level,
    jacketLookup: jacketMap,
    backgroundUrl: row.background_url,
    jacketUrl: row.jacket_url,
  });
  // Empty parts are dropped before joining, so a missing grade leaves no stray comma. With neither
  // score nor rating, it reads "1. Neon Tide, Single 21, —, rating —".
  const sentence = [
    `${place}. ${title ?? ""}`,
    spokenChart(mode, level),
    fmtNum(score),
    grade && `grade ${getGradeDisplayLabel(grade)}`,
    `rating ${fmtNum(rating, 2)}`,
  ];
  // The row's own badge is off because the line below the title has one, next to the plate. Plate
  // and grade are turned into booleans first: an empty text would otherwise be rendered outside a
  // text element, which React Native doesn't allow.
  return (
    <View {...spoken(sentence.filter(Boolean).join(", "))}>
      <ChartRow
        gap="s"
        title={title ?? ""}
        jacketUrl={jacketUrl}
        withBadge={false}
        left={
          <Txt kind="small" color="textMuted" align="center" tabular style={{ minWidth: 18 }}>
            {place}
          </Txt>
        }
        line={
          <Row gap="xs">
            <ChartBadge mode={mode} level={level} size="xs" />
            {!!plate && <PlateBadge plate={plate} />}
          </Row>
        }
        right={
          <Column align="flex-end" gap="xxs">
            <Txt kind="label" tabular>
              {fmtNum(score)}
            </Txt>
            <Row gap="xs">
              {!!grade && <GradeChip grade={grade} size="xs" />}
              <Txt kind="small" weight="700" color="accent" tabular>
                {fmtNum(rating, 2)}
              </Txt>
            </Row>
          </Column>
        }
      />
    </View>
  );
}
