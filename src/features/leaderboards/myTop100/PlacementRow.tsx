/*
 * Shows one chart on whose board the viewer has a place: picture, title, grade and score on the
 * left, the place on the right. The raw grade and score go together both to the label and to
 * earnedColor, so that the text and its colour rest on the same values.
 */
import type { MyTop100Placement } from "@/api/records/over20";
import { displaySongTitle } from "@/i18n/songTitles";
import { getGradeDisplayLabel } from "@/kit/grade/grades";
import { RankDelta } from "@/kit/people/RankDelta";
import { formatNumber } from "@/lib/figures";
import { readWhole } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { inkOf } from "@/ui/colors";
import { ItemRow } from "@/ui/ItemRow";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { ChartPicture } from "../ChartPicture";
import { earnedColor } from "../earnedColor";

/** A chart with the viewer's place on its board. */
export function PlacementRow({ placement }: { placement: MyTop100Placement }) {
  // A place of 37 reads "#37" above "/ 100". The 100 is also what is shown when the size of the
  // board is missing or zero.
  const { song_title, grade, score, over_top100_rank } = placement;
  // The grade's colour passes through inkOf with the theme, as it is used for text here. Without a
  // grade the separator goes too, and the line is the score alone.
  const { theme } = useTheme();
  return (
    <Card small style={{ padding: space.s }}>
      <ItemRow
        picture={<ChartPicture chart={placement} square />}
        title={displaySongTitle(song_title)}
        line={
          <Txt kind="small" color="textMuted" tabular numberOfLines={1}>
            {!!grade && (
              <Txt kind="small" weight="800" color={inkOf(theme, earnedColor(grade, score))}>
                {getGradeDisplayLabel(grade, score)}
              </Txt>
            )}
            {(grade ? "  ·  " : "") + formatNumber(score, 0)}
          </Txt>
        }
        right={
          <Column align="flex-end" gap="xxs">
            <Txt kind="heading" weight="900" tabular color="accent">
              {`#${readWhole(over_top100_rank)}`}
            </Txt>
            <Txt kind="caption" tabular color="textDim">
              {`/ ${readWhole(placement.top100_count) || 100}`}
            </Txt>
            <RankDelta delta={readWhole(placement.over_top100_rank_delta)} />
          </Column>
        }
      />
    </Card>
  );
}
