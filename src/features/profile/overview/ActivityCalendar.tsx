/*
 * Shows a player's activity as a heatmap and, below it, the plays of one day. The plays are
 * grouped by day once, and that map feeds both the heatmap's counts and the day's detail, so the
 * two agree. Pressing a day with a count sets the chosen day, and pressing a play opens it with
 * the player's data added.
 */
import { useState } from "react";
import type { Play } from "@/api/records/plays";
import type { PlayerProfile } from "@/api/records/profile";
import { jacketMapQuery } from "@/kit/chart/jacketMap";
import { PHOENIX1_BLUE } from "@/kit/chart/phoenix1";
import { readPlay } from "@/kit/score/readPlay";
import { openPlay } from "@/kit/score/shownPlay";
import { utcDayKey } from "@/lib/time/days";
import { Card } from "@/ui/Card";
import { Section } from "@/ui/Section";
import { Unhurried } from "@/ui/Unhurried";
import { useDay } from "@/ui/useDay";
import { usePageQuery } from "@/ui/usePageQuery";
import { HeatmapDayDetail } from "../heatmap/HeatmapDayDetail";
import type { DayCount } from "../heatmap/heatmap";
import { PlayHeatmap } from "../heatmap/PlayHeatmap";
import { buildScoreData } from "../scores/buildScoreData";
import { latestDay, playsByDay } from "./playDays";

type ActivityCalendarProps = {
  player: PlayerProfile;
  /**
   * These bring full plays and so can fill the day's detail, while the archive brings only counts
   * per day for the heatmap.
   */
  plays: readonly Play[];
  /** Of the game's earlier release. */
  archiveDays: readonly DayCount[];
};

/** The heatmap of the player's days, and the plays of the chosen one. */
export function ActivityCalendar({ player, plays, archiveDays }: ActivityCalendarProps) {
  const { data: jacketMap } = usePageQuery(jacketMapQuery);
  const today = useDay(utcDayKey);
  // Stays undefined until a day is pressed. Until then the selection follows the latest day with
  // plays, even when new plays arrive, and afterwards it stays on the pressed one.
  const [chosen, choose] = useState<string>();
  const days = playsByDay(plays);
  const day = chosen ?? latestDay(days);
  // Only the plays of the selected day go through readPlay, not the whole history. A day that
  // isn't in the map gives undefined, and the detail below is then left out.
  const ofDay = day === undefined ? undefined : days.get(day)?.map(readPlay);
  return (
    <Section title="PLAY ACTIVITY">
      <Card>
        <PlayHeatmap
          dayCounts={[...days].map(([key, { length }]) => ({ day: key, count: length }))}
          legacyDayCounts={archiveDays}
          legacyColor={PHOENIX1_BLUE}
          legacyLabel="Phoenix 1"
          endDay={today}
          selectedDayKey={day}
          onDayPress={(key, count) => count > 0 && choose(key)}
        />
      </Card>
      {day !== undefined && ofDay && (
        // It stands below the calendar, on the first screenful.
        <Unhurried exceptFirst>
          <HeatmapDayDetail
            dayKey={day}
            plays={ofDay}
            jacketMap={jacketMap}
            onPlayPress={(play) => openPlay(buildScoreData(play, player))}
          />
        </Unhurried>
      )}
    </Section>
  );
}
