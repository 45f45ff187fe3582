import type { SongOfWeekPick } from "@/api/records/songOfWeek";
import type { ChartChoice } from "./charts";

/** Without a chart it is null: what isn't there at all counts as unknown, and would be written over unasked. */
export type PickForm = { chart: ChartChoice | null; caption: string; isChallenge: boolean };

/** What the form shows of a pick; an empty form without one. */
export function formOf(pick: SongOfWeekPick | null): PickForm {
  if (!pick) return { chart: null, caption: "", isChallenge: false };
  return {
    chart: {
      id: pick.chart_id ?? 0,
      title: pick.song_title_snapshot ?? "",
      artist: pick.artist_snapshot ?? "",
      mode: pick.mode ?? "",
      level: pick.level ?? 0,
      jacket_url: pick.jacket_url_snapshot ?? "",
    },
    caption: pick.caption ?? "",
    isChallenge: !!pick.is_challenge,
  };
}

export function isSaved({ chart, caption, isChallenge }: PickForm, pick: SongOfWeekPick | null) {
  const saved = formOf(pick);
  return (
    saved.chart?.id === chart?.id &&
    saved.caption === caption.trim() &&
    saved.isChallenge === isChallenge
  );
}

/** The pick as it will be once the form is saved. */
export const pickAfter = (
  pick: SongOfWeekPick,
  { chart, caption, isChallenge }: PickForm,
): SongOfWeekPick => ({
  ...pick,
  ...(chart && {
    // Plays and ranks are those of the chart before.
    ...(chart.id !== pick.chart_id && { linked_play: null, challenge_standings: [] }),
    chart_id: chart.id,
    song_title_snapshot: chart.title,
    artist_snapshot: chart.artist,
    jacket_url_snapshot: chart.jacket_url,
    mode: chart.mode,
    level: chart.level,
  }),
  caption: caption.trim(),
  is_challenge: isChallenge,
});
