/*
 * Lists charts whose title or artist contains the text asked for, ignoring case, one page at a
 * time. An empty text matches every chart.
 */
import type { CatalogueChart } from "@/api/records/catalogue";
import type { Endpoints } from "../call.ts";

/** All charts as one plain list, for choosing one. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/songs", (c) => {
    const { q = "", limit, offset } = c.req.query();
    const words = q.trim().toLowerCase();
    const found = world().songs.charts.filter(({ song }) =>
      `${song.title} ${song.artist}`.toLowerCase().includes(words),
    );
    // A missing, zero or unreadable offset starts at 0, and such a limit means 100.
    const from = Number(offset) || 0;
    return c.json(
      found.slice(from, from + (Number(limit) || 100)).map(
        ({ id, song, mode, level }): CatalogueChart => ({
          id,
          title: song.title,
          artist: song.artist,
          mode,
          level,
          jacket_url: song.jacket,
        }),
      ),
    );
  });
};
