/*
 * Recommends charts to a player, either to reach the next title or to raise the rating. goalPicks
 * first works out what the rating rests on, then collects candidates for the goal, each with a
 * reason. It groups them by reason, draws picks from the groups and only then adds the facts about
 * chart and player. Feedback on charts is kept separately and appears in the picks.
 */
import type {
  ChartFeedback,
  GoalPick,
  GoalRecommendationSet,
  GoalSummary,
} from "@/api/records/goalPicks";
import { getScoreRank } from "@/kit/grade/grades";
import { plural } from "@/lib/labels";
import type { Account } from "./accounts.ts";
import { chartTalkOf, skillsOf } from "./charts/talk.ts";
import { kept } from "./kept.ts";
import { ladderOf } from "./ladders.ts";
import { createRandom, takeTurns } from "./random.ts";
import { ratedCharts, ratingOf, totalRating } from "./rating.ts";
import { completeResult, isPass } from "./scoring.ts";
import { chartFacts, type StepChart } from "./songs/songs.ts";
import { strengths } from "./standings.ts";
import type { World } from "./world.ts";

const notes: readonly (readonly [rating: number | null, note: string])[] = [
  [2, "The bar drops in the last run, not before. Save some breath for it."],
  [4, "Twists from the first second. Learn it two levels lower."],
  [null, "Filmed this one: the left foot is late on every bracket."],
  [3, ""],
];

/** What players think of charts. The first one has looked back at everything that went wrong. */
export const feedbackOf = kept(({ players: [player], plays }) => {
  const all = new Map<string, ChartFeedback>();
  // One entry for each pair of player and chart, so `set` replaces earlier feedback.
  const keyOf = (account: Account, chart: StepChart) => `${account.id} ${chart.id}`;
  if (player) {
    // Only charts whose best result isn't a pass get a note, and the notes repeat after the
    // fourth.
    const lost = [...plays.bests(player.id).values()].filter(({ result }) => !isPass(result));
    for (const [index, { chart }] of lost.entries()) {
      const [passability_rating, note] = notes[index % notes.length] ?? [null, ""];
      all.set(keyOf(player, chart), { passability_rating, note });
    }
  }
  return {
    get: (account: Account, chart: StepChart) => all.get(keyOf(account, chart)),
    set: (account: Account, chart: StepChart, feedback: ChartFeedback) =>
      all.set(keyOf(account, chart), feedback),
  };
});

/** A pick before it is chosen: the chart, and what speaks for it. */
type Candidate = Partial<GoalPick> & { chart: StepChart; reason_type: string };

const highestFirst = (a: number, b: number) => b - a;
const inTenths = (value: number) => Math.round(value * 10) / 10;

/**
 * The rating that a chart would give with this score, whether or not the player has played it.
 */
const worth = (chart: StepChart, score: number) =>
  ratingOf({ chart, result: completeResult(chart, { score }) });

/** What a player's rating rests on. A chart adds to it once it is worth more than `lowest`. */
function standingOf({ plays }: World, { id }: Account) {
  const bests = plays.bests(id);
  const ratings = [...bests.values()].map(ratingOf).sort(highestFirst);
  // While there are fewer ratings than rated places, `lowest` is 0, so anything with a positive
  // rating adds to the total.
  return { bests, ratings, total: totalRating(ratings), lowest: ratings[ratedCharts - 1] ?? 0 };
}

type Standing = ReturnType<typeof standingOf>;

/** What counts as a good pass of a new chart. */
const goodScore = 970_000;

/** Charts around the player's limit that they haven't passed, if a good pass would count. */
function titleCandidates(world: World, player: Account, mode: string, standing: Standing) {
  const { bests, lowest } = standing;
  const passes = [...bests.values()].filter(({ result }) => isPass(result));
  // Passes at levels 21, 20, 20 and 19 make 19 the limit, the fourth highest, and charts from 17
  // to 20 are considered. With fewer than four passes, the lowest level counts.
  const levels = passes
    .filter(({ chart }) => chart.mode === mode)
    .map(({ chart }) => chart.level)
    .sort(highestFirst);
  // The very highest may have been luck.
  const limit = levels[3] ?? levels.at(-1);
  // Without a pass in this mode there is no limit to search around.
  if (limit === undefined) return [];
  // Holds the chart objects themselves, so the lookup below compares by identity.
  const passed = new Set(passes.map(({ chart }) => chart));
  const { specialties } = strengths(world, player);
  return world.songs.charts
    .filter((chart) => chart.mode === mode && !passed.has(chart))
    .filter(({ level }) => level >= limit - 2 && level <= limit + 1)
    .filter((chart) => worth(chart, goodScore) > lowest)
    .map((chart): Candidate => {
      // Passed charts are already filtered out, so a score found here belongs to a failed attempt.
      // It is undefined if there was none.
      const fail_score = bests.get(chart.id)?.result.score;
      const gain = inTenths(worth(chart, goodScore) - lowest);
      const reason = titleReason(world, player, chart, specialties, fail_score);
      const reasoning = `${reason.reasoning} An S on it adds ${gain} to your rating.`;
      return { chart, fail_score, ...reason, reasoning };
    });
}

