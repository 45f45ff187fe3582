/*
 * Turns a typed chart question into a search filter by looking for known words, and tells how the
 * question was translated. readQuestion lower-cases the text, looks for a player's name, and
 * merges partial filters for subject, levels and tempo with a few tests on single words.
 * translationOf never touches that filter: it only reports a source, and counts questions on the
 * object that readByModel returns for the world. Both take the raw question, so neither has to run
 * before the other.
 */
import type { ChartSearchFilter, ChartSearchTranslation } from "@/api/records/chartSearch";
import { kept } from "../kept.ts";
import { skills, tiers } from "../songs/songs.ts";

/** The language model fails to answer this one. */
const unlucky = "My SS scores on level 20 singles";
/** Asks for something that no filter knows. */
const impossible = "Doubles from 19 to 21 with a blue jacket";

/**
 * The last two lead to the special answers of translationOf: one is compared as a whole string,
 * the other is recognised by the word "jacket".
 */
export const exampleQuestions = (rival: string) => [
  "d23s with no recorded tier",
  `Where does ${rival} beat me on singles?`,
  "What should I play next to gain PUMBILITY?",
  "Who is best at brackets over 180 bpm?",
  "Which doubles got harder since Phoenix 1?",
  unlucky,
  impossible,
];

const dailyQuestions = 50;

/** How many questions the language model has read. */
const readByModel = kept(() => ({ count: 0 }));

/**
 * The failing question is answered before the count is touched, so it uses up nothing. The first
 * counted question leaves 49 of 50, the fiftieth leaves 0, and from the next one on the source is
 * "heuristic" without a quota.
 */
export function translationOf(
  question: string,
  world: Parameters<typeof readByModel>[0],
): ChartSearchTranslation {
  if (question === unlucky) return { source: "heuristic-after-model-error" };
  const used = readByModel(world);
  if (used.count >= dailyQuestions) return { source: "heuristic" };
  used.count += 1;
  const left = dailyQuestions - used.count;
  return {
    source: "model",
    quota: { note: `${left} of ${dailyQuestions} questions left today.` },
    unsupported: /jacket/i.test(question)
      ? "Charts can’t be searched by the colour of their jacket."
      : undefined,
  };
}

/**
 * The first match wins, so the order matters: "how do i improve my titles" fits three rows and
 * becomes "hypothetical_titles". The patterns have no i flag and expect lower-case text.
 */
const subjects: readonly (readonly [words: RegExp, subject: string])[] = [
  [/\bbest at\b|\bwho is\b/, "skill_ranking"],
  [/\b(harder|easier|rebalanced|level changes?)\b/, "rebalanced"],
  [/\btitles?\b/, "hypothetical_titles"],
  [/\b(re-?earn|worth)\b/, "phoenix1_value"],
  [/\b(improve|next grade|should i|gain)\b/, "improve"],
  [/\b(good at|weak|skills of|struggles?)\b/, "player_skills"],
  [/\bmy\b|\bhave i\b|\bdid i\b/, "my_scores"],
];

/** A player's name in the question decides more than any other word. */
function readSubject(text: string, name: string | undefined): Partial<ChartSearchFilter> {
  // Without a name there is nobody to compare with, and "beat" has no effect. "Where does mina
  // beat me" gives "higher", "did i beat mina" gives "lower".
  if (name && /\b(beats?|against|versus|vs)\b/.test(text)) {
    const relation = /\b(do|did|can) i beat\b/.test(text) ? "lower" : "higher";
    return { subject: "compare", compare: { username: name, relation } };
  }
  const subject = subjects.find(([words]) => words.test(text))?.[1];
  if (name) {
    // With a name, just these two subjects survive. Any other match, or none, becomes
    // "player_scores".
    const isAboutPlayer = subject === "hypothetical_titles" || subject === "player_skills";
    return { subject: isAboutPlayer ? subject : "player_scores", player: { username: name } };
  }
  if (subject !== "rebalanced") return { subject: subject ?? "charts" };
  // "harder" is tested first and wins if both words occur; "rebalanced" alone gives "any".
  const direction = /harder/.test(text) ? "up" : /easier/.test(text) ? "down" : "any";
  return { subject, rebalance: { direction } };
}

