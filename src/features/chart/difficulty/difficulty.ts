/*
 * Turns a difficulty report into the sentences and the gauge position that the card shows.
 * difficultyCard is the way in: it builds the viewer's and the app's lines first, decides whether
 * there is a card, then adds the measurement. These functions keep no state and get the current
 * time as an argument, so the same input gives the same words. Lines are split into Words so that
 * the view can colour single parts.
 */
import type { ChartDifficultyReport } from "@/api/records/songs";
import { chartLabel, modeLetter } from "@/kit/chart/modes";
import { playsLikeSentence } from "@/kit/chart/playsLike";
import { formatNumber, percentOf } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { clamp, readNumber } from "@/lib/numbers";
import { sinceLabel } from "@/lib/time/ages";

export type RatedChart = { mode: string; level: number };
type Population = NonNullable<ChartDifficultyReport["population"]>;

/** Part of a line, and how it stands out. */
export type Words = { text: string; tone?: "strong" | "accent" | "danger" };

/** The difference from a norm. It keeps its sign even when it rounds to nothing: "+1,200", "−0". */
export const signed = (value: number) =>
  (value >= 0 ? "+" : "−") + formatNumber(Math.abs(Math.round(value)));

/**
 * The limits are not symmetrical in how they are tested: 85 and 60 fall in the harder band, 40 and
 * 15 in the easier one. gaugeMark splits at the same 60 and 40, so change them together or the
 * colour will contradict the words.
 */
export function verdictFor(percentile: number, label: string) {
  if (percentile >= 85) return `Among the hardest ${label}s`;
  if (percentile >= 60) return `Harder than most ${label}s`;
  if (percentile > 40) return `A typical ${label}`;
  return percentile > 15 ? `Easier than most ${label}s` : `Among the easiest ${label}s`;
}

/**
 * The ends are caught first, so 100 never reads "Harder than 100%", which would count the chart
 * against itself.
 */
export function rankingSentence(percentile: number, judged: number, label: string) {
  if (percentile >= 100) return `The hardest of ${judged} judged ${label}s`;
  if (percentile <= 0) return `The easiest of ${judged} judged ${label}s`;
  return `Harder than ${percentile}% of ${judged} judged ${label}s`;
}

/** Where the chart stands between easiest and hardest, and the marker's colour. */
export const gaugeMark = (percentile: number) => ({
  percent: clamp(percentile, 0, 100),
  color:
    percentile >= 60
      ? ("danger" as const)
      : percentile > 40
        ? ("textDim" as const)
        : ("accent" as const),
});

/**
 * The percentile is passed on its own because the caller has already ruled out null, which the
 * population's type still allows.
 */
function measured(population: Population, percentile: number, chart: RatedChart, now: number) {
  const label = chartLabel(chart.mode, chart.level);
  const { mode, level } = chart;
  const letter = modeLetter(mode);
  // A missing residual is treated as 0, and 0 reads as "above".
  const residual = population.shrunk_residual ?? 0;
  // The number is shown without its sign, which the word carries: −1000 becomes "1,000 below". The
  // second entry may be empty and is filtered out before joining, so no stray dot is left.
  const figures = [
    `Players score ${formatNumber(Math.abs(residual))} ${residual < 0 ? "below" : "above"} their ${label} norm`,
    playsLikeSentence(mode, level, population.level_equivalent),
  ];
  const synced = population.boards_synced_at;
  // The source pieces are joined without a separator, so each brings its own punctuation. For a
  // level 24 Double chart the range reads D23–D25.
  return {
    verdict: verdictFor(percentile, label),
    figures: figures.filter(Boolean).join(" · "),
    gauge: gaugeMark(percentile),
    source: [
      rankingSentence(percentile, readNumber(population.modelled_charts), label),
      `. From ${readNumber(population.players)} players on the PIUGAME board`,
      population.board_capped ? " (its top 300)" : "",
      `, each measured against their own ${letter}${level - 1}–${letter}${level + 1} scores`,
      synced ? ` · boards ${sinceLabel(synced, now)}` : "",
    ].join(""),
  };
}

