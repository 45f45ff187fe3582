/*
 * Gathers what was played on a day in one card: the figures, the plays by band, the time by heart
 * rate and the list of plays. Each part reads what it needs from the same `actual`. The heart rate
 * part, heading included, is left out when `zoneShares` finds no shares, and missing `play_rows`
 * become an empty list, for which `PlayList` draws nothing.
 */
import type { DayActual } from "@/api/records/trainingPlans";
import { HrZoneBar } from "@/kit/heartRate/HrZoneBar";
import { zoneShares } from "@/kit/heartRate/heartRate";
import { sessionMeta } from "@/kit/plan/vocabulary";
import { Card } from "@/ui/Card";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { BandCounts } from "./BandCounts";
import { PlayedFigures } from "./PlayedFigures";
import { PlayList } from "./PlayList";

/** What was played on a day. */
export function PlayedCard({ actual }: { actual: DayActual }) {
  // The type here is `type_actual`, the kind of session the plays amount to, and not the one that
  // was planned.
  const kind = sessionMeta(actual.type_actual).label.toUpperCase();
  return (
    <Card eyebrow={`PLAYED · READS AS ${kind}`}>
      <PlayedFigures actual={actual} />
      <BandCounts actual={actual} />
      {zoneShares(actual.zone_seconds).length > 0 && (
        <Column gap="s">
          <Txt kind="caption" color="textDim" aria-hidden>
            Time by heart rate
          </Txt>
          <HrZoneBar zoneSeconds={actual.zone_seconds} />
        </Column>
      )}
      <PlayList plays={actual.play_rows ?? []} />
    </Card>
  );
}
