/*
 * Holds the leaderboards as data, along with the helpers that number and colour rows. The screen
 * walks through rankings in this order and calls rows on the loaded summary to get a card's list;
 * unit and sub add to the figures of its rows. A further leaderboard needs an entry here and a
 * list in the summary. The helper ranked takes a missing list as an empty one and counts ranks
 * from 1 by position, so equal scores still get different ranks.
 */
import type {
  WeeklyChallengeAllTimeSummary,
  WeeklyChallengeLeaderRow,
} from "@/api/records/weeklyChallenges";
import { gradeColor } from "@/kit/grade/gradeColor";
import { TIER_COLORS } from "@/kit/grade/grades";
import { fmtNum } from "@/lib/figures";

type Summary = WeeklyChallengeAllTimeSummary;

export type Ranking = {
  icon: string;
  title: string;
  hint: string;
  /**
   * May give null or undefined when the service sent no such list, so whoever draws the rows must
   * allow for that.
   */
  rows: (summary: Summary) => Summary["mostPodiums"];
  /** What stands behind the ranked number. */
  unit?: string;
  /** A second figure in small letters. */
  sub?: (row: WeeklyChallengeLeaderRow) => string;
};

export const rankings: readonly Ranking[] = [
  {
    icon: "⚡",
    title: "All-Time Points",
    hint: "total rating",
    rows: ({ mostRatingPoints }) => mostRatingPoints,
    // A row without charts reads "— charts", because fmtNum writes a dash for a missing figure.
    sub: ({ charts }) => `${fmtNum(charts)} charts`,
  },
  {
    icon: "🎖️",
    title: "Most Podiums",
    hint: "top-3 finishes",
    rows: ({ mostPodiums }) => mostPodiums,
  },
  {
    icon: "✅",
    title: "Songs Cleared",
    hint: "charts passed",
    rows: ({ mostSongsCleared }) => mostSongsCleared,
    sub: ({ sss_plus }) => `${fmtNum(sss_plus)} SSS+`,
  },
  {
    icon: "💎",
    title: "Most SSS+",
    hint: "top-grade clears",
    rows: ({ mostSSS }) => mostSSS,
    // The plus sign belongs to the text: a row with 12 in sss reads "+12 SSS".
    sub: ({ sss }) => `+${fmtNum(sss)} SSS`,
  },
  {
    icon: "🎯",
    title: "Most Perfects",
    hint: "total PG judgments",
    rows: ({ mostPerfects }) => mostPerfects,
    sub: ({ charts }) => `${fmtNum(charts)} charts`,
  },
  {
    icon: "🏵️",
    title: "Perfect Games",
    hint: "flawless PG plates",
    rows: ({ mostPerfectGames }) => mostPerfectGames,
  },
  {
    icon: "📅",
    title: "Most Weeks Entered",
    hint: "loyalty",
    // The unit below begins with a space because it stands directly behind the number: 8 becomes
    // "8 wk".
    rows: ({ mostChallenges }) => mostChallenges,
    unit: " wk",
    sub: ({ points }) => `${fmtNum(points)} pts`,
  },
];

/** The first rows of a list. Their place in it is their rank. */
export const ranked = <Row>(rows: readonly Row[] | null | undefined, most: number) =>
  (rows ?? []).slice(0, most).map((row, index) => ({ rank: index + 1, row }));

/** As everywhere, but AA has the colour of the lower grades. */
export function topPlayColor(grade: unknown) {
  const color = gradeColor(grade);
  // The comparison is by colour, not by the grade's text, so whatever gradeColor paints like AA is
  // repainted. A grade that was later given the same colour would change with it.
  return color === TIER_COLORS.aa ? gradeColor("A") : color;
}
