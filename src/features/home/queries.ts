/*
 * Defines the queries for the dashboard and the recent activity. Both fetch through an API object,
 * take the records out of the answer and pass them one by one through a reader. The viewer is part
 * of both keys but isn't handed to the request, so it serves to keep the cached answers of
 * different viewers apart.
 */
import { queryOptions } from "@tanstack/react-query";
import type { Duel } from "@/api/records/battles";
import type { Tournament } from "@/api/records/tournaments";
import { dashboardApi, socialApi } from "@/api/registry";
import { readActivity } from "@/kit/activity/readActivity";
import { recordReader, text, untouched } from "@/lib/recordReader";
import { listFrom, recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    /**
     * The tuple holds what follows the name in the key.
     */
    dashboard: [viewer: string];
    "recent-activity": [viewer: string];
  }
}

const readTournament = recordReader<Tournament>({
  name: text,
  phase: text,
  location: text,
  date: text,
  placement_snapshots: untouched,
});

const readDuel = recordReader<Duel>({
  status: text,
  mode: text,
  player1_name: text,
  player2_name: text,
  location: text,
});

/** Running battles and all tournaments. */
export const dashboardQuery = (viewer = "") =>
  queryOptions({
    queryKey: ["dashboard", viewer],
    queryFn: async () => {
      const { duels, tournaments } = recordFrom(await dashboardApi.get());
      return {
        duels: recordsIn(duels).map(readDuel),
        tournaments: recordsIn(tournaments).map(readTournament),
      };
    },
  });

/**
 * A failure is reported after the first attempt, while the dashboard query leaves retries to the
 * client's defaults.
 */
export const recentActivityQuery = (viewer = "") =>
  queryOptions({
    queryKey: ["recent-activity", viewer],
    queryFn: async () => listFrom(await socialApi.recentActivity()).map(readActivity),
    retry: false,
  });
