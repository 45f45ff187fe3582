/*
 * Answers chart searches, whether they come as a ready filter or as a question in plain words. A
 * question is first read into a filter, and then both take the same path through answer, which
 * picks the finder for the subject, settles which players it is about and cuts out one page.
 * Translated questions may also get a sentence built from the first rows. The options route
 * describes what can be asked.
 */
import type {
  ChartSearchAnswer,
  ChartSearchFilter,
  ChartSearchGroundedAnswer,
  ChartSearchOptions,
  ChartSearchRow,
} from "@/api/records/chartSearch";
import { type Call, caller, type Endpoints, refuse } from "../call.ts";
import { hiddenFrom } from "../world/accounts.ts";
import { levelMoves, searchModes, searchSubjects } from "../world/charts/search.ts";
import { exampleQuestions, readQuestion, translationOf } from "../world/charts/searchQuestions.ts";
import { votableTiers } from "../world/charts/talk.ts";
import { pass } from "../world/pace.ts";
import { hash } from "../world/random.ts";
import { skills } from "../world/songs/songs.ts";
import { pumbilityOf } from "../world/users.ts";

/**
 * These two lists decide whose data a finder gets: the first takes the signed-in caller, the
 * second a named player. The first also marks the subjects that need signing in. A subject in
 * neither works without an account.
 */
const aboutCaller = ["my_scores", "improve", "phoenix1_value", "compare"];
const aboutPlayer = ["player_scores", "player_skills", "hypothetical_titles"];

const families = {
  foot_speed: ["runs", "long-runs", "drills", "jacks", "foot-switch"],
  tech: ["twists", "crossovers", "brackets", "bracket_runs", "side_switch", "rhythm"],
  stamina: ["stamina", "long-runs", "staircases"],
};

const chartIn = ({ song_title, mode, level }: ChartSearchRow) =>
  `${song_title} (${mode?.charAt(0)}${level})`;

/** In words what the first rows tell. */
function wordsOn(
  { subject }: ChartSearchFilter,
  rows: readonly ChartSearchRow[],
): ChartSearchGroundedAnswer | undefined {
  const [first, second] = rows;
  // Both texts need two rows, even the one that only mentions the first, so a single result stays
  // without a sentence.
  if (!first || !second) return undefined;
  if (subject === "improve") {
    return {
      text:
        `Start with ${chartIn(first)}: ${first.score_needed} more points make it ${first.next_grade}, ` +
        `worth ${first.pumbility_gain} PUMBILITY. ${chartIn(second)} is almost as close.`,
      eras: ["phoenix2"],
      grounded_in: 2,
    };
  }
  if (subject !== "phoenix1_value") return undefined;
  return {
    text: `${chartIn(first)} was your most valuable result. Passed again at ${first.phoenix1_grade}, it is worth ${first.pumbility_gain} PUMBILITY today.`,
    eras: ["phoenix1", "phoenix2"],
    grounded_in: 1,
  };
}

/** Answers questions about charts, scores and players. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/chart-search/options", (c) => {
    const { songs, players } = world();
    const viewer = c.get("user");
    const hidden = hiddenFrom(viewer, world().accounts);
    // The strongest visible player other than the viewer lends a name to the example questions.
    // filter makes a new array, so sorting it leaves the world's own list in order.
    const [strongest] = players
      .filter((player) => player !== viewer && !hidden.includes(player.id))
      .sort((a, b) => pumbilityOf(world(), b) - pumbilityOf(world(), a));
    // The Set drops repeated levels. The comparison is needed because a plain sort goes by text
    // and would put 10 before 9.
    const levelsOf = (mode: string) =>
      [
        ...new Set(songs.charts.filter((each) => each.mode === mode).map(({ level }) => level)),
      ].sort((a, b) => a - b);
    return c.json({
      subjects: Object.keys(searchSubjects).map((key) => ({
        key,
        requires_auth: aboutCaller.includes(key),
      })),
      modes: searchModes,
      levels_by_mode: Object.fromEntries(searchModes.map((mode) => [mode, levelsOf(mode)])),
      skill_families: families,
      skills: skills.map(({ slug, name }) => ({ slug: String(slug), name: String(name) })),
      chart_identity: { transitions: levelMoves(world()) },
      tier_names: votableTiers,
      examples: exampleQuestions(strongest?.username ?? ""),
      llm_translation: { configured: true },
    } satisfies ChartSearchOptions);
  });

  function answer(c: Call, filter: ChartSearchFilter): ChartSearchAnswer {
    const { subject, compare, player, offset = 0 } = filter;
    const find = searchSubjects[subject] ?? refuse(400, `Nothing is known about “${subject}”`);
    const viewer = c.get("user");
    const hidden = hiddenFrom(viewer, world().accounts);
    // A blank name stands for the caller. A hidden player gets the same 404 as an unknown one, so
    // a search doesn't reveal that they exist.
    const named = (name = "") => {
      const found = name.trim() ? world().byName(name) : caller(c);
      return found && !hidden.includes(found.id)
        ? found
        : refuse(404, `There is no player called “${name.trim()}”.`);
    };
    const isDuel = subject === "compare";
    // This has to come before named, which would take a blank rival for the caller and compare
    // them with themselves.
    if (isDuel && !compare?.username?.trim()) return refuse(400, "Name a player to compare with.");
    const { rows, meta } = find({
      world: world(),
      filter,
      hidden,
      player: isDuel
        ? named(compare?.subject_username)
        : aboutPlayer.includes(subject)
          ? named(player?.username)
          : aboutCaller.includes(subject)
            ? caller(c)
            : viewer,
      rival: isDuel ? named(compare?.username) : undefined,
    });
    // A page holds at most 50 rows, also when the limit is missing or 0. Offset 40 with limit 20
    // ends at 60, so of 70 rows there are more to come, and of 55 there are not.
    const end = offset + Math.min(filter.limit || 50, 50);
    // The finder's own meta is spread last, so it can replace the total and has_more worked out
    // here.
    return {
      rows: rows.slice(offset, end),
      filter: { ...filter, offset },
      meta: {
        // Too much work for an estimate of everything that could be improved.
        total: subject === "improve" ? null : rows.length,
        has_more: end < rows.length,
        ...meta,
      },
    };
  }

  app.post("/api/chart-search/query", async (c) => {
    const { filter } = await c.req.json<{ filter: ChartSearchFilter }>();
    await pass(300);
    return c.json(answer(c, filter));
  });

  app.post("/api/chart-search/translate", async (c) => {
    const { question = "" } = await c.req.json<{ question?: string }>();
    if (!question.trim()) return refuse(400, "Ask something first");
    await pass(1_000 + (hash(question) % 2_000));
    // The names let a question mention other players. The asker's own is left out. Hidden players
    // are still in the list, but answer turns them down.
    const names = world()
      .accounts.filter(({ id }) => id !== c.get("user")?.id)
      .map(({ username }) => username);
    const found = answer(c, readQuestion(question, names));
    return c.json({
      ...found,
      translation: translationOf(question.trim(), world()),
      answer: wordsOn(found.filter, found.rows ?? []),
    } satisfies ChartSearchAnswer);
  });
};