function titleReason(
  world: World,
  player: Account,
  chart: StepChart,
  specialties: readonly string[],
  failScore = 0,
) {
  // The first reason that applies wins, from here down. A missing score becomes 0 and skips this
  // one.
  if (failScore) {
    return {
      reason_type: "high_fail",
      reason_label: "So close last time",
      reasoning: `You danced it to the end with ${failScore.toLocaleString("en")}, and only the life bar gave out.`,
    };
  }
  if (chart.tier?.endsWith("Easy")) {
    return {
      reason_type: "easy_tier",
      reason_label: "Soft for its level",
      reasoning: "Players find it easier than most charts of its level.",
    };
  }
  const skill = skillsOf(chartTalkOf(world), chart).find(({ name }) => specialties.includes(name));
  if (skill) {
    return {
      reason_type: "skill_fit",
      reason_label: `You shine at ${skill.name.toLowerCase()}`,
      reasoning: `${skill.name} are among your best skills, and this chart is full of them.`,
    };
  }
  // Looks for a pass by somebody the player follows. The reason type stays the same either way,
  // and only the words change.
  const friend = world.plays
    .on(chart.id)
    .find((play) => player.follows.has(play.player.id) && isPass(play.result))?.player;
  return {
    reason_type: "unpassed",
    reason_label: friend ? `${friend.username} has it` : "Uncharted ground",
    reasoning: friend
      ? `${friend.username} has passed it, and you haven’t. Yet.`
      : "Nobody you follow has passed it. Be the first.",
  };
}

/** The lowest score of the next grade. Each grade begins at a multiple of 5,000. */
export function nextGradeAt(score: number) {
  const { label } = getScoreRank(score);
  // Starts at or below the score and climbs until the label changes: 962,300 begins at 960,000,
  // then tries 965,000, and so on. Reaching 1,000,000 means that there is no next grade.
  let next = Math.floor(score / 5_000) * 5_000;
  while (next < 1_000_000 && getScoreRank(next).label === label) next += 5_000;
  return next < 1_000_000 ? next : undefined;
}

/** Nobody finds more points than that in one evening. */
const withinReach = 20_000;

/** Passed charts that add to the rating with their next grade. */
function ratingCandidates(mode: string, { bests, lowest }: Standing) {
  const steps = [...bests.values()].flatMap((best) => {
    const { chart, result } = best;
    const next = isPass(result) && nextGradeAt(result.score);
    // Skips failed charts and those already at the highest grade. An empty mode lets both modes
    // through.
    if (!next || (mode && chart.mode !== mode)) return [];
    const needed = next - result.score;
    // A chart that is already rated only gains on itself, any other replaces the lowest. With a
    // lowest of 300 and a next worth of 318, a chart at 310 gains 8 and one at 290 gains 18.
    const gain = inTenths(worth(chart, next) - Math.max(lowest, ratingOf(best)));
    // The gain is already rounded, so one below 0.05 counts as none.
    return gain > 0 && needed <= withinReach ? [{ chart, result, next, needed, gain }] : [];
  });
  // With 8 charts this is 2: `near` becomes the third smallest number of missing points and
  // `large` the third biggest gain. Charts that equal these limits are included, so at least one
  // is near and one is large.
  const quarter = Math.floor(steps.length / 4);
  const near =
    steps
      .map(({ needed }) => needed)
      .sort(highestFirst)
      .at(-1 - quarter) ?? 0;
  const large = steps.map(({ gain }) => gain).sort(highestFirst)[quarter] ?? 0;
  return steps.map(({ chart, result, next, needed, gain }): Candidate => {
    const next_grade = getScoreRank(next).label;
    // Treats 450,000 points as shared equally among the steps. On a chart with 900 steps each is
    // worth 500, so 4,200 missing points take 9 perfects, rounded up.
    const perfects = Math.ceil(needed / (450_000 / chart.steps));
    return {
      chart,
      ...ratingReason(needed <= near, gain >= large),
      reasoning: `${plural(perfects, "more perfect")}, and your ${result.grade} becomes ${next_grade}. That adds ${gain} to your rating.`,
      current_score: result.score,
      current_grade: result.grade,
      best_score: result.score,
      best_grade: result.grade,
      next_grade,
      score_needed: needed,
      pumbility_gain: gain,
    };
  });
}

