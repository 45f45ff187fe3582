/*
 * Shows one workout as a card: its beginning and length, four figures, and the bar of heart rate
 * zones. The figures go through one helper, so a value that is missing reads as a dash instead of
 * a zero.
 */
import type { CardioSession } from "@/api/records/health";
import { t } from "@/i18n/texts";
import { HrZoneBar } from "@/kit/heartRate/HrZoneBar";
import { formatDuration, hrZoneColor } from "@/kit/heartRate/heartRate";
import { readNumber } from "@/lib/numbers";
import { Card } from "@/ui/Card";
import { inkOf } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { Stat } from "@/ui/Stat";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { formatSessionDate } from "./sessionDate";

/**
 * Rounds before it compares, so 150.6 gives "151", while 0.4 becomes 0 and gives the dash.
 * Negative numbers and NaN fail the comparison as well.
 */
const wholeOrDash = (value: unknown) => {
  const number = Math.round(readNumber(value));
  return number > 0 ? String(number) : "—";
};

/**
 * The maximum comes from a separate query, so it can be missing while the session is already
 * there.
 */
type CardioCardProps = { session: CardioSession; maxHr?: number | null };

/** A workout during which the player played. */
export function CardioCard({ session, maxHr }: CardioCardProps) {
  const { theme } = useTheme();
  // Kept apart because the colour depends on it: without a peak there is no zone to take a colour
  // from, and the dash stays in the default one.
  const peak = wholeOrDash(session.hr_peak);
  return (
    <Card>
      <Row gap="s" justify="space-between" align="baseline">
        <Txt kind="label" weight="700" style={{ flex: 1 }}>
          {formatSessionDate(session.started_at_utc)}
        </Txt>
        <Txt kind="small" color="textMuted" tabular>
          {formatDuration(session.duration_s)}
        </Txt>
      </Row>
      <Row gap="xs" align="flex-start">
        <Stat label={t("cardio.avgBpm")} value={wholeOrDash(session.hr_avg)} />
        <Stat
          label={t("cardio.peakBpm")}
          value={peak}
          color={peak === "—" ? undefined : inkOf(theme, hrZoneColor(session.hr_peak, maxHr))}
        />
        <Stat label={t("cardio.kcal")} value={wholeOrDash(session.calories)} />
        <Stat label={t("common.chartsCaps")} value={wholeOrDash(session.play_count)} />
      </Row>
      <HrZoneBar zoneSeconds={session.zone_seconds} />
    </Card>
  );
}
