/*
 * Answers searches for charts, scores and players. The subject of the filter picks a function from
 * searchSubjects, which returns the rows and sometimes figures about the whole search. These
 * functions mostly share one path: chartsFor picks the charts, scoresOf or archived finds a
 * player's results on them, and asRow and asScore shape the rows. A missing player leads to empty
 * results and not to an error. Sorting is done on arrays made along the way, so the order of the
 * world's charts stays as it is.
 */
import type {
  ChartSearchFilter,
  ChartSearchMeta,
  ChartSearchRow,
  LevelMove,
} from "@/api/records/chartSearch";
import { gradeBands } from "@/features/profile/progress/grades/gradeBands";
import type { Account } from "../accounts.ts";
import { type ArchivedBest, archiveOf, convertArchived } from "../archive.ts";
import type { WorldPlay } from "../plays.ts";
import { ratedCharts, ratingOf, totalRating } from "../rating.ts";
import { isPass } from "../scoring.ts";
import { isPhoenix2, type Song, type StepChart, skills } from "../songs/songs.ts";
import type { World } from "../world.ts";
import { chartTalkOf, skillsOf } from "./talk.ts";

export const searchModes = ["Single", "Double", "CoOp"];

type Search = {
  world: World;
  filter: ChartSearchFilter;
  /** Whose scores count: the named player, or the one who asks. */
  player?: Account;
  /**
   * Only a comparison reads it; without one no chart is shared and there are no rows.
   */
  rival?: Account;
  /** Ids of players that the one who asks must not see. */
  hidden: readonly string[];
};

type Found = { rows: ChartSearchRow[]; meta?: ChartSearchMeta };

/**
 * What current plays and archived bests have in common, so that both can be rated and shown the
 * same way.
 */
type Scored = Pick<WorldPlay, "chart" | "result">;

const round2 = (value: number) => Math.round(value * 100) / 100;
const mean = (values: readonly number[]) =>
  values.reduce((sum, value) => sum + value, 0) / (values.length || 1);

/** Songs that change their tempo go by the highest. */
const tempoOf = ({ bpm }: Song) => Number(String(bpm ?? "").replace(/.*-/, "")) || 0;

/**
 * Null stands for no tier, so that the filter can test for it.
 */
const tierOf = ({ tier }: StepChart) => (tier === "Unrecorded" ? null : tier);

/**
 * An unknown or missing grade gives 0, which sets no minimum.
 */
const pointsFor = (grade: string | null | undefined) =>
  gradeBands.find(({ label }) => label === grade)?.min ?? 0;

export function levelMoves({ songs }: World): LevelMove[] {
  const moves = songs.charts
    .filter(({ song, mode, level, earlierLevel }) => {
      return searchModes.includes(mode) && !isPhoenix2(song) && level !== earlierLevel;
    })
    .map(({ mode, level, earlierLevel }) => ({ mode, from_level: earlierLevel, to_level: level }));
  // Many charts share a move, so each is keyed by its values, such as "Single 18 19", and kept
  // once. Objects in a set wouldn't do, as they are compared by identity.
  const known = new Map(moves.map((move) => [Object.values(move).join(" "), move]));
  return [...known.values()].sort(
    (a, b) =>
      searchModes.indexOf(a.mode) - searchModes.indexOf(b.mode) ||
      b.from_level - a.from_level ||
      b.to_level - a.to_level,
  );
}

/**
 * The charts that the filter describes. Conditions that its subject doesn't offer are left out, or a search could stay
 * empty for a reason that nobody can see.
 */
function chartsFor({ world, filter }: Search) {
  // Listed levels take precedence over the range from level_min to level_max, which is then
  // ignored.
  const { subject, mode, levels = [], level_min, level_max, release, bpm, duration } = filter;
  const talk = chartTalkOf(world);
  const slugs = filter.skills ?? [];
  // For other subjects this is an empty object, which switches off all three conditions on the
  // tier below.
  const { state, names = [] } = (/^(charts|my_scores)$/.test(subject) && filter.tier) || {};
  return world.songs.charts.filter((chart) => {
    const { song, level } = chart;
    // A range such as "120-180" counts as 180. An unreadable tempo is 0, which the upper limit has
    // to rule out explicitly, since 0 is below any maximum.
    const tempo = tempoOf(song);
    const tier = tierOf(chart);
    return (
      searchModes.includes(chart.mode) &&
      (!mode || chart.mode === mode) &&
      (levels.length
        ? levels.includes(level)
        : level >= (level_min ?? 0) && level <= (level_max ?? 99)) &&
      (release !== "phoenix2" || isPhoenix2(song)) &&
      (!slugs.length || skillsOf(talk, chart).some(({ slug }) => slugs.includes(String(slug)))) &&
      (!bpm?.min || tempo >= bpm.min) &&
      (!bpm?.max || (tempo > 0 && tempo <= bpm.max)) &&
      song.seconds >= (duration?.min ?? 0) &&
      (state !== "none" || !tier) &&
      (state !== "named" || !!tier) &&
      (state === "none" || !names.length || names.includes(tier ?? ""))
    );
  });
}

