import type { Play } from "@/api/records/plays";
import { playDayKey } from "../heatmap/heatmap";

const playTimeText = ({ played_at_utc, date_played }: Play) => played_at_utc || date_played || "";

/** Each day's plays, in their order. Those without a readable time are left out. */
export function playsByDay(plays: readonly Play[]) {
  const days = Map.groupBy(plays, (play) => playDayKey(playTimeText(play)));
  days.delete("");
  return days;
}

export const latestDay = (days: ReadonlyMap<string, unknown>) => [...days.keys()].sort().at(-1);

/** The plays of these years. Until a year is loaded, those of it that are among the latest plays. */
export const playsOf = (
  years: readonly { year: number; plays?: readonly Play[] }[],
  latest: readonly Play[] = [],
) =>
  years.flatMap(
    ({ year, plays }) =>
      plays ?? latest.filter((play) => playDayKey(playTimeText(play)).startsWith(String(year))),
  );
