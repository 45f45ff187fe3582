/*
 * Draws the one play that a card shows large, with its jacket, caption, title, score, chart, gain
 * and grade. Which play and which caption is decided by the rules from the card and the chosen
 * metric; here they are only laid out.
 */
import type { DayDigest } from "@/api/records/explore";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { chartLabel } from "@/kit/chart/modes";
import { gradeColor } from "@/kit/grade/gradeColor";
import { parseGrade } from "@/kit/grade/grades";
import { fmtNum } from "@/lib/figures";
import { pumbilityLabel } from "@/lib/labels";
import { inkOf } from "@/ui/colors";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { featureFor, type HighlightMetric } from "../rules";

/** The play of the day that the highlight asks for. */
export function FeaturedPlay({ card, metric }: { card: DayDigest; metric: HighlightMetric }) {
  const { theme } = useTheme();
  // The caption comes with the play, because a fallback play must not carry the caption of the
  // metric that was asked for.
  const feature = featureFor(card, metric);
  // A card with neither highlights nor a best play leaves this part out, and the rest of the card
  // still stands.
  if (!feature) return null;
  // An undefined gain counts as 0, and a gain of 0 is not drawn. The comparison below yields false
  // rather than 0, which would be an error outside a text element.
  const { song_title, mode, level, score, grade, jacket_url, pumbility_gain = 0 } = feature.play;
  return (
    <Row gap="m">
      <ChartJacket jacketUrl={jacket_url} mode={mode} level={level} size="sm" isSilent />
      <Column fill>
        <Txt kind="caption" color="textDim" style={{ textTransform: "uppercase" }}>
          {feature.caption}
        </Txt>
        <Txt kind="label" weight="700" numberOfLines={1}>
          {displaySongTitle(song_title)}
        </Txt>
        <Row wrap gap="s">
          <Txt kind="small" weight="700" tabular>
            {fmtNum(score)}
          </Txt>
          <Txt kind="small" color="textMuted">
            {chartLabel(mode, level)}
          </Txt>
          {pumbility_gain > 0 && (
            <Txt kind="small" weight="700" color="accent" tabular>
              {pumbilityLabel(pumbility_gain)}
            </Txt>
          )}
          {!!grade && (
            <Txt kind="small" weight="800" color={inkOf(theme, gradeColor(grade))}>
              {parseGrade(grade).display}
            </Txt>
          )}
        </Row>
      </Column>
    </Row>
  );
}
