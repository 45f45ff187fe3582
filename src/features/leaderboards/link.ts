import { chartParams, type LinkedChart } from "./over20/over20";

const boards = ["pumbility", "over20", "hop", "mytop100"] as const;

export type Board = (typeof boards)[number];

/** The board and the chart that the page was opened for. */
export function readLink(params: Partial<Record<string, string | string[]>>) {
  const read = (name: string) => [params[name]].flat()[0];
  const wanted = read("tab")?.toLowerCase();
  const chart: LinkedChart = Object.fromEntries(chartParams.map((name) => [name, read(name)]));
  return { board: boards.find((board) => board === wanted) ?? "pumbility", chart };
}