/**
 * Picks the sentence by reason. Any other reason, or none, ends in the last line. A missing player
 * count is taken as 0.
 */
function unmeasured({ reason, board_players = 0 }: ChartDifficultyReport, label: string) {
  if (reason === "below_boards") {
    return `PIUGAME publishes boards from level 20, so there is no population to measure a ${label} against.`;
  }
  if (reason === "too_few") {
    return `Only ${plural(board_players, "player")} on its PIUGAME board so far — too few to judge.`;
  }
  return "No PIUGAME board for this chart yet.";
}

function viewerLine({ you }: ChartDifficultyReport, label: string): Words[] | undefined {
  // An attempt without a score is still worth a line, so only a viewer with neither is skipped.
  // Written as !(attempts > 0), the test also covers a missing count.
  if (!you || (you.score == null && !(you.attempts > 0))) return undefined;
  const { score, expected, attempts, passes } = you;
  const start: Words = { text: "You ", tone: "strong" };
  if (score == null) {
    return [start, { text: `${plural(attempts, "attempt")}, no pass yet` }];
  }
  const points = formatNumber(score);
  // Left empty without attempts, so "0/0 attempts passed" is never shown.
  const passed = attempts > 0 ? ` · ${readNumber(passes)}/${attempts} attempts passed` : "";
  // Without a norm there is nothing to compare with, so the score is followed by the reason
  // instead.
  if (expected == null) {
    const unknown = ` · not enough of your ${label} scores yet to say what you usually do`;
    return [start, { text: points + unknown + passed }];
  }
  const residual = you.residual ?? 0;
  // The difference is a part of its own so that it alone is coloured. With 950,000 against 960,000
  // and a residual of −10,000 it reads "−10,000" in the danger tone.
  return [
    start,
    { text: `${points} · ` },
    { text: signed(residual), tone: residual >= 0 ? "accent" : "danger" },
    { text: ` vs your ${label} norm of ${formatNumber(expected)}${passed}` },
  ];
}

function tavoroLine({ tavoro }: ChartDifficultyReport, label: string): Words[] | undefined {
  // Nobody having tried the chart counts the same as no figures.
  if (!tavoro || !(tavoro.players_tried > 0)) return undefined;
  const { players_tried, players_passed, expected_pass_rate } = tavoro;
  const have = players_tried === 1 ? "has" : "have";
  // The rate is a fraction, so 0.456 is shown as 46%. When it is null this part is an empty text
  // and the sentence simply ends earlier.
  const elsewhere =
    expected_pass_rate == null
      ? ""
      : ` · they pass ${percentOf(readNumber(expected_pass_rate))}% of their other ${label} attempts`;
  return [
    { text: "Tavoro ", tone: "strong" },
    {
      text: `${readNumber(players_passed)} of ${plural(players_tried, "player")} who tried it ${have} passed`,
    },
    { text: elsewhere },
  ];
}

/** Everything the card says, or nothing for a chart without any figures. */
export function difficultyCard(report: ChartDifficultyReport, chart: RatedChart, now: number) {
  const label = chartLabel(chart.mode, chart.level);
  const { population, reason } = report;
  const you = viewerLine(report, label);
  const tavoro = tavoroLine(report, label);
  // The level is below the boards and nobody has played the chart, so the card would hold only an
  // excuse. With any other reason the card stays and says why there is no measurement.
  if (!population && !you && !tavoro && reason === "below_boards") return undefined;
  // A percentile of 0 is a real result, the easiest chart, so the check below compares with null
  // and not for truth.
  const percentile = population?.percentile ?? null;
  // The unmeasured text is filled in even when there is a measurement. The view shows it only when
  // measured is undefined.
  return {
    measured:
      population && percentile !== null ? measured(population, percentile, chart, now) : undefined,
    unmeasured: unmeasured(report, label),
    you,
    tavoro,
  };
}
