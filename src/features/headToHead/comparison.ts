/*
 * Turns the service's answer into plain figures for two sides and decides who leads.
 * readComparison takes the answer apart, hands the pairs to figures and reached and the level
 * series to buildChartData, and its return type is the Comparison that the results are drawn from.
 * clearWinner then runs leaderOf over three of those pairs and counts the leads.
 */
import type { CompetitiveLevel, HeadToHeadResult, Pair, ScoreGap } from "@/api/records/headToHead";
import type { Figure } from "@/api/records/plays";
import { readPerson } from "@/kit/people/userSearch";
import { readNumber, readWhole } from "@/lib/numbers";
import { recordReader, text } from "@/lib/recordReader";
import { asRecord, recordFrom, recordsIn } from "@/lib/records";
import { buildChartData } from "./trend/levelTrend";

/** The viewer and the rival. */
export type Side = "a" | "b";
export type Sides<Value> = Record<Side, Value>;

export const modes = ["Both", "Single", "Double"] as const;
export type Mode = (typeof modes)[number];

const modeKeys = { Both: "both", Single: "single", Double: "double" } as const;
export const getModeKey = (mode: Mode) => modeKeys[mode];

const figures = (pair: Pair<Figure> | null | undefined): Sides<number> => ({
  a: readNumber(pair?.a),
  b: readNumber(pair?.b),
});

/**
 * Level and grade are read independently: { level: "17" } gives level 17 with an empty grade, and
 * null gives level 0, which stands for having none.
 */
function readLevel(value: CompetitiveLevel | null | undefined) {
  const { level, average_grade } = asRecord(value) ?? {};
  return { level: readWhole(level), grade: typeof average_grade === "string" ? average_grade : "" };
}

export type ReachedLevel = ReturnType<typeof readLevel>;

const reached = (pair: Pair<CompetitiveLevel> | null | undefined): Sides<ReachedLevel> => ({
  a: readLevel(pair?.a),
  b: readLevel(pair?.b),
});

const readGap = recordReader<ScoreGap>({ title: text, mode: text });

const gapsShown = 10;

/** The service's comparison; whatever it leaves out counts as 0. */
export function readComparison(answer: HeadToHeadResult) {
  // recordFrom throws when the answer itself is no record. The parts below go through asRecord and
  // fall back to an empty record, so one odd part doesn't cost the others.
  const { users, comparison, highlighted_stats, level_series, top_song_diffs } = recordFrom(answer);
  const { wins, total_passed, rating, shared_chart_count } = asRecord(comparison) ?? {};
  const stats = asRecord(highlighted_stats) ?? {};
  const series = asRecord(level_series) ?? {};
  const rival = asRecord(users?.b);
  return {
    rival: rival ? readPerson(rival) : undefined,
    shared: readNumber(shared_chart_count),
    ties: readNumber(wins?.ties),
    wins: figures(wins),
    passed: figures(total_passed),
    rating: figures(rating),
    pumbility: figures(stats.pumbility),
    singlesPumbility: figures(stats.singles_pumbility),
    singlesLevel: reached(stats.singles_competitive_level),
    doublesLevel: reached(stats.doubles_competitive_level),
    series: {
      both: buildChartData(series.both?.a, series.both?.b),
      single: buildChartData(series.single?.a, series.single?.b),
      double: buildChartData(series.double?.a, series.double?.b),
    },
    gaps: recordsIn(top_song_diffs).slice(0, gapsShown).map(readGap),
  };
}

export type Comparison = ReturnType<typeof readComparison>;

/**
 * A tie has no leader, so callers must handle undefined.
 */
export const leaderOf = ({ a, b }: Sides<number>): Side | undefined =>
  a === b ? undefined : a > b ? "a" : "b";

/** Whoever leads in at least two of the three figures that count. */
export function clearWinner({
  wins,
  passed,
  rating,
}: Pick<Comparison, "wins" | "passed" | "rating">) {
  // Wins of 5:3, passed 40:42 and equal ratings give "a", "b" and undefined, so nobody reaches
  // two. Both sides can't have two of three leads, so the order of the search doesn't matter.
  const leaders = [wins, passed, rating].map(leaderOf);
  return (["a", "b"] as const).find(
    (side) => leaders.filter((leader) => leader === side).length >= 2,
  );
}