/** A player's passes among the charts, best first. */
function scoresOf({ world, filter }: Search, player: Account | undefined, charts: StepChart[]) {
  const { era = "phoenix2", subject, score } = filter;
  if (!player) return [];
  // The other subjects have no choice of era, so they use current scores even if the filter names
  // one.
  const hasEras = /^(my_scores|player_scores|compare|skill_ranking)$/.test(subject);
  const bests = world.plays.bests(player.id);
  const earlier = archiveOf(world, player.id)?.bests;
  // Among rebalanced charts the current score is only shown beside the earlier one, so a minimum
  // grade must not remove it.
  const least = subject === "rebalanced" ? 0 : pointsFor(score?.grade_min);
  return charts
    .flatMap((chart): Scored[] => {
      // "phoenix1" skips the current best and "phoenix2" the archived one; any other era lets both
      // compete.
      const now = hasEras && era === "phoenix1" ? undefined : bests.get(chart.id);
      const then = hasEras && era !== "phoenix2" ? earlier?.get(chart.id) : undefined;
      // Fails are dropped before the better score is chosen. On a tie the current one wins, as it
      // comes first and the sort is stable.
      const [best] = [now, then]
        .filter((each) => !!each && isPass(each.result))
        .sort((a, b) => Number(b?.result.score) - Number(a?.result.score));
      return best && best.result.score >= least ? [best] : [];
    })
    .sort((a, b) => b.result.score - a.result.score);
}

/**
 * An empty map if there is no player or no archive, so callers can look up charts without a check.
 */
const archived = ({ world }: Search, player: Account | undefined) =>
  (player && archiveOf(world, player.id)?.bests) ?? new Map<number, ArchivedBest>();

/**
 * Undefined stays undefined, and spreading it into a row adds nothing: the row then has no score
 * or grade.
 */
const asScore = (scored: Scored | undefined) =>
  scored && { score: scored.result.score, grade: scored.result.grade };

const chartName = ({ song, mode, level }: StepChart) => ({ song_title: song.title, mode, level });

function asRow({ world }: Search, chart: StepChart): ChartSearchRow {
  const { song } = chart;
  const tier = tierOf(chart);
  // Only votes for the tier that the chart has are counted below, not all votes on it.
  const votes = [...(chartTalkOf(world).votes.get(chart.id)?.values() ?? [])];
  return {
    ...chartName(chart),
    chart_uid: `chart-${chart.id}`,
    chart_id: chart.id,
    artist: song.artist,
    jacket_url: song.jacket,
    bpm: tempoOf(song),
    tier_name: tier ?? "",
    tier_votes: votes.filter((vote) => vote === tier).length,
    phoenix2_level: chart.level,
  };
}

function findCharts(search: Search): Found {
  const { have_score, score, sort } = search.filter;
  const charts = chartsFor(search);
  const scores = new Map(
    scoresOf(search, search.player, charts).map((each) => [each.chart.id, each]),
  );
  // The scores were already held against the minimum grade, so being among them is enough. Without
  // have_score, charts with and without a score both pass.
  const found = charts.filter(
    ({ id }) =>
      (!score?.grade_min || scores.has(id)) &&
      (typeof have_score !== "boolean" || scores.has(id) === have_score),
  );
  // The filter above made a new array, so sorting in place leaves the world's list alone. With no
  // known sort the order of that list remains.
  if (sort === "hardest") found.sort((a, b) => b.strain - a.strain);
  if (sort === "fastest") found.sort((a, b) => tempoOf(b.song) - tempoOf(a.song));
  return {
    rows: found.map((chart) => ({
      ...asRow(search, chart),
      ...asScore(scores.get(chart.id)),
    })),
  };
}

const findScores = (search: Search): Found => ({
  rows: scoresOf(search, search.player, chartsFor(search)).map((scored) => ({
    ...asRow(search, scored.chart),
    ...asScore(scored),
    plate: scored.result.plate,
  })),
});

/**
 * Compares two players on the charts that both have passed. The gap is seen from the rival's side:
 * positive means that the rival scored more.
 */
