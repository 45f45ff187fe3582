/*
 * Joins four reads into one calendar: the plays of the current heatmap year, those of the year
 * before if the heatmap reaches into it, the latest plays and the archive's days. Whatever has
 * arrived is drawn, and the latest plays stand in for a year that is still on its way. A read that
 * failed or is paused is reported above the calendar.
 */
import { useMemo } from "react";
import { utcDayKey } from "@/lib/time/days";
import { readTime } from "@/lib/time/instants";
import { LoadFailure } from "@/ui/QueryView";
import { useDay } from "@/ui/useDay";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import { type DayCount, heatmapYears } from "../heatmap/heatmap";
import type { ProfilePage } from "../profilePage";
import { archiveSummaryQuery, recentPlaysQuery } from "../queries";
import { ActivityCalendar } from "./ActivityCalendar";
import { playsOf } from "./playDays";
import { playsOfYearQuery } from "./queries";

/**
 * One shared array, so that the calendar gets the same object on each render while there is no
 * archive.
 */
const noDays: readonly DayCount[] = [];

/** The days on which the player played, and what they played on one of them. */
export function PlayActivity({ player, isOwn }: Pick<ProfilePage, "player" | "isOwn">) {
  const [year, yearBefore] = heatmapYears(readTime(useDay(utcDayKey))) as [number, number?];
  const ofYear = usePageQuery(playsOfYearQuery(player.id, year));
  // Hooks can't be called conditionally, so this one runs with year - 1 and is merely disabled
  // when the heatmap stays within one year.
  const ofYearBefore = usePageQuery({
    ...playsOfYearQuery(player.id, year - 1),
    enabled: yearBefore !== undefined,
  });
  const latest = usePageQuery(recentPlaysQuery(player.id));
  const archive = usePageQuery(archiveSummaryQuery(player.id));
  // A failed refresh that still has older data doesn't count, nor does the disabled query, which
  // is neither failed nor paused.
  const missing = [ofYear, ofYearBefore, latest, archive].find(
    ({ data, isError, isPaused }) => data === undefined && (isError || isPaused),
  );

  const [plays, playsBefore, latestPlays] = [ofYear.data, ofYearBefore.data, latest.data];
  // By hand, since a query's result is another object each time: the calendar's days would all be drawn anew.
  const shown = useMemo(() => {
    const years = [{ year, plays }];
    // Pushed even while its plays are undefined, since that is what makes playsOf fall back to the
    // latest plays.
    if (yearBefore) years.push({ year: yearBefore, plays: playsBefore });
    return playsOf(years, latestPlays);
  }, [year, yearBefore, plays, playsBefore, latestPlays]);
  const archiveDays = archive.data?.play_days ?? noDays;
  return (
    <>
      <LoadFailure query={missing ?? latest} text="Could not load all plays." />
      {shown.length + archiveDays.length > 0 && (
        <ActivityCalendar player={player} plays={shown} archiveDays={archiveDays} />
      )}
      {isOwn && archive.data && !shown.length && latest.data?.length === 0 && (
        <EmptyCard text="No Phoenix 2 plays yet" isOwnPlays />
      )}
    </>
  );
}
