import type { ChartSearchRow } from "@/api/records/chartSearch";

/** What the row is about: a ladder, a skill, a player or a chart. */
export function identityOf({ ladder, skill_slug, user_id, ...chart }: ChartSearchRow) {
  const { chart_uid, chart_id, mode, level } = chart;
  return ladder || skill_slug || user_id || [chart_uid || chart_id, mode, level].join("-");
}

/** With its place, since a list may name the same chart twice. */
export const rowKey = (row: ChartSearchRow, place: number) => `${identityOf(row)}-${place}`;