const modeOf = (text: string) => {
  // A letter with a level comes before the written word: "d23s" gives d at once, and only without
  // such a shorthand does "doubles" give its first letter. No match leaves undefined, and
  // readQuestion then sets no mode.
  const letter =
    /\b([sdc])\d{1,2}s?\b/.exec(text)?.[1] ??
    /\b([sdc])(?=ingles?\b|oubles?\b|o-?op\b)/.exec(text)?.[1];
  return letter && { s: "Single", d: "Double", c: "CoOp" }[letter];
};

function readLevels(text: string): Partial<ChartSearchFilter> {
  // The range has to be tried first: in "19 to 21+" the next pattern would see nothing but 21 as
  // the minimum.
  const range = /\b[sdc]?(\d{1,2})\s*(?:-|–|to|and)\s*[sdc]?(\d{1,2})s?\b/.exec(text);
  if (range) return { level_min: Number(range[1]), level_max: Number(range[2]) };
  const least = /\b(?:[sdc]|level |lv ?)?(\d{1,2})(?:\+| and up| or higher)/.exec(text);
  if (least) return { level_min: Number(least[1]) };
  // A lone number counts as a level only with a mark: a letter, "level" or "lv" before it, or an s
  // behind it. "level 20" and "20s" both give 20, a bare "20" gives nothing. Each alternative has
  // its own group, so one of the two is undefined.
  const named = text.matchAll(/\b(?:[sdc]|level |lv ?)(\d{1,2})s?\b|\b(\d{1,2})s\b/g);
  return { levels: [...named].map(([, level, other]) => Number(level ?? other)) };
}

function readTempo(text: string): Partial<ChartSearchFilter> {
  // Tried before the single number, which would read "150-180 bpm" as a minimum of 180.
  const range = /(\d{2,3})\s*(?:-|–|to|and)\s*(\d{2,3})\s*bpm/.exec(text);
  if (range) return { bpm: { min: Number(range[1]), max: Number(range[2]) } };
  // A single tempo is a minimum whatever word stands before it: "over 180 bpm" gives min 180 and
  // no max.
  const least = /(\d{2,3})\+?\s*bpm/.exec(text);
  return least ? { bpm: { min: Number(least[1]) } } : {};
}

/** Finds the words of a filter in a question. */
export function readQuestion(question: string, names: readonly string[]): ChartSearchFilter {
  const text = question.toLowerCase();
  // Dots, underscores and hyphens stay inside a word because names can contain them, as in
  // "theo.pads". A full stop at the end is cut off, so a name that closes the sentence is still
  // found.
  const words = text.split(/[^\p{L}\p{N}._-]+/u).map((word) => word.replace(/\.$/, ""));
  const name = names.find((each) => words.includes(each.toLowerCase()));
  // Looks for the name anywhere in the text, not in the list of words, so that a skill name with a
  // space in it can match too.
  const asked = skills
    .filter((skill) => text.includes(String(skill.name).toLowerCase()))
    .map(({ slug }) => String(slug));
  // The last tier is left out of the search by name; the filter below handles "no tier" by itself.
  const tier = tiers.slice(0, -1).filter((each) => words.includes(each.toLowerCase()));
  const grade = /\b(sss|ss|aaa|aa)\b/.exec(text)?.[1]?.toUpperCase();
  const mode = modeOf(text);
  // Later spreads override earlier ones, so the defaults come first, and "fastest" wins over
  // "hardest". A condition that fails spreads undefined, false or 0, which adds no key. Tempos are
  // cut out before the levels are read, since "80 to 90 bpm" would otherwise become levels 80 to
  // 90.
  return {
    levels: [],
    limit: 50,
    ...(readSubject(text, name) as { subject: string }),
    ...readLevels(text.replace(/\d{2,3}(\s*(-|–|to|and)\s*\d{2,3})?\+?\s*bpm|phoenix \d/g, "")),
    ...readTempo(text),
    ...(mode && { mode }),
    ...(asked.length && { skills: asked }),
    ...(/\bno (recorded )?tier\b/.test(text)
      ? { tier: { state: "none" as const, names: [] } }
      : tier.length && { tier: { names: tier } }),
    ...(grade && { score: { grade_min: grade } }),
    ...(/\b(haven.t|not|never) played\b/.test(text) && { have_score: false }),
    ...(/\blong\b/.test(text) && { duration: { min: 130 } }),
    ...(/\b(in|my) phoenix 1\b/.test(text) && { era: "phoenix1" as const }),
    ...(/\bhardest\b/.test(text) && { sort: "hardest" }),
    ...(/\bfastest\b/.test(text) && { sort: "fastest" }),
  };
}
