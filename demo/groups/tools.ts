/*
 * Backs two tools: one rates a player's archived scores by the current formula, the other explains
 * that formula with tables. The tables are computed from the same rating functions and constants
 * that the kit exports, so they follow a change there. Archived scores have to be imported before
 * they can be converted, and a set of running imports keeps a user from starting a second one
 * meanwhile.
 */
import type {
  HypotheticalChart,
  HypotheticalModeResult,
  HypotheticalTitlesReport,
  Phoenix1ImportResult,
  Phoenix1RefreshResult,
  PumbilityExplanation,
  ToolList,
} from "@/api/records/tools";
import { getScoreRank } from "@/kit/grade/grades";
import { getPlateName, PLATE_NAMES } from "@/kit/grade/plates";
import {
  gradeBases,
  lowestRatedLevel,
  plateBonus,
  pumbilityLevelWeight,
  truncate2,
} from "@/kit/grade/pumbility";
import { isAdmin } from "@/shell/access";
import { caller, type Endpoints, refuse } from "../call.ts";
import {
  archivedGrade,
  archiveOf,
  convertArchived,
  importArchive,
  type RatedBest,
  refreshArchive,
} from "../world/archive.ts";
import { kept } from "../world/kept.ts";
import { pass } from "../world/pace.ts";
import { ratedCharts } from "../world/rating.ts";

const tools: ToolList = {
  tools: [
    {
      id: "hypothetical-titles",
      name: "Hypothetical Titles",
      tagline: "What was your Phoenix 1 play worth?",
      description:
        "Your archived scores, rated by today’s formula, and the titles they would earn.",
    },
    {
      id: "pumbility-explained",
      name: "PUMBILITY Explained",
      tagline: "Where do the points come from?",
      description: "The formula with an example, and every table behind it.",
    },
  ],
};

type Converted = ReturnType<typeof convertArchived>;

/**
 * Either title can be absent. A missing name or next title is then undefined and drops out of the
 * JSON.
 */
const reached = ({ title, next }: Converted) => ({
  title: { name: title?.name },
  next: next && { name: next.name, remaining: next.remaining },
});

function asChart({ chart, result, rating }: RatedBest): HypotheticalChart {
  // The archived grade is sent only if it differs from today's grade for the same result.
  const earlier = archivedGrade(result);
  return {
    song_title: chart.song.title,
    mode: chart.mode,
    level: chart.earlierLevel,
    jacket_url: chart.song.jacket,
    grade: result.grade,
    score: result.score,
    plate: result.plate,
    archived_grade: earlier === result.grade ? undefined : earlier,
    rating,
  };
}

function resultOf(converted: Converted): HypotheticalModeResult | undefined {
  const { pumbility, rated, counted } = converted;
  // Without rated charts the whole mode is left out of the report, instead of showing a rating of
  // zero.
  if (!rated.length) return undefined;
  return {
    pumbility,
    ...reached(converted),
    counted_charts: counted.length,
    rated_charts: rated.length,
    top_charts: counted.map(asChart),
  };
}

/**
 * The + 1 includes level 28 itself: starting from 26, the length would be 3, for 26, 27 and 28.
 */
const levels = Array.from({ length: 28 - lowestRatedLevel + 1 }, (_, at) => lowestRatedLevel + at);
/**
 * The order of the keys matters: the grade buckets take their upper limit from the grade before,
 * so gradeBases has to run from the best grade to the worst.
 */
const grades = Object.keys(gradeBases);
const plates = Object.keys(PLATE_NAMES);

/** The lowest score of each grade. All begin at a multiple of 5,000. */
const gradeStarts = new Map(
  Array.from({ length: 201 }, (_, step) => 1_000_000 - step * 5_000).map((score) => [
    getScoreRank(score).label,
    score,
  ]),
);

/** Only an Ultimate Game on Singles leaves a third decimal. */
function workedExample(): PumbilityExplanation["worked_example"] {
  const [grade, plate] = ["A+", "UG"];
  const grade_points = gradeBases[grade] as number;
  const plate_bonus = plateBonus(plate, "Single");
  const subtotal = grade_points + plate_bonus;
  // The weight is looked up for the Single 20, while the level in the answer is that of the Double
  // 21 in the label.
  const weight = pumbilityLevelWeight(20, "Single");
  // Rounding to four decimals removes floating-point noise before the cut to two. Otherwise a
  // product like 12.3399999999 would end as 12.33 instead of 12.34.
  const raw = Math.round(subtotal * weight * 10_000) / 10_000;
  return {
    label: "A Single 20, which weighs as much as a Double 21",
    grade,
    grade_points,
    plate,
    plate_bonus,
    subtotal,
    level: 21,
    weight,
    raw,
    result: truncate2(raw),
  };
}

