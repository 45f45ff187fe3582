import type {
  B1gOneBoard,
  B1gOneChart,
  B1gOneChartGroup,
  B1gOneRound,
} from "@/api/records/practice";

const passes = {
  all: () => true,
  todo: ({ attempts, best }: B1gOneChart) => !attempts && !best,
  targets: ({ target_score }: B1gOneChart) => target_score > 0,
  new: ({ new_in }: B1gOneChart) => !!new_in,
};

export type BoardFilter = keyof typeof passes;

const baseFilters: readonly { value: BoardFilter; label: string }[] = [
  { value: "all", label: "All songs" },
  { value: "todo", label: "Not played" },
  { value: "targets", label: "My targets" },
];

const chartsOf = ({ rounds }: Pick<B1gOneBoard, "rounds">) =>
  rounds.flatMap(({ groups }) => groups.flatMap(({ charts }) => charts));

/** The filters that this board offers. */
export const filtersOf = (board: Pick<B1gOneBoard, "rounds">) =>
  chartsOf(board).some(passes.new)
    ? [...baseFilters, { value: "new" as const, label: "Just added" }]
    : baseFilters;

export type BoardBlock = { id: string } & (
  | { round: B1gOneRound; isOpen: boolean; isEmpty: boolean }
  | { group: B1gOneChartGroup }
);

/** What the list shows from top to bottom: the head of a round, then its groups unless it is collapsed. */
export const blocksOf = (
  rounds: readonly B1gOneRound[],
  filter: BoardFilter,
  collapsed: ReadonlySet<string>,
) =>
  rounds.flatMap((round): BoardBlock[] => {
    const groups = round.groups
      .map((group) => ({ ...group, charts: group.charts.filter(passes[filter]) }))
      .filter(({ charts }) => charts.length);
    const isEmpty = !groups.length;
    if (isEmpty && filter !== "all") return [];
    const isOpen = !collapsed.has(round.key);
    return [
      { id: round.key, round, isOpen, isEmpty },
      ...(isOpen ? groups.map((group, place) => ({ id: `${round.key} ${place}`, group })) : []),
    ];
  });

export const findChart = (board: B1gOneBoard | undefined, chartKey: string | undefined) =>
  board && chartsOf(board).find(({ chart_key }) => chart_key === chartKey);

const marksOf = ({ target_score, target_met, hj }: B1gOneChart) => ({
  targets_set: target_score > 0 ? 1 : 0,
  targets_met: target_met ? 1 : 0,
  hj: hj ? 1 : 0,
});

/** Changes a chart in every round that lists it, and the counts of what the player keeps on the charts. */
export function withChart(
  board: B1gOneBoard,
  chartKey: string,
  change: (chart: B1gOneChart) => B1gOneChart,
): B1gOneBoard {
  const listed = findChart(board, chartKey);
  if (!listed) return board;
  const before = marksOf(listed);
  const after = marksOf(change(listed));
  const counts = board.distinct_summary;
  const distinct_summary = {
    ...counts,
    targets_set: counts.targets_set + after.targets_set - before.targets_set,
    targets_met: counts.targets_met + after.targets_met - before.targets_met,
    hj: counts.hj + after.hj - before.hj,
  };
  const rounds = board.rounds.map((round) => ({
    ...round,
    groups: round.groups.map((group) => ({
      ...group,
      charts: group.charts.map((chart) => (chart.chart_key === chartKey ? change(chart) : chart)),
    })),
  }));
  return { ...board, distinct_summary, rounds };
}

export type PracticeChange = { target_score: number } | { hj: 0 | 1 };

/** The chart with what has just been saved. The score alone meets a target, even that of a stage break. */
export function patchedChart(chart: B1gOneChart, change: PracticeChange): B1gOneChart {
  const next = { ...chart, ...change };
  const { target_score, best } = next;
  return { ...next, target_met: target_score > 0 && (best?.score ?? 0) >= target_score };
}
