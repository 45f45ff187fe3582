import type { DayActual } from "@/api/records/trainingPlans";
import { HrZoneBar } from "@/kit/heartRate/HrZoneBar";
import { sessionMeta } from "@/kit/plan/vocabulary";
import { Card } from "@/ui/Card";
import { useTheme } from "@/ui/theme";
import { BandCounts } from "./BandCounts";
import { PlayedFigures } from "./PlayedFigures";
import { PlayList } from "./PlayList";

/** What was played on a day. */
export function PlayedCard({ actual }: { actual: DayActual }) {
  const { theme } = useTheme();
  const kind = sessionMeta(actual.type_actual).label.toUpperCase();
  return (
    <Card eyebrow={`PLAYED · READS AS ${kind}`}>
      <PlayedFigures actual={actual} />
      <BandCounts actual={actual} />
      <HrZoneBar
        zoneSeconds={actual.zone_seconds}
        labelColor={theme.textMuted}
        valueColor={theme.text}
      />
      <PlayList plays={actual.play_rows ?? []} />
    </Card>
  );
}
