/*
 * Sums up the viewer's week in one card: the rank in the corner, then points, clears, PG count and
 * bonus points side by side. It only formats the summary it is given; WeekBoard decides whether
 * there is one worth drawing.
 */
import type { WeeklyChallengeViewerSummary } from "@/api/records/weeklyChallenges";
import { t } from "@/i18n/texts";
import { fmtNum } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { colorOf } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { Stat } from "@/ui/Stat";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/** The viewer's own week. */
export function ViewerCard({ summary }: { summary: WeeklyChallengeViewerSummary }) {
  const { rank, totalPoints, totalClears, pgBonusCount, pgBonusPoints } = summary;
  const { theme } = useTheme();
  // A rank of 0 or null becomes false and leaves the corner empty; a bare 0 would be drawn as text
  // outside a text element, which React Native rejects.
  return (
    <Card
      eyebrow={t("wc.yourWeek")}
      right={
        !!rank && (
          <Txt kind="title" color="accent" tabular>
            #{rank}
          </Txt>
        )
      }
      style={{
        borderColor: colorOf(theme, "accent"),
        backgroundImage: `linear-gradient(${theme.accentTint}, transparent)`,
      }}
    >
      <Row gap="s" align="flex-start">
        <Stat label={t("wc.points")} value={fmtNum(totalPoints)} />
        <Stat label={t("wc.clears")} value={fmtNum(totalClears)} />
        <Stat label="PG" value={fmtNum(pgBonusCount)} />
        <Stat label={t("wc.bonusPts")} value={`+${fmtNum(pgBonusPoints)}`} />
      </Row>
    </Card>
  );
}
