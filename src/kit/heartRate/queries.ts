import { queryOptions } from "@tanstack/react-query";
import { refreshAll } from "@/api/cache";
import { queryClient } from "@/api/queryClient";
import type { CardioSession } from "@/api/records/health";
import { healthApi } from "@/api/registry";
import { recordReader, text, untouched } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "cardio-sessions": [];
    "hr-profile": [];
  }
}

const readSession = recordReader<CardioSession>({
  workout_uuid: text,
  started_at_utc: text,
  zone_seconds: untouched,
});

export const cardioSessionsQuery = queryOptions({
  queryKey: ["cardio-sessions"],
  queryFn: async () =>
    recordsIn(recordFrom(await healthApi.cardioSessions({ limit: 30 })).sessions).map(readSession),
});

/** The signed-in player's maximum heart rate. */
export const hrProfileQuery = queryOptions({
  queryKey: ["hr-profile"],
  queryFn: async () => recordFrom(await healthApi.hrProfile()),
});

/** After an upload or for another maximum: both change plays wherever they are shown, and the workouts. */
export const refreshHeartRates = () => refreshAll(queryClient, { scores: true });
