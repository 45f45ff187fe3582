/*
 * Turns a player's plays of one UTC day into two views: a short card for a paged list of days, and
 * the full page of a single day. Both go through readDay, which pairs plays with what they did for
 * the rating and reckons totals, effort and awards, so card and page can't disagree on them. The
 * digest then trims lists and picks highlights, whereas the page adds ratings, ladder places and
 * details of the plays.
 */
import type { PumbilityMetric } from "@/api/records/boards";
import type { DayDigest, DayPlay, DigestPlay, LadderEntry, PlayerDay } from "@/api/records/explore";
import { readNumber, sum } from "@/lib/numbers";
import { utcDayKey } from "@/lib/time/days";
import { readTime } from "@/lib/time/instants";
import { type Account, hiddenFrom } from "./accounts.ts";
import { achievementsOf } from "./achievements.ts";
import { boardPlace } from "./boards/place.ts";
import { boardSize, boardsOf, countedPlays, summarize } from "./boards/players.ts";
import { deedsOf } from "./exploreDeeds.ts";
import { healthOf } from "./health.ts";
import { piugameOf } from "./piugame.ts";
import { findBests, type WorldPlay } from "./plays.ts";
import { isPass } from "./scoring.ts";
import { type Session, sessionSummary } from "./sessions.ts";
import { chartFacts } from "./songs/songs.ts";
import { serverTime } from "./time.ts";
import { playDays } from "./training/playDays.ts";
import { visitsOf } from "./venue/visits.ts";
import type { World } from "./world.ts";

/** The names of what the player has earned by the plays of that day. */
function awardsOf(world: World, player: Account, day: string) {
  const own = world.plays.of(player.id);
  // Runs the achievements on a cut of the plays. The of given here ignores which player is asked
  // for, as the cut holds this player's plays only.
  const earnedBy = (until: readonly WorldPlay[]) =>
    achievementsOf(world, player, { plays: { of: () => until, bests: () => findBests(until) } });
  // Awards are found by difference: those earned before the day against those earned up to its
  // end. Comparing day keys as text relies on their sorting by date.
  const before = earnedBy(own.filter(({ at }) => utcDayKey(at) < day));
  const known = new Set(before.map(({ tier_id }) => tier_id));
  return earnedBy(own.filter(({ at }) => utcDayKey(at) <= day))
    .filter(({ tier_id }) => !known.has(tier_id))
    .map(({ name }) => ({ name: String(name) }));
}

const round = (points: number) => Math.round(points * 100) / 100;

/** All that a card and the page of a day tell, reckoned once for both. */
function readDay(world: World, player: Account, day: string, plays: Session) {
  // Deeds are reckoned over the player's whole history, so a gain is measured against what came
  // before the play, on earlier days too. A play that failed or didn't beat the earlier best has
  // none.
  const deeds = deedsOf(world.plays, player);
  const told = plays.map((play) => ({ play, deed: deeds.get(play) }));
  const done = told.flatMap(({ play, deed }) => (deed ? [{ play, ...deed }] : []));
  const clears = done.filter(({ before }) => !before);
  const upscores = done.flatMap(({ before, ...rest }) => (before ? [{ ...rest, before }] : []));
  const gainOf = (list: readonly { gain: number }[]) => round(sum(list.map(({ gain }) => gain)));
  const levels = plays.flatMap(({ chart }) => (chart.mode === "CoOp" ? [] : chart.level));
  const { hr, totalSteps } = sessionSummary(plays);
  const workouts = healthOf(world)(player).sessions.filter(
    ({ started_at_utc }) => utcDayKey(readTime(started_at_utc)) === day,
  );
  // A day of co-op alone leaves levels empty; the guards then give 0 where Math.min would give
  // Infinity and the average NaN. Levels 18, 20 and 21 give 18, 21 and 19.67. A clear that takes a
  // free rated place has a gain of 0, so it shows in filling_clears rather than in the gains.
  return {
    told,
    clears,
    upscores,
    checked_in: visitsOf(world)
      .of(player)
      .some(({ at }) => utcDayKey(at) === day),
    awards: awardsOf(world, player, day),
    totals: {
      plays: plays.length,
      songs: new Set(plays.map(({ chart }) => chart.song)).size,
      steps: readNumber(totalSteps),
      level_low: levels.length ? Math.min(...levels) : 0,
      level_high: Math.max(0, ...levels),
      level_avg: round(sum(levels) / (levels.length || 1)),
      pumbility_gain: gainOf(done),
      new_clears: clears.length,
      clear_gain: gainOf(clears),
      upscore_gain: gainOf(upscores),
      filling_clears: clears.filter(({ isRated }) => isRated).length,
    },
    effort: {
      duration_s: sum(plays.map(({ chart }) => chart.song.seconds)),
      calories: sum(workouts.map(({ calories }) => readNumber(calories))) || null,
      hr_avg: hr?.hr_avg ?? null,
      // One song alone tells no peak.
      hr_peak: readNumber(hr?.play_count) > 1 ? (hr?.hr_peak ?? null) : null,
    },
  };
}

