/*
 * Turns the service's responses into records whose fields the screens can draw without further
 * checks. Nested records and lists are first split off and cleaned by themselves, then plainRecord
 * reads the remaining flat fields. Optional parts fall back to null, empty text, 0 or an empty
 * list, while the lists read with listFrom are required and fail the whole response. The cleaned
 * shapes also give the screens their types.
 */
import type {
  ChartCommunityData,
  ChartDetail,
  ChartDifficultyReport,
  ChartPlayRecord,
  SkillChip,
  SkillContributionStatus,
  SkillSuggestion,
  TierVoteShare,
  TierVotes,
} from "@/api/records/songs";
import { readNumber } from "@/lib/numbers";
import { plainRecord, recordReader, untouched } from "@/lib/recordReader";
import { asRecord, listFrom, recordFrom, recordsIn } from "@/lib/records";

const isText = (value: unknown): value is string => typeof value === "string";
/**
 * Null and undefined become "", and 7 becomes "7". Callers pass values through plainRecord first
 * or read them from cleaned records, as an object would come out as "[object Object]".
 */
const text = (value: unknown) => String(value ?? "");

/**
 * An empty username counts as missing too, hence || rather than ??.
 */
const withName = <T extends { username: string }>(person: T): T => {
  const plain = plainRecord(person);
  return { ...plain, username: text(plain.username) || "anonymous" };
};

/**
 * Lets an optional record be missing or malformed: text such as "x" in its place gives null.
 */
const plainOrNone = <T extends object>(value: T | null | undefined) => {
  const record = asRecord(value);
  return record && plainRecord(record);
};

/**
 * A chip needs a slug, and one without a name shows its slug: { slug: "jumps" } gets "jumps" for
 * both. An empty name is kept, since ?? replaces only null and undefined.
 */
const chipsIn = (list: readonly SkillChip[] | null | undefined): SkillChip[] =>
  recordsIn(list)
    .map(plainRecord)
    .filter(({ slug }) => !!slug)
    .map(({ slug, name }) => ({ slug: text(slug), name: text(name ?? slug) }));

/** The chart's own facts; whatever is missing is empty, a missing level 0. */
export function cleanChart({ skills, ...given }: NonNullable<ChartDetail["chart"]>) {
  // The skills were taken out above because they are a list of records for chipsIn. The spread
  // keeps the other flat facts, such as bpm, as they came, so their readers check them themselves.
  // A tier name that isn't text becomes null instead of being converted.
  const chart = plainRecord(given);
  return {
    ...chart,
    title: text(chart.title),
    artist: text(chart.artist),
    mode: text(chart.mode),
    level: readNumber(chart.level),
    jacket_url: text(chart.jacket_url),
    tier_name: isText(chart.tier_name) ? chart.tier_name : null,
    skills: chipsIn(skills),
  };
}

/**
 * Derived from the cleaner, so a field changed there is type-checked wherever the facts are used.
 */
export type ChartFacts = ReturnType<typeof cleanChart>;

/** `hr_series` may be a list. */
const cleanPlay = recordReader<ChartPlayRecord>({ hr_series: untouched });

export function cleanChartDetail(response: ChartDetail) {
  // Whatever isn't named here stays in facts, from which only the two video fields are read.
  const { chart, user_summary, history, friend_records, ...facts } = recordFrom(response);
  const { official_video_id, user_youtube_url } = plainRecord(facts);
  // Without a summary user_summary is null, which hides the viewer's sections. Friends need both a
  // user and a best, because a press on their row opens a play made of the two.
  const summary = asRecord(user_summary);
  const best = asRecord(summary?.best);
  return {
    chart: cleanChart(recordFrom(chart)),
    user_summary: summary && {
      user: plainOrNone(summary.user),
      best: best && cleanPlay(best),
      highest_replay: plainOrNone(summary.highest_replay),
      phoenix1_best: plainOrNone(summary.phoenix1_best),
    },
    history: recordsIn(history).map(cleanPlay),
    friend_records: recordsIn(friend_records)
      .filter(({ user, best }) => asRecord(user) && asRecord(best))
      .map(({ user, best, highest_replay }) => ({
        user: withName(user),
        best: cleanPlay(best),
        highest_replay: plainOrNone(highest_replay),
      })),
    official_video_id: text(official_video_id),
    user_youtube_url: text(user_youtube_url),
  };
}

export type CleanDetail = ReturnType<typeof cleanChartDetail>;

/**
 * The three nested records are cleaned one by one, so a missing one becomes null and leaves the
 * others.
 */
export function cleanDifficulty(response: ChartDifficultyReport) {
  const { population, you, tavoro, ...facts } = recordFrom(response);
  return {
    ...plainRecord(facts),
    population: plainOrNone(population),
    you: plainOrNone(you),
    tavoro: plainOrNone(tavoro),
  };
}

/**
 * Stands in for a missing tally and also lies under a partial one, so that fields the service left
 * out keep these values.
 */
const noVotes: TierVotes = { tiers: [], total_votes: 0, consensus: null, viewer_vote: null };

/** The shares become the path of a pie, and Android closes the app over one with "NaN" in it. */
const cleanTier = ({ tier_name, votes, share, voters }: TierVoteShare): TierVoteShare => ({
  tier_name: isText(tier_name) ? tier_name : "",
  votes: readNumber(votes),
  share: readNumber(share),
  voters: recordsIn(voters).map(withName),
});

/**
 * Notes are required: without that list listFrom throws and the query fails, instead of showing a
 * chart with no notes. Missing votes or votable tiers just come out empty, and entries of
 * votable_tiers that aren't text are dropped.
 */
export function cleanCommunity(response: ChartCommunityData) {
  const { tier_votes, votable_tiers, notes } = recordFrom(response);
  const { tiers, ...votes } = asRecord(tier_votes) ?? noVotes;
  return {
    tier_votes: { ...noVotes, ...plainRecord(votes), tiers: recordsIn(tiers).map(cleanTier) },
    votable_tiers: Array.isArray(votable_tiers) ? votable_tiers.filter(isText) : [],
    notes: listFrom(notes)
      .map(withName)
      .map((note) => ({ ...note, body: text(note.body) })),
  };
}

export type Community = ReturnType<typeof cleanCommunity>;

export const cleanSuggestion = ({ skills, ...suggestion }: SkillSuggestion): SkillSuggestion => ({
  ...plainRecord(suggestion),
  skills: chipsIn(skills),
});

/**
 * Only current_skills is required, and its absence throws. A missing suggestion becomes null, the
 * eligibility an empty record and the catalog an empty list.
 */
export function cleanSkillStatus(response: SkillContributionStatus): SkillContributionStatus {
  const { current_skills, latest_suggestion, eligibility, skill_catalog } = recordFrom(response);
  const latest = asRecord(latest_suggestion);
  return {
    current_skills: chipsIn(listFrom(current_skills)),
    latest_suggestion: latest && cleanSuggestion(latest),
    eligibility: plainOrNone(eligibility) ?? {},
    skill_catalog: chipsIn(skill_catalog),
  };
}
