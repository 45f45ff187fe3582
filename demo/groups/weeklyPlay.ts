/*
 * Serves a page of plain HTML for one weekly challenge entry, without asking who is calling. The
 * id in the path is looked up in the feed, a miss ends in a 404 page, and a hit goes through its
 * list of plays into links and figures.
 */
import { html } from "hono/html";
import type { WeeklyPlayEntry } from "@/api/records/social";
import { formatNumber } from "@/lib/figures";
import type { Endpoints } from "../call.ts";
import { page } from "../page.ts";
import { feedOf } from "../world/feed/feed.ts";
import { weekLabelOf } from "../world/weeks.ts";

/** The public page of a weekly challenge score. Other shared links open pages of the app. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/weekly-play/:id", (c) => {
    const item = feedOf(world()).find("weekly_challenge", c.req.param("id"));
    if (!item) {
      const text = html`<p>It has been deleted, or the link is incomplete.</p>`;
      return c.html(page("This score is gone", text), 404);
    }
    const { week_key, plays_json: list } = item.fields;
    // The plays can be stored as JSON text or as a ready array. Text is parsed, an array is used
    // as it is, and null or undefined gives a page with an empty list.
    const plays: WeeklyPlayEntry[] = typeof list === "string" ? JSON.parse(list) : (list ?? []);
    return c.html(
      page(
        `@${item.owner?.username ?? "someone"} in the weekly challenge`,
        html`<p>${weekLabelOf(String(week_key))}</p>
          <ul>
            ${plays.map(
              (play) => html`<li>
                <a href="/play/${play.play_id}">${play.song_title} ${play.mode?.charAt(0)}${play.level}</a>:
                ${formatNumber(play.score)} (${play.grade}), ${play.rating_points} points, place
                ${play.weekly_challenge_rank}
              </li>`,
            )}
          </ul>`,
      ),
    );
  });
};