/** How many clears and upscores a card lists. */
const listed = 3;

function digest(world: World, viewer: Account, { player, day, plays }: Played): DayDigest {
  const { told, clears, upscores, awards, totals, effort, checked_in } = readDay(
    world,
    player,
    day,
    plays,
  );
  const passes = told.filter(({ play }) => isPass(play.result));
  type Told = (typeof told)[number];
  // The list is copied because sort works in place. Ties go to the play that comes first in it,
  // and a best worth 0 counts as none: passes on co-op charts alone give no level highlight.
  const pick = (list: readonly Told[], worth: (told: Told) => number): DigestPlay | null => {
    const [best] = [...list].sort((a, b) => worth(b) - worth(a));
    if (!best || !worth(best)) return null;
    const { score, grade } = best.play.result;
    return { ...chartFacts(best.play.chart), score, grade, pumbility_gain: best.deed?.gain ?? 0 };
  };
  const score = ({ play }: Told) => play.result.score;
  // Highlights need a pass, but best_play may be a failed one. The counts cover the whole day
  // while new_clears and upscores stop at three.
  return {
    user_id: player.id,
    day,
    username: player.username,
    avatar: player.avatar,
    skill_title: player.skill_title,
    is_viewer: player === viewer,
    highlights: passes.length
      ? {
          score: pick(passes, score),
          level: pick(passes, ({ play: { chart } }) => (chart.mode === "CoOp" ? 0 : chart.level)),
          pumbility: pick(passes, ({ deed }) => deed?.gain ?? 0),
        }
      : null,
    best_play: pick(told, score),
    plays: totals.plays,
    steps: totals.steps,
    pumbility_gain: totals.pumbility_gain,
    new_clear_count: clears.length,
    new_clears: clears.slice(0, listed).map(({ play }) => chartFacts(play.chart)),
    upscore_count: upscores.length,
    upscores: upscores.slice(0, listed).map(({ play, before }) => ({
      ...chartFacts(play.chart),
      score: play.result.score,
      previous_score: before.result.score,
    })),
    checked_in,
    level_low: totals.level_low,
    level_high: totals.level_high,
    level_avg: totals.level_avg,
    calories: effort.calories,
    hr_avg: effort.hr_avg,
    hr_peak: effort.hr_peak,
    award_count: awards.length,
    awards,
    filling_clears: totals.filling_clears,
    machine: plays.at(-1)?.machine,
  };
}

type Played = { player: Account; day: string; plays: Session };

/** Everybody's days, the latest first. */
const allDays = (world: World): Played[] =>
  world.accounts
    .flatMap((player) =>
      [...playDays(world, player, "UTC")].map(([day, plays]) => ({ player, day, plays })),
    )
    .sort((a, b) => (b.plays.at(-1)?.at ?? 0) - (a.plays.at(-1)?.at ?? 0));

