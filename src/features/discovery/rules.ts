/*
 * Holds the decisions behind the cards and the day's timeline as plain functions, apart from any
 * drawing. For a card they pick the play to feature and word the facts at its foot. For a day,
 * timelineOf first works out for each play whether it failed and what it is worth, and arrange
 * then filters and sorts those entries.
 */
import type { DayDigest, DayPlay, DigestPlay } from "@/api/records/explore";
import { parseGrade } from "@/kit/grade/grades";
import { calculatePumbility } from "@/kit/grade/pumbility";
import { oneDecimal } from "@/lib/figures";
import { compactNumber, plural } from "@/lib/labels";
import type { IconName } from "@/ui/glyphs";

export type HighlightMetric = "score" | "level" | "pumbility";

/**
 * The order here is the order of the chips. The captions are looked up by value, so each metric
 * needs its entry.
 */
export const HIGHLIGHT_METRICS: readonly {
  value: HighlightMetric;
  label: string;
  /** Above the play that a card features. */
  caption: string;
}[] = [
  { value: "score", label: "Top score", caption: "Best of the day" },
  { value: "level", label: "Hardest", caption: "Hardest chart" },
  { value: "pumbility", label: "Biggest gain", caption: "Biggest gain" },
];

/** The play that a card shows large. A stand-in for a missing pick is no more than the best of the day. */
export function featureFor({ highlights, best_play }: DayDigest, metric: HighlightMetric) {
  // Null and undefined both count as no pick, and the search goes on to the top score and then to
  // best_play.
  const pick = highlights?.[metric];
  const play: DigestPlay | null | undefined = pick ?? highlights?.score ?? best_play;
  if (!play) return undefined;
  // The caption follows the metric only if that metric had a pick. Asked for level with only a
  // score pick, the card says Best of the day and not Hardest chart.
  const named = HIGHLIGHT_METRICS.find(({ value }) => value === (pick ? metric : "score"));
  return { play, caption: named?.caption };
}

export const avgLevel = (level: number) =>
  Number.isInteger(level) ? String(level) : oneDecimal(level);

/** Known by its icon: no card has one twice. */
export type Fact = { label: string; icon: IconName; isAccent?: boolean };

function levelsLine({ level_low: low = 0, level_high: high = 0, level_avg }: DayDigest) {
  // With one level there is no range, and an average would only repeat it: 18 and 18 give Lv 18.
  if (low === high) return `Lv ${high}`;
  const average = level_avg ? ` · avg ${avgLevel(level_avg)}` : "";
  return `Lv ${low}–${high}${average}`;
}

/** What stands at the foot of a card. */
export function factsOf(card: DayDigest): Fact[] {
  const { calories, hr_avg, hr_peak, award_count = 0, filling_clears = 0, machine } = card;
  // Undefined when the list is missing or empty, while award_count may still be 1; the label then
  // falls back to the count.
  const [award] = card.awards ?? [];
  // The order here is the order on the card. Each entry is either a fact or the falsy value its
  // condition left behind, such as 0 calories or an empty machine name. Icons must stay different
  // from each other, since they serve as keys.
  const facts: (Fact | false | "" | 0 | null | undefined)[] = [
    card.checked_in && {
      label: "At the dojo",
      icon: "building.2.fill",
      isAccent: true,
    },
    (card.level_high ?? 0) > 0 && {
      label: levelsLine(card),
      icon: "chart.line.uptrend.xyaxis",
    },
    calories && { label: `${compactNumber(calories)} kcal`, icon: "flame.fill" },
    hr_avg && {
      label: `${hr_peak ? `${hr_avg}/${hr_peak}` : hr_avg} bpm`,
      icon: "heart.fill",
    },
    award_count > 0 && {
      label: award_count === 1 && award?.name ? award.name : plural(award_count, "badge"),
      icon: "trophy.fill",
      isAccent: true,
    },
    filling_clears > 0 && {
      label: `Top 50 filling · ${plural(filling_clears, "clear")}`,
      icon: "sparkles",
      isAccent: true,
    },
    machine && { label: machine, icon: "gamecontroller.fill" },
  ];
  return facts.filter((fact) => !!fact);
}

/** "45m", "1h 05m" */
export function playTime(seconds: number | null | undefined) {
  // Also catches NaN, as that is falsy.
  if (!seconds || seconds < 0) return "";
  // Rounded once, before hours and minutes are split. Rounding the remainder afterwards could give
  // 60 minutes: 3,570 seconds must read 1h 00m.
  const minutes = Math.round(seconds / 60);
  const rest = String(minutes % 60).padStart(2, "0");
  return minutes < 60 ? `${minutes}m` : `${Math.floor(minutes / 60)}h ${rest}m`;
}

export function isFailPlay({ score, grade }: Pick<DayPlay, "score" | "grade">) {
  const { isBroken, normalized } = parseGrade(grade);
  // A missing score is not 0, so without a telling grade the play counts as passed.
  return score === 0 || isBroken || normalized === "F";
}

/** The hours and minutes as the service wrote them. */
export const clockLabel = (time: string | null | undefined) =>
  /\d{4}-\d\d-\d\d[T ](\d\d:\d\d)/.exec(time ?? "")?.[1] ?? "";

export type PlayFilter = "passes" | "all" | "fails";
export type PlaySort = "time" | "level" | "pumbility";
type TimelineEntry = { play: DayPlay; isFail: boolean; pumbility: number };

/**
 * Both values are worked out once per play, so changing filter or sort does not parse grades
 * again.
 */
export const timelineOf = (plays: readonly DayPlay[]) =>
  plays.map((play): TimelineEntry => {
    return { play, isFail: isFailPlay(play), pumbility: calculatePumbility(play) };
  });

type Order = (a: TimelineEntry, b: TimelineEntry) => number;

/**
 * Each order puts the higher value first. Time compares everything as equal and so relies on a
 * stable sort and on plays that already arrive in order of time. For pumbility the actual gain
 * comes first, then the calculated value, then the level; a missing gain counts as 0.
 */
const orders: Record<PlaySort, Order> = {
  time: () => 0,
  level: ({ play: a }, { play: b }) => b.level - a.level || (b.score ?? 0) - (a.score ?? 0),
  pumbility: (a, b) =>
    (b.play.pumbility_gain ?? 0) - (a.play.pumbility_gain ?? 0) ||
    b.pumbility - a.pumbility ||
    b.play.level - a.play.level,
};

/**
 * The filter returns a new array, so sorting in place leaves the caller's entries as they were.
 * Under passes the test asks for isFail equal to false, under fails for true.
 */
export const arrange = (entries: readonly TimelineEntry[], filter: PlayFilter, sort: PlaySort) =>
  entries
    .filter(({ isFail }) => filter === "all" || isFail === (filter === "fails"))
    .sort(orders[sort]);