function findDuel(search: Search): Found {
  const { player, rival, filter } = search;
  const charts = chartsFor(search);
  const theirs = new Map(scoresOf(search, rival, charts).map((each) => [each.chart.id, each]));
  const both = scoresOf(search, player, charts).flatMap((own) => {
    const other = theirs.get(own.chart.id);
    return other ? [{ own, other, gap: other.result.score - own.result.score }] : [];
  });
  // The sign turns both the filter and the sort around. With "lower", 980,000 against the rival's
  // 950,000 is a gap of -30,000, which times -1 is above 0 and stays; the widest gap comes first.
  // Equal scores appear on neither side but count in compared_total.
  const side = filter.compare?.relation === "lower" ? -1 : 1;
  return {
    rows: both
      .filter(({ gap }) => gap * side > 0)
      .sort((a, b) => (b.gap - a.gap) * side)
      .map(({ own, other, gap }) => ({
        ...asRow(search, own.chart),
        ...asScore(own),
        rival_score: other.result.score,
        rival_grade: other.result.grade,
        gap,
      })),
    meta: { compared_total: both.length, subject_username: player?.username },
  };
}

/** What the next grade of each chart adds to the rating, the best bargain first. */
function findGains(search: Search): Found {
  const { world, player } = search;
  const ratings = [...world.plays.bests(player?.id ?? "").values()].map(ratingOf);
  // The lowest rating that still counts towards the total, or 0 while there are fewer ratings than
  // can count. It is taken from all bests and not just those the filter lets through.
  const lowest = ratings.sort((a, b) => b - a)[ratedCharts - 1] ?? 0;
  const gains = scoresOf(search, player, chartsFor(search)).flatMap((scored) => {
    const { chart, result } = scored;
    // Relies on the bands running from the highest down: the last one above the score is then the
    // next grade. With the top grade there is none, and the chart is left out.
    const next = gradeBands.findLast(({ min }) => min > result.score);
    if (!next) return [];
    const better = { chart, result: { ...result, score: next.min, grade: next.label } };
    // A rating below the lowest counted one adds nothing, so both sides are raised to it. With a
    // lowest of 300, going from 290 to 310 gains 10 and not 20, and going from 290 to 295 gains
    // nothing.
    const gain = Math.max(ratingOf(better), lowest) - Math.max(ratingOf(scored), lowest);
    return gain > 0 ? [{ scored, next, gain, needed: next.min - result.score }] : [];
  });
  // Sorted by gain per missing point: 10 for 5,000 points comes before 15 for 10,000. The division
  // is sound because the next threshold is strictly above the score.
  return {
    rows: gains
      .sort((a, b) => b.gain / b.needed - a.gain / a.needed)
      .map(({ scored, next, gain, needed }) => ({
        ...asRow(search, scored.chart),
        ...asScore(scored),
        pumbility_gain: round2(gain),
        score_needed: needed,
        next_grade: next.label,
        next_threshold: next.min,
      })),
  };
}

/**
 * A positive level_delta means that the chart was raised: from 18 to 19 is 1.
 */
const earlierFacts = ({ earlierLevel, level }: StepChart, scored: Scored | undefined) => ({
  phoenix1_level: earlierLevel,
  level_delta: level - earlierLevel,
  phoenix1_grade: scored?.result.grade ?? "",
  phoenix1_score: scored?.result.score,
});

function findMoved(search: Search): Found {
  const { rebalance, phoenix1 } = search.filter;
  const { direction = "any", from_level, to_level } = rebalance ?? {};
  // Unchanged levels are out before the direction is tested, so "not higher" can be read as
  // "down".
  const charts = chartsFor(search).filter(
    ({ song, level, earlierLevel }) =>
      !isPhoenix2(song) &&
      level !== earlierLevel &&
      (direction === "any" || level > earlierLevel === (direction === "up")) &&
      (!from_level || earlierLevel === from_level) &&
      (!to_level || level === to_level),
  );
  const earlier = archived(search, search.player);
  const now = new Map(scoresOf(search, search.player, charts).map((each) => [each.chart.id, each]));
  const least = pointsFor(phoenix1?.grade_min);
  // Charts without a score stay in the list. Only a minimum for the earlier grade removes them, as
  // a missing score becomes NaN and fails the comparison.
  return {
    rows: charts
      .filter(({ id }) => !least || Number(earlier.get(id)?.result.score) >= least)
      .map((chart) => ({
        ...asRow(search, chart),
        ...asScore(now.get(chart.id)),
        ...earlierFacts(chart, earlier.get(chart.id)),
      })),
  };
}

/**
 * Rates the archived passes one by one. It reads the archive directly, so the era of the filter
 * plays no part, and pumbility_gain is the full rating of the pass, not a difference as in
 * findGains.
 */
