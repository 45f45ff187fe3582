/*
 * Sums the day up in two rows of figures and a strip of effort facts. Plays and songs show a plain
 * 0, whereas the levels, the rating gain and the clears turn into a dash. Effort facts are always
 * listed, with an empty label for what wasn't measured, and FactStrip drops those.
 */
import type { PlayerDay } from "@/api/records/explore";
import { compactNumber, pumbilityLabel } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Stat } from "@/ui/Stat";
import { playTime } from "../rules";
import { FactStrip } from "./FactStrip";

/**
 * The highest level decides whether there is anything to tell: 15 and 22 give "15–22", 18 and 18
 * give "18", and a missing or zero high gives a dash.
 */
function levelsText(low = 0, high = 0) {
  if (high <= 0) return "—";
  return low === high ? String(high) : `${low}–${high}`;
}

/** How much was played, how hard, and at what effort. */
export function DayShape({ day: { totals = {}, effort = {} } }: { day: PlayerDay }) {
  const { plays = 0, songs = 0, steps, pumbility_gain: gain = 0, new_clears = 0 } = totals;
  const { calories, hr_avg, hr_peak, duration_s } = effort;
  // Composed before the average is checked, but used below only when there is one, so a peak alone
  // shows nothing.
  const heart = hr_peak ? `${hr_avg} avg · ${hr_peak} peak` : `${hr_avg} bpm avg`;
  return (
    <Card>
      <Row gap="s" align="flex-start">
        <Stat label="PLAYS" value={plays} />
        <Stat label="LEVELS" value={levelsText(totals.level_low, totals.level_high)} />
        <Stat
          label="PUMBILITY"
          value={gain > 0 ? pumbilityLabel(gain) : "—"}
          color={gain > 0 ? "accent" : undefined}
        />
      </Row>
      <Row gap="s" align="flex-start">
        <Stat label="SONGS" value={songs} />
        <Stat label="STEPS" value={compactNumber(steps)} />
        <Stat label="CLEARED" value={new_clears > 0 ? new_clears : "—"} />
      </Row>
      <FactStrip
        facts={[
          { icon: "flame.fill", label: calories ? `${compactNumber(calories)} kcal` : "" },
          { icon: "heart.fill", label: hr_avg ? heart : "" },
          { icon: "clock.fill", label: playTime(duration_s) },
        ]}
      />
    </Card>
  );
}