/**
 * Grades without points are missing from the table of grade points but stay in the buckets, marked
 * as not scoring. The start of each grade comes from a map filled from 1,000,000 downwards, where
 * later scores overwrite earlier ones, so the lowest score of a grade remains.
 */
const explanation = (): PumbilityExplanation => ({
  worked_example: workedExample(),
  notes: [
    `Only your best ${ratedCharts} charts count. A new score helps once it beats the lowest of them.`,
    "A broken stage earns nothing, whatever its score.",
    `Charts below level ${lowestRatedLevel}, Co-Op charts and player-made steps don’t count.`,
    "The points are cut off after two decimals for each chart, before they are added up.",
  ],
  grade_points: grades
    .filter((grade) => gradeBases[grade])
    .map((grade) => ({ grade, points: gradeBases[grade] })),
  plate_bonuses: plates.map((plate) => ({
    plate,
    name: getPlateName(plate),
    single: plateBonus(plate, "Single"),
    double: plateBonus(plate, "Double"),
  })),
  level_weights: levels.map((level) => ({
    level,
    single: pumbilityLevelWeight(level, "Single"),
    double: pumbilityLevelWeight(level, "Double"),
  })),
  min_level: lowestRatedLevel,
  grade_buckets: grades.map((grade, place) => ({
    grade,
    min_score: gradeStarts.get(grade),
    max_score: gradeStarts.get(grades[place - 1] ?? ""),
    scores: !!gradeBases[grade],
    points: gradeBases[grade],
  })),
});

/** The players whose history is being fetched. */
const importsOf = kept(() => new Set<string>());

export const endpoints: Endpoints = (app, world) => {
  app.get("/api/tools", (c) => {
    // Called only for its check; the list is the same for everyone.
    caller(c);
    return c.json(tools);
  });

  app.get("/api/tools/pumbility-explained", (c) => c.json(explanation()));

  app.get("/api/tools/hypothetical-titles", (c) => {
    const user = caller(c);
    // Without a user_id, the report is about the caller.
    const player =
      world().account(c.req.query("user_id") ?? user.id) ?? refuse(404, "No such player");
    const archive = archiveOf(world(), player.id);
    if (!archive) {
      const canImport = !isAdmin(player);
      return c.json({
        has_scores: false,
        can_import: canImport,
        import_hint: canImport
          ? "We have no Phoenix 1 scores of yours yet. Import them once, and they stay here."
          : undefined,
      } satisfies HypotheticalTitlesReport);
    }
    // The values are fetched anew on each call, because an iterator can be walked only once and
    // the report converts the archive three times.
    const convert = (mode?: string) => convertArchived(archive.bests.values(), mode);
    const total = convert();
    return c.json({
      has_scores: true,
      total_pumbility: total.pumbility,
      total: reached(total),
      source_score_count: archive.bests.size,
      single: resultOf(convert("Single")),
      double: resultOf(convert("Double")),
    } satisfies HypotheticalTitlesReport);
  });

  app.post("/api/tools/hypothetical-titles/refresh", async (c) => {
    const user = caller(c);
    // Held across the pause, so that the refresh works on the world the request began with.
    const current = world();
    await pass(1_500);
    return c.json(refreshArchive(current, user) satisfies Phoenix1RefreshResult);
  });

  app.post("/api/tools/hypothetical-titles/import", async (c) => {
    const user = caller(c);
    const current = world();
    const running = importsOf(current);
    // No await stands between these checks and the add, so two requests at once can't both get
    // through: the second finds the user in the set and gets a 409.
    if (running.has(user.id)) return refuse(409, "Your scores are already being imported");
    if (archiveOf(current, user.id)) return refuse(409, "Your scores have been imported");
    running.add(user.id);
    await pass(30_000);
    // The removal and the import run without a pause between them, so no other request can slip in
    // after the user has left the set.
    running.delete(user.id);
    return c.json({ scraped: importArchive(current, user) } satisfies Phoenix1ImportResult);
  });
};