export function digestsOf(world: World, viewer: Account, offset: number, limit: number) {
  const hidden = hiddenFrom(viewer, world.accounts);
  // Hidden players go before the page is cut, so their days take no places in it and don't count
  // for has_more: 25 visible days with offset 10 and limit 10 leave more, with offset 20 they
  // don't.
  const days = allDays(world).filter(({ player }) => !hidden.includes(player.id));
  return {
    cards: days.slice(offset, offset + limit).map((played) => digest(world, viewer, played)),
    has_more: days.length > offset + limit,
  };
}

function ladderEntry(world: World, account: Account, metric: PumbilityMetric): LadderEntry {
  const boards = boardsOf(world);
  const board = boards.board(metric);
  const player = boards.player(account.username, account.id);
  const standing = player && boards.standing(player, metric);
  // 0 stands for no place on the board, either because no standing is found or because it lies
  // below the last place. The rise and the rating are then 0 as well.
  const rank = standing && standing.place <= boardSize ? standing.place : 0;
  // A board with fewer than boardSize places has no rating to beat at its end, hence a cutoff of
  // 0.
  return {
    rank,
    delta: player && rank ? boards.rise(player, metric) : 0,
    pumbility: rank ? standing?.rating : 0,
    cutoff: board[boardSize - 1]?.rating ?? 0,
    total: Math.min(boardSize, board.length),
    synced_at: serverTime(boards.readAt),
  };
}

/** Undefined for a day without plays. */
export function playerDayOf(world: World, player: Account, day: string): PlayerDay | undefined {
  const plays = playDays(world, player, "UTC").get(day);
  if (!plays) return undefined;
  const { told, clears, upscores, ...rest } = readDay(world, player, day, plays);
  // Taken from the player's plays as they stand now, not as they stood on that day.
  const rating = (metric: PumbilityMetric) =>
    summarize(countedPlays(world.plays.of(player.id), metric)).rating;
  const linked = !!piugameOf(world).loginOf(player);
  // Null means that no login is linked, whereas a linked player off the board gets an entry with
  // rank 0.
  const ladder = (metric: PumbilityMetric) => (linked ? ladderEntry(world, player, metric) : null);
  const scoreOf = ({ play, gain }: { play: WorldPlay; gain?: number }) => ({
    ...chartFacts(play.chart),
    score: play.result.score,
    grade: play.result.grade,
    global_rank: boardPlace(play),
    pumbility_gain: gain ?? 0,
  });
  return {
    username: player.username,
    avatar: player.avatar,
    day,
    ...rest,
    rating: {
      pumbility: rating("overall"),
      pumbility_single: rating("singles"),
      pumbility_double: rating("doubles"),
      ladders: {
        linked,
        combined: ladder("overall"),
        singles: ladder("singles"),
        doubles: ladder("doubles"),
      },
    },
    new_clears: clears.map((clear) => ({ ...scoreOf(clear), filled_slot: clear.isRated })),
    upscores: upscores.map((upscore) => ({
      ...scoreOf(upscore),
      previous_score: upscore.before.result.score,
    })),
    plays: told.map(({ play, deed }): DayPlay => {
      const { perfect, great, good, bad, miss, max_combo, plate } = play.result;
      // filled_slot needs all three checks: a play may have no deed, and an upscore can be rated
      // too without being a new clear. A heart rate of 0 is told as null.
      return {
        ...scoreOf({ play, gain: deed?.gain }),
        id: play.id,
        plate,
        judgements: { perfect, great, good, bad, miss },
        max_combo,
        played_at_utc: serverTime(play.at),
        hr_avg: readNumber(play.heart?.hr_avg) || null,
        has_replay: !!play.replayUrl,
        filled_slot: !!deed && !deed.before && deed.isRated,
      };
    }),
  };
}
