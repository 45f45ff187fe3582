/*
 * Builds a player's practice board for one tournament. The event's song list gives the rounds,
 * groups and charts, and `asChart` joins each chart with the player's marks and plays. `countsOf`
 * then counts the finished charts, once per round and once for the whole tournament. The result is
 * put together anew on each call, and charts without a `StepChart` stay on the board with no
 * attempts.
 */
import type { B1gOneBoard, B1gOneChart, B1gOneCounts } from "@/api/records/practice";
import type { Account } from "./accounts.ts";
import type { WorldPlay } from "./plays.ts";
import { type ListedChart, practiceEventOf } from "./practiceEvent.ts";
import { practiceMarksOf } from "./practiceMarks.ts";
import { isPass } from "./scoring.ts";
import { playsLike } from "./songs/songs.ts";
import { serverTime } from "./time.ts";
import type { World } from "./world.ts";

const asResult = ({ result }: WorldPlay) => ({
  score: result.score,
  grade: result.grade,
  is_pass: isPass(result),
});

function asChart(world: World, player: Account, listed: ListedChart): B1gOneChart {
  const { key, title, mode, listedLevel, newIn, chart } = listed;
  const { target, hj, photos } = practiceMarksOf(world).of(player, key);
  // Plays are matched by account object, so `player` has to be the world's own account and not a
  // copy with the same id. `bests` goes by the id.
  const own = chart ? world.plays.on(chart.id).filter((play) => play.player === player) : [];
  const best = chart && world.plays.bests(player.id).get(chart.id);
  return {
    chart_key: key,
    chart_id: chart?.id,
    unmatched: !chart,
    title,
    artist: chart?.song.artist,
    mode,
    level: chart?.level ?? listedLevel,
    listed_level: listedLevel,
    level_differs: !!chart && chart.level !== listedLevel,
    plays_like: chart && playsLike(chart),
    bpm: chart?.song.bpm,
    jacket_url: chart?.song.jacket,
    new_in: newIn,
    attempts: own.length,
    best: best && { ...asResult(best), date_played: serverTime(best.at) },
    history: own.map((play) => ({ played_at: serverTime(play.at), ...asResult(play) })),
    target_score: target,
    target_met: target > 0 && (best?.result.score ?? 0) >= target,
    hj: hj ? 1 : 0,
    photos,
  };
}

/**
 * The tests return numbers, flags or undefined, and `filter` goes by truthiness: 0 attempts, a
 * target of 0 or a missing best leave a chart out of that count.
 */
function countsOf(charts: readonly B1gOneChart[]): B1gOneCounts {
  const count = (test: (chart: B1gOneChart) => unknown) => charts.filter(test).length;
  return {
    charts: charts.length,
    played: count(({ attempts }) => attempts),
    passed: count(({ best }) => best?.is_pass),
    targets_set: count(({ target_score }) => target_score),
    targets_met: count(({ target_met }) => target_met),
    hj: count(({ hj }) => hj),
  };
}

/** A player's board of one tournament; an unknown key gives the first. */
export function practiceBoard(world: World, player: Account, tournamentKey?: string): B1gOneBoard {
  const { event, tournaments } = practiceEventOf(world);
  const tournament = tournaments.find(({ key }) => key === tournamentKey) ?? tournaments[0];
  const rounds = tournament.rounds.map(({ name, field, format, groups }) => {
    const shown = groups.map(({ label, charts }) => {
      const own = charts.map((chart) => asChart(world, player, chart));
      // A group takes its mode and level from its first chart, so its charts should share them. An
      // empty group gets "" and 0.
      return { mode: own[0]?.mode ?? "", level: own[0]?.level ?? 0, label, charts: own };
    });
    const { charts, played } = countsOf(shown.flatMap((group) => group.charts));
    return { key: name, name, field, format, summary: { charts, played }, groups: shown };
  });
  // A chart can be listed in several rounds. The rounds count it each time, the map by `chart_key`
  // only once.
  const all = rounds.flatMap(({ groups }) => groups.flatMap(({ charts }) => charts));
  return {
    event,
    tournaments: tournaments.map(({ key, name }) => ({ key, name })),
    tournament: { key: tournament.key },
    distinct_summary: countsOf([...new Map(all.map((chart) => [chart.chart_key, chart])).values()]),
    rounds,
  };
}
