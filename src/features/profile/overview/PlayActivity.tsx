import type { PlayerProfile } from "@/api/records/profile";
import { heatmapYears } from "@/kit/heatmap/heatmap";
import { utcDayKey } from "@/lib/time/days";
import { readTime } from "@/lib/time/instants";
import { LoadingState } from "@/ui/states";
import { Unhurried } from "@/ui/Unhurried";
import { useDay } from "@/ui/useDay";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import { archiveSummaryQuery, recentPlaysQuery } from "../queries";
import { ActivityCalendar } from "./ActivityCalendar";
import { playsOf } from "./playDays";
import { playsOfYearQuery } from "./queries";

/** The days on which the player played, and what they played on one of them. */
export function PlayActivity({ player }: { player: PlayerProfile }) {
  const [year, yearBefore] = heatmapYears(readTime(useDay(utcDayKey))) as [number, number?];
  const { data: plays } = usePageQuery(playsOfYearQuery(player.id, year));
  const { data: playsBefore } = usePageQuery({
    ...playsOfYearQuery(player.id, year - 1),
    enabled: yearBefore !== undefined,
  });
  const { data: latest, isPending } = usePageQuery(recentPlaysQuery(player.id));
  const { data: archive } = usePageQuery(archiveSummaryQuery(player.id));

  const shown = playsOf(
    [{ year, plays }, ...(yearBefore ? [{ year: yearBefore, plays: playsBefore }] : [])],
    latest,
  );
  const archiveDays = archive?.play_days ?? [];
  const hasPlayed = shown.length + archiveDays.length > 0;
  return (
    <Unhurried>
      {hasPlayed && <ActivityCalendar player={player} plays={shown} archiveDays={archiveDays} />}
      {!hasPlayed && isPending && <LoadingState />}
      {!hasPlayed && archive && latest?.length === 0 && <EmptyCard text="No plays yet" />}
    </Unhurried>
  );
}