/**
 * The types returned here and in titleReason must also be in `reasons` below, because goalPicks
 * drops candidates of an unlisted type.
 */
function ratingReason(isNear: boolean, isLarge: boolean) {
  if (isNear && isLarge) return { reason_type: "easiest_and_best_impact", reason_label: "Jackpot" };
  if (isNear) return { reason_type: "easiest", reason_label: "Almost there" };
  if (isLarge) return { reason_type: "best_impact", reason_label: "Big gain" };
  return { reason_type: "impact_ranked", reason_label: "Solid step up" };
}

/** The most tempting first. */
const reasons = [
  "high_fail",
  "easy_tier",
  "skill_fit",
  "unpassed",
  "easiest_and_best_impact",
  "best_impact",
  "easiest",
  "impact_ranked",
];

/**
 * `reasons` is the rest of the candidate here, not the list above. It is spread last, so its
 * fields win.
 */
function asPick(world: World, player: Account, { chart, ...reasons }: Candidate): GoalPick {
  const own = world.plays.on(chart.id).filter((play) => play.player === player);
  return {
    chart_id: chart.id,
    ...chartFacts(chart),
    artist: chart.song.artist,
    tier_name: chart.tier === "Unrecorded" ? "Unrated" : chart.tier,
    skills: skillsOf(chartTalkOf(world), chart).map(({ name }) => name),
    play_history: own.length
      ? { logged_plays: own.length, logged_passes: own.filter((p) => isPass(p.result)).length }
      : null,
    player_feedback: feedbackOf(world).get(player, chart),
    ...reasons,
  };
}

function titleSummary({ ratings, total }: Standing, picks: readonly Candidate[]): GoalSummary {
  const { current, next } = ladderOf(total);
  const worths = picks.map(({ chart }) => worth(chart, goodScore)).sort(highestFirst);
  // Finds how few of the picks are enough, taking the most valuable first: index 2 means three
  // charts. If all of them fall short, or there is no next title, the comparison never holds and
  // the label stays empty.
  const needed = worths.findIndex(
    (_, last) => totalRating([...ratings, ...worths.slice(0, last + 1)]) >= Number(next?.threshold),
  );
  return {
    current_title: { name: current?.name },
    next_title: { name: next?.name, required_points: next?.threshold },
    points_remaining: next?.remaining,
    estimate_label: needed < 0 ? "" : `An S on ${needed + 1} of these gets you there.`,
  };
}

const ratingSummary = ({ total, lowest }: Standing, size: number): GoalSummary => ({
  current_pumbility: total,
  frontier_size: size,
  selection_note: lowest
    ? `The last of your ${ratedCharts} rated charts is worth ${inTenths(lowest)}. Each of these can beat it.`
    : `Not all of your ${ratedCharts} places are taken yet, so every new pass counts too.`,
});

/**
 * An unknown mode isn't refused: title goals then use Double, rating goals both modes.
 */
const modes: Record<string, string> = { single: "Single", double: "Double" };

type Question = { goal?: string; mode?: string; seed?: string; limit?: string };

/** What to play next. The same question gets the same answer, until there are new plays. */
export function goalPicks(
  world: World,
  player: Account,
  { goal = "title", mode = "", seed = "", limit = "12" }: Question,
): GoalRecommendationSet {
  const standing = standingOf(world, player);
  // Without any best result there is nothing to compare with, so the player is asked for an
  // import.
  if (!standing.bests.size) return { status: "needs_import", recommendations: [] };
  const isTitle = goal === "title";
  const candidates = isTitle
    ? titleCandidates(world, player, modes[mode] ?? "Double", standing)
    : ratingCandidates(modes[mode] ?? "", standing);
  // For titles, being done means that no title is left. For the rating, it means that no chart
  // would add to it.
  const isDone = isTitle ? !ladderOf(standing.total).next : !candidates.length;
  // A total of 0 doesn't count as done, even without candidates.
  if (isDone && standing.total) return { status: "all_completed", recommendations: [] };
  const byReason = reasons.map((reason) =>
    candidates.filter(({ reason_type }) => reason_type === reason),
  );
  // The seed consists of the question alone, so repeating it gives the same order while the
  // candidates stay the same. A different `seed` asks for another selection.
  const picks = takeTurns(createRandom([goal, mode, seed].join()), byReason, Number(limit));
  return {
    status: "ok",
    summary: isTitle ? titleSummary(standing, picks) : ratingSummary(standing, candidates.length),
    recommendations: picks.map((pick) => asPick(world, player, pick)),
  };
}
