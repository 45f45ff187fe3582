/*
 * Describes the two requests for a training plan, the overview and a single day, as options for
 * React Query. Each fetches through trainingPlansApi, passes the answer through recordFrom and
 * then through its reader from readPlan, so that the cache holds records that have been read, not
 * raw answers.
 */
import { queryOptions } from "@tanstack/react-query";
import type { DayKey } from "@/api/records/trainingPlans";
import { trainingPlansApi } from "@/api/registry";
import { recordFrom } from "@/lib/records";
import { utcMidnight } from "@/lib/time/days";
import { readOverview, readPlanDay } from "./readPlan";

/**
 * Adds these keys to the shared list, with the types of what follows each name.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "training-plan-overview": [userId: string];
    "training-plan-day": [day: DayKey];
    "training-plan-progress": [weeks: number | undefined];
  }
}

/**
 * Takes no user id. The id stands only in the query's key, which keeps the plans of two accounts
 * apart in the cache.
 */
export const fetchOverview = async () =>
  readOverview(recordFrom(await trainingPlansApi.overview()));

/** Where a player stands in their plan today. */
export const planOverviewQuery = (userId: string) =>
  queryOptions({
    queryKey: ["training-plan-overview", userId],
    queryFn: fetchOverview,
  });

/**
 * Doesn't check the day itself; that is left to planDayQuery.
 */
export const fetchPlanDay = async (day: DayKey) =>
  readPlanDay(recordFrom(await trainingPlansApi.day(day)));

/** Sends nothing for a text that isn't a day. */
export const planDayQuery = (day: DayKey) =>
  queryOptions({
    queryKey: ["training-plan-day", day],
    queryFn: () => fetchPlanDay(day),
    enabled: utcMidnight(day) !== undefined,
  });
