import { type AddGroup, caller } from "../service.ts";

/** Visits to the venue: nobody is checked in yet. */
export const addCheckins: AddGroup = (app) => {
  app.get("/api/checkins/my-status", (c) => {
    caller(c);
    return c.json({ checkin: null });
  });
};
