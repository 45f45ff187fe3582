/*
 * Heads the board with the week's status, its dates and the numbers of charts and players. The
 * status is worked out from the week and the ticking clock, so it can change while the page stays
 * open, and the countdown goes with it. Counts come from the caller, as they depend on the
 * division.
 */
import type { WeeklyChallengeWeek } from "@/api/records/weeklyChallenges";
import { Age } from "@/ui/Age";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useNow } from "@/ui/ticker";
import { WeekStatus } from "./WeekStatus";
import { countdown, type Division, dateRange, statusAt } from "./week";

type WeekHeaderProps = {
  week: WeeklyChallengeWeek;
  division: Division;
  chartCount: number;
  playerCount: number;
};

export function WeekHeader({ week, division, chartCount, playerCount }: WeekHeaderProps) {
  const { starts_at_utc, ends_at_utc } = week;
  const { challenge_min_level: lowest, challenge_max_level: highest } = week;
  const status = statusAt(week, useNow());
  const isLive = status === "active";
  // Both ends are needed for a range such as "L16–24". Checking the type lets a level of 0
  // through, which a plain truth test would drop.
  const hasLevels = typeof lowest === "number" && typeof highest === "number";
  return (
    <Card>
      <Row gap="s" wrap>
        <WeekStatus status={status} />
        {isLive && <Age of={ends_at_utc} by={countdown} color="amber" />}
        <Txt kind="small" weight="700" style={{ marginLeft: "auto" }}>
          {dateRange(starts_at_utc, ends_at_utc)}
        </Txt>
      </Row>
      <Row gap="l" wrap>
        <Count of={chartCount} word="chart" />
        {(division === "coop" || hasLevels) && (
          <Txt kind="heading" weight="800" tabular>
            {division === "coop" ? "2-Player" : `L${lowest}–${highest}`}
          </Txt>
        )}
        <Count of={playerCount} word="player" />
      </Row>
    </Card>
  );
}

/**
 * Only exactly 1 goes without the "s": "1 chart", but "0 charts" and "2 charts".
 */
const Count = ({ of, word }: { of: number; word: string }) => (
  <Txt kind="label" color="textMuted">
    <Txt kind="heading" weight="800" tabular>
      {of}
    </Txt>
    {` ${word}${of === 1 ? "" : "s"}`}
  </Txt>
);
