import { useQuery } from "@tanstack/react-query";
import { jacketMapQuery, resolveChartJacketUrl } from "./jacketMap";

type SharedChart = { title?: string | null; mode?: string | null; level?: number | string | null };

/** The jacket of a chart that a player has shared: the catalogue's, if the record brought no picture of our own. */
export function useSharedJacket(own: string | null | undefined, chart: SharedChart) {
  const { data: jacketLookup } = useQuery({ ...jacketMapQuery, enabled: !own && !!chart.title });
  return own || resolveChartJacketUrl({ ...chart, jacketLookup });
}
