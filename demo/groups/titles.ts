/*
 * Rates the bests of the requested player and looks up where the total stands on the ladder, once
 * over everything and once for each of two modes.
 */
import type { PlayerTitles } from "@/api/records/titles";
import { askedPlayer, type Endpoints } from "../call.ts";
import { ladderOf } from "../world/ladders.ts";
import { ratingOf, totalRating } from "../world/rating.ts";

/** The titles that players earn with their ratings. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/piugame/titles/:user", (c) => {
    const player = askedPlayer(c, world());
    const bests = [...world().plays.bests(player.id).values()];
    const ladder = (mode?: string) => {
      // Without a mode, every best counts. With no bests left the ladder is null, not a rating of
      // zero.
      const counted = bests.filter(({ chart }) => !mode || chart.mode === mode);
      return counted.length ? ladderOf(totalRating(counted.map(ratingOf)), mode) : null;
    };
    return c.json({
      active_title: player.skill_title,
      total: ladder(),
      single: ladder("Single"),
      double: ladder("Double"),
    } satisfies PlayerTitles);
  });
};
