import type { Play, PlayHeartRateFields } from "@/api/records/plays";
import type { ChartPlayRecord, ReplayLink } from "@/api/records/songs";
import { type Account, bylineOf } from "./accounts.ts";
import { boardPlace } from "./boards/place.ts";
import { createIds } from "./ids.ts";
import { lazy } from "./lazy.ts";
import { ratingOf } from "./rating.ts";
import { completeResult, isPass, type Result } from "./scoring.ts";
import type { StepChart } from "./songs/songs.ts";
import { serverTime } from "./time.ts";
import { cabinets } from "./venue/venue.ts";

export type WorldPlay = {
  id: number;
  player: Account;
  chart: StepChart;
  at: number;
  machine: string;
  result: Result;
  heart?: PlayHeartRateFields;
  replayUrl?: string;
};

/** A play as imported: the chart, the score and whatever else is known. */
export type NewPlay = Pick<WorldPlay, "chart"> &
  Partial<Pick<WorldPlay, "at" | "machine" | "heart" | "replayUrl"> & Result>;

/** A player's new best pass of a chart and the previous one. */
export type Progress = { play: WorldPlay; before?: WorldPlay };

/** Plays imported together. */
export type Arrival = { player: Account; at: number; plays: WorldPlay[]; progress: Progress[] };

type Played = Pick<WorldPlay, "chart" | "result">;

const isBetter = ({ result: a }: Played, { result: b }: Played) =>
  isPass(a) === isPass(b) ? a.score > b.score : isPass(a);

/** The best play of each chart, by chart id. A pass beats any failed play. */
export function findBests<Play extends Played>(own: readonly Play[]) {
  const bests = new Map<number, Play>();
  for (const play of own) {
    const before = bests.get(play.chart.id);
    if (!before || isBetter(play, before)) bests.set(play.chart.id, play);
  }
  return bests;
}

/**
 * Plays with everything computed from them. Immutable: any change creates a new record. The seeded world makes several
 * in a row, of which most are never asked for a single play or chart.
 */
function createRecord(all: readonly WorldPlay[]) {
  const byId = lazy(() => new Map(all.map((play) => [play.id, play])));
  const byPlayer = Map.groupBy(all, ({ player }) => player.id);
  const byChart = lazy(() => Map.groupBy(all, ({ chart }) => chart.id));
  const bests = new Map<string, ReadonlyMap<number, WorldPlay>>();
  const of = (playerId: string): readonly WorldPlay[] => byPlayer.get(playerId) ?? [];
  return {
    /** Everybody's, oldest first. */
    all,
    play: (id: unknown) => byId().get(Number(id)),
    of,
    on: (chartId: number): readonly WorldPlay[] => byChart().get(chartId) ?? [],
    /** A player's best plays, as `findBests` gives them. */
    bests(playerId: string) {
      const known = bests.get(playerId) ?? findBests(of(playerId));
      bests.set(playerId, known);
      return known;
    },
  };
}

export type Plays = ReturnType<typeof createRecord>;

export function createPlays(told: readonly Omit<WorldPlay, "id">[]) {
  const nextId = createIds("play");
  const start = createRecord(told.map((play) => ({ id: nextId(), ...play })));
  let record = start;
  const removed = new Map<number, WorldPlay>();
  const arrivals: Arrival[] = [];
  const listeners: ((arrival: Arrival) => void)[] = [];

  const include = (plays: readonly WorldPlay[]) => {
    if (!plays.length) return;
    record = createRecord([...record.all, ...plays].sort((a, b) => a.at - b.at));
  };

  return {
    nextId,
    /** The plays from before the start, from which the rest of the seeded world is made. */
    start,
    get all() {
      return record.all;
    },
    /** Also finds removed plays, since the feed and notifications still link to them. */
    play: (id: unknown) => record.play(id) ?? removed.get(Number(id)),
    of: (playerId: string) => record.of(playerId),
    on: (chartId: number) => record.on(chartId),
    bests: (playerId: string) => record.bests(playerId),

    /** Adds new plays. Plays added together appear in the feed together. */
    add(player: Account, news: NewPlay | readonly NewPlay[]): Arrival {
      const now = Date.now();
      const plays = [news].flat().map(({ chart, at, machine, heart, replayUrl, ...result }) => ({
        id: nextId(),
        player,
        chart,
        at: at ?? now,
        machine: machine ?? cabinets[0].name,
        result: completeResult(chart, result),
        heart,
        replayUrl,
      }));
      const earlier = record.bests(player.id);
      include(plays);
      const bests = record.bests(player.id);
      const progress = plays
        .filter((play) => isPass(play.result) && bests.get(play.chart.id) === play)
        .map((play): Progress => {
          const before = earlier.get(play.chart.id);
          return { play, before: before && isPass(before.result) ? before : undefined };
        });
      const arrival = { player, at: now, plays, progress };
      arrivals.push(arrival);
      for (const listener of listeners) listener(arrival);
      return arrival;
    },

    /** Removes a player's plays from everything computed from plays. The feed stays. */
    removeAll(player: Account) {
      const own = record.of(player.id);
      for (const play of own) removed.set(play.id, play);
      record = createRecord(record.all.filter((play) => play.player !== player));
      return own;
    },

    /** Adds old or removed plays without telling anybody. */
    restore: include,

    /** Calls the listener for every arrival, including past ones. */
    onArrival(listener: (arrival: Arrival) => void) {
      arrivals.forEach(listener);
      listeners.push(listener);
    },
  };
}

/** A play with its chart and player. */
export const asPlay = (play: WorldPlay): Play => ({
  id: play.id,
  ...bylineOf(play.player),
  song_title: play.chart.song.title,
  artist: play.chart.song.artist,
  mode: play.chart.mode,
  level: play.chart.level,
  chart_id: play.chart.id,
  jacket_url: play.chart.song.jacket,
  ...play.result,
  over_top100_rank: boardPlace(play),
  played_at_utc: serverTime(play.at),
  machine_name: play.machine,
  replay_embed_url: play.replayUrl ?? "",
  song_duration_s: play.chart.song.seconds,
  ...play.heart,
});

/** A play as listed on its chart's page. */
export const asChartPlay = (play: WorldPlay): ChartPlayRecord => ({
  id: play.id,
  ...play.result,
  rating: ratingOf(play),
  date_played: serverTime(play.at),
  ...play.heart,
});

/** The replay of the best play that has one. */
export function bestReplay(plays: readonly WorldPlay[]): ReplayLink | undefined {
  const [best] = plays
    .filter(({ replayUrl }) => replayUrl)
    .sort((a, b) => b.result.score - a.result.score);
  return best && { url: best.replayUrl, play_id: best.id };
}
