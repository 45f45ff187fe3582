import { caller, type Endpoints } from "../../call.ts";

/** Visits to the venue. Nobody is checked in yet. */
export const endpoints: Endpoints = (app) => {
  app.get("/api/checkins/my-status", (c) => {
    caller(c);
    return c.json({ checkin: null });
  });
};
