import type { Play, PlayHeartRateFields } from "@/api/records/plays";
import type { ChartPlayRecord, ReplayLink } from "@/api/records/songs";
import type { Account } from "./accounts.ts";
import { createIds } from "./ids.ts";
import { ratingOf } from "./rating.ts";
import { completeResult, isPass, type Result } from "./scoring.ts";
import type { StepChart } from "./songs.ts";
import { serverTime } from "./time.ts";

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

/** A play as a score site tells it: the chart, the score, and whatever else is known of it. */
export type NewPlay = Pick<WorldPlay, "chart"> &
  Partial<Pick<WorldPlay, "at" | "machine" | "heart" | "replayUrl"> & Result>;

/** A player's new best pass of a chart, and the one that it beat. */
export type Progress = { play: WorldPlay; before?: WorldPlay };

/** What came in together. */
export type Arrival = { player: Account; at: number; plays: WorldPlay[]; progress: Progress[] };

const isBetter = ({ result: a }: WorldPlay, { result: b }: WorldPlay) =>
  isPass(a) === isPass(b) ? a.score > b.score : isPass(a);

function findBests(own: readonly WorldPlay[]) {
  const bests = new Map<number, WorldPlay>();
  for (const play of own) {
    const before = bests.get(play.chart.id);
    if (!before || isBetter(play, before)) bests.set(play.chart.id, play);
  }
  return bests;
}

/** Plays and all that is computed from them. Nothing in it changes: other plays make another one. */
function createRecord(all: readonly WorldPlay[]) {
  const byId = new Map(all.map((play) => [play.id, play]));
  const byPlayer = Map.groupBy(all, ({ player }) => player.id);
  const byChart = Map.groupBy(all, ({ chart }) => chart.id);
  const bests = new Map<string, ReadonlyMap<number, WorldPlay>>();
  const of = (playerId: string): readonly WorldPlay[] => byPlayer.get(playerId) ?? [];
  return {
    /** Everybody's, the oldest first. */
    all,
    play: (id: unknown) => byId.get(Number(id)),
    of,
    on: (chartId: number): readonly WorldPlay[] => byChart.get(chartId) ?? [],
    /** A player's best play of each chart they tried, by the chart's id. A pass goes before any score without one. */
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
  const arrivals: Arrival[] = [];
  const listeners: ((arrival: Arrival) => void)[] = [];

  return {
    /** What had been played before the start. The seeded world is made from it, whenever that happens. */
    start,
    get all() {
      return record.all;
    },
    play: (id: unknown) => record.play(id),
    of: (playerId: string) => record.of(playerId),
    on: (chartId: number) => record.on(chartId),
    bests: (playerId: string) => record.bests(playerId),

    /** New plays of somebody; what came in together is told together. */
    add(player: Account, news: NewPlay | readonly NewPlay[]): Arrival {
      const now = Date.now();
      const plays = [news].flat().map(({ chart, at, machine, heart, replayUrl, ...result }) => ({
        id: nextId(),
        player,
        chart,
        at: at ?? now,
        machine: machine ?? "Corvane · Cabinet 1",
        result: completeResult(chart, result),
        heart,
        replayUrl,
      }));
      const earlier = record.bests(player.id);
      record = createRecord([...record.all, ...plays].sort((a, b) => a.at - b.at));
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

    /** As if they had never played. */
    removeAll(player: Account) {
      record = createRecord(record.all.filter((play) => play.player !== player));
    },

    /** Tells of each arrival: of those that have been at once, of the others when they come. */
    onArrival(listener: (arrival: Arrival) => void) {
      arrivals.forEach(listener);
      listeners.push(listener);
    },
  };
}

/** The place that a score earns on the chart's board, where it is one of the first hundred. */
function boardRank({ chart, result }: WorldPlay) {
  const rank = Math.ceil((1_000_001 - result.score) / 150);
  return chart.boardPlayers > 0 && rank <= 100 ? rank : 0;
}

/** A play as the service tells it where nothing around it says which chart and player it is of. */
export const asPlay = (play: WorldPlay): Play => ({
  id: play.id,
  user_id: play.player.id,
  username: play.player.username,
  avatar: play.player.avatar,
  song_title: play.chart.song.title,
  artist: play.chart.song.artist,
  mode: play.chart.mode,
  level: play.chart.level,
  chart_id: play.chart.id,
  jacket_url: play.chart.song.jacket,
  ...play.result,
  over_top100_rank: boardRank(play),
  played_at_utc: serverTime(play.at),
  machine_name: play.machine,
  replay_embed_url: play.replayUrl ?? "",
  song_duration_s: play.chart.song.seconds,
  ...play.heart,
});

/** A play as the page of its chart tells it. */
export const asChartPlay = (play: WorldPlay): ChartPlayRecord => ({
  id: play.id,
  ...play.result,
  rating: ratingOf(play),
  date_played: serverTime(play.at),
  ...play.heart,
});

/** The replay of the best of these plays that has one. */
export function bestReplay(plays: readonly WorldPlay[]): ReplayLink | undefined {
  const [best] = plays
    .filter(({ replayUrl }) => replayUrl)
    .sort((a, b) => b.result.score - a.result.score);
  return best && { url: best.replayUrl, play_id: best.id };
}
