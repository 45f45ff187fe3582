import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import type { PlayerProfile } from "@/api/records/profile";
import { jacketMapQuery } from "@/kit/chart/jacketMap";
import { PHOENIX1_BLUE } from "@/kit/chart/phoenix1";
import { HeatmapDayDetail } from "@/kit/heatmap/HeatmapDayDetail";
import { heatmapYears } from "@/kit/heatmap/heatmap";
import { PlayHeatmap } from "@/kit/heatmap/PlayHeatmap";
import { openPlay } from "@/kit/score/playViewer";
import { toServerTime } from "@/lib/venueTime";
import { Card } from "@/ui/Card";
import { Section } from "@/ui/Section";
import { LoadingState } from "@/ui/states";
import { useNow } from "@/ui/ticker";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import { archiveSummaryQuery, recentPlaysQuery } from "../queries";
import { buildScoreData } from "../scores/buildScoreData";
import { latestDay, playsByDay, playsOf, playTimeText } from "./playDays";
import { playsOfYearQuery } from "./queries";

/** The days on which the player played, and what they played on one of them. */
export function PlayActivity({ player }: { player: PlayerProfile }) {
  const now = useNow();
  const [year, yearBefore] = heatmapYears(now) as [number, number?];
  const { data: plays } = usePageQuery(playsOfYearQuery(player.id, year));
  const { data: playsBefore } = usePageQuery({
    ...playsOfYearQuery(player.id, year - 1),
    enabled: yearBefore !== undefined,
  });
  const { data: latest, isPending } = usePageQuery(recentPlaysQuery(player.id));
  const { data: archive } = usePageQuery(archiveSummaryQuery(player.id));
  const { data: jacketMap } = useQuery(jacketMapQuery);
  const [chosen, choose] = useState<string>();

  const shown = playsOf(
    [{ year, plays }, ...(yearBefore ? [{ year: yearBefore, plays: playsBefore }] : [])],
    latest,
  );
  const archiveDays = archive?.play_days ?? [];
  if (!shown.length && isPending) return <LoadingState />;
  if (shown.length + archiveDays.length === 0) {
    return archive && latest?.length === 0 ? <EmptyCard text="No plays yet" /> : null;
  }
  const days = playsByDay(shown);
  const day = chosen ?? latestDay(days);
  const ofDay = day === undefined ? undefined : days.get(day);
  return (
    <Section title="PLAY ACTIVITY">
      <Card>
        <PlayHeatmap
          dates={shown.map(playTimeText)}
          legacyDayCounts={archiveDays}
          legacyColor={PHOENIX1_BLUE}
          legacyLabel="Phoenix 1"
          endDay={toServerTime(now).slice(0, 10)}
          selectedDayKey={day}
          onDayPress={(key, count) => count > 0 && choose(key)}
        />
      </Card>
      {day !== undefined && ofDay && (
        <HeatmapDayDetail
          dayKey={day}
          plays={ofDay}
          jacketMap={jacketMap}
          onPlayPress={(play) => openPlay(buildScoreData(play, player))}
        />
      )}
    </Section>
  );
}