function findWorth(search: Search): Found {
  const earlier = archived(search, search.player);
  const least = pointsFor(search.filter.score?.grade_min);
  const worth = chartsFor(search).flatMap((chart) => {
    const scored = earlier.get(chart.id);
    if (!scored || !isPass(scored.result) || scored.result.score < least) return [];
    return [{ scored, rating: ratingOf(scored) }];
  });
  return {
    rows: worth
      .filter(({ rating }) => rating > 0)
      .sort((a, b) => b.rating - a.rating)
      .map(({ scored, rating }) => ({
        ...asRow(search, scored.chart),
        ...earlierFacts(scored.chart, scored),
        pumbility_gain: round2(rating),
      })),
  };
}

function rankPlayers(search: Search): Found {
  const { world, hidden } = search;
  const charts = chartsFor(search);
  // Hidden players are removed before places are given, so the ranks have no gaps that would
  // betray them.
  const ranked = world.accounts
    .filter(({ id }) => !hidden.includes(id))
    .map((player) => {
      // Sorted again, by rating, because the first one is shown as the player's best and the
      // highest score need not have the highest rating.
      const scores = scoresOf(search, player, charts).sort((a, b) => ratingOf(b) - ratingOf(a));
      return { player, scores, total: totalRating(scores.map(ratingOf)) };
    })
    .filter(({ total }) => total > 0)
    .sort((a, b) => b.total - a.total);
  return {
    rows: ranked.map(({ player, scores, total }, place) => {
      // The cast relies on the filter above: a total over 0 needs at least one score.
      const [best] = scores as [Scored];
      return {
        rank: place + 1,
        user_id: player.id,
        username: player.username,
        pumbility_total: total,
        charts: Math.min(scores.length, ratedCharts),
        ...chartName(best.chart),
        ...asScore(best),
      };
    }),
    meta: { qualifying_charts: charts.length },
  };
}

function rankSkills(search: Search): Found {
  const talk = chartTalkOf(search.world);
  const scores = scoresOf(search, search.player, chartsFor(search));
  const kindOf = ({ chart }: Scored) => `${chart.mode} ${chart.level}`;
  // The player's mean score for each mode and level. Measuring against it keeps a skill from
  // looking weak just because it is found on harder charts.
  const usual = new Map(
    [...Map.groupBy(scores, kindOf)].map(([kind, list]) => [
      kind,
      mean(list.map(({ result }) => result.score)),
    ]),
  );
  const ranked = skills.flatMap(({ slug, name }) => {
    const played = scores
      .filter(({ chart }) => skillsOf(talk, chart).some((skill) => skill.slug === slug))
      .sort((a, b) => b.chart.strain - a.chart.strain);
    // Sorted by strain, so the first is the hardest chart passed with this skill; a skill without
    // passes gets no row.
    const [hardest] = played;
    if (!hardest) return [];
    // If 960,000 and 940,000 are the only scores at a level, the usual is 950,000, and a skill
    // found only on the first chart gets 10,000. A score that is alone at its level adds a gap of
    // 0.
    const gaps = played.map((each) => each.result.score - Number(usual.get(kindOf(each))));
    return [{ slug, name, played, hardest, delta: Math.round(mean(gaps)) }];
  });
  return {
    rows: ranked
      .sort((a, b) => b.delta - a.delta)
      .map(({ slug, name, played, hardest, delta }, place) => ({
        rank: place + 1,
        skill_slug: String(slug),
        skill_name: String(name),
        skill_delta: delta,
        charts: played.length,
        ...chartName(hardest.chart),
        ...asScore(hardest),
      })),
  };
}

function convertTitles(search: Search): Found {
  const earlier = archived(search, search.player);
  // Charts without an archived score add nothing, as an empty array vanishes in flatMap.
  const scores = chartsFor(search).flatMap(({ id }) => earlier.get(id) ?? []);
  // The keys become the names in the rows and the values the mode to count; the overall ladder
  // passes none.
  const ladders = { Overall: undefined, Singles: "Single", Doubles: "Double" };
  return {
    rows: Object.entries(ladders).map(([ladder, mode]) => {
      const { pumbility, title, next, counted } = convertArchived(scores, mode);
      // A ladder without counted scores keeps its row and gets a note, so there are three rows in
      // any case.
      if (!counted.length)
        return { ladder, note: "No Phoenix 1 scores that count here", charts: 0 };
      return {
        ladder,
        title_name: title?.name,
        next_title: next?.name ?? "",
        next_threshold: next?.threshold,
        pumbility_total: pumbility,
        charts: counted.length,
      };
    }),
  };
}

/** What can be looked for, in the order it is offered. */
export const searchSubjects: Record<string, (search: Search) => Found> = {
  charts: findCharts,
  my_scores: findScores,
  player_scores: findScores,
  compare: findDuel,
  improve: findGains,
  rebalanced: findMoved,
  skill_ranking: rankPlayers,
  player_skills: rankSkills,
  hypothetical_titles: convertTitles,
  phoenix1_value: findWorth,
};
