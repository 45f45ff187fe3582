import type { Dashboard } from "@/api/records/contests";
import { caller, type Endpoints } from "../call.ts";
import { contestsOf } from "../world/contests.ts";

/** The figures of the home page. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/dashboard", (c) => {
    caller(c);
    return c.json(contestsOf(world()) satisfies Dashboard);
  });
};
