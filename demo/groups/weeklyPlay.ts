import { html } from "hono/html";
import type { Endpoints } from "../call.ts";
import { page } from "../page.ts";
import { feedOf } from "../world/feed.ts";
import { chartName } from "../world/topics.ts";
import { weekKeyOf, weekLabelOf, weeksOf } from "../world/weeks.ts";

/** The public page of what somebody did in the weekly challenge. The app has pages of its own for all else. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/weekly-play/:id", (c) => {
    const item = feedOf(world()).find("weekly_challenge", c.req.param("id"));
    const [first] = item?.plays ?? [];
    if (!item || !first) {
      const text = html`<p>It has been deleted, or the link is incomplete.</p>`;
      return c.html(page("This score is gone", text), 404);
    }
    const key = weekKeyOf(first.at);
    const plays = weeksOf(world().plays)
      .week(key)
      .filter(({ play }) => item.plays?.includes(play));
    return c.html(
      page(
        `@${item.owner?.username ?? "someone"} in the weekly challenge`,
        html`<p>${weekLabelOf(key)}</p>
          <ul>
            ${plays.map(
              ({ play, rank, points }) => html`<li>
                <a href="/play/${play.id}">${chartName(play.chart)}</a>:
                ${play.result.score.toLocaleString("en")} (${play.result.grade}), ${points} points,
                place ${rank}
              </li>`,
            )}
          </ul>`,
      ),
    );
  });
};
