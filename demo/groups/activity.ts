/*
 * Answers three reading requests about the community: the activity ledger by pages, its 15 first
 * entries, and the latest talk on replays. Each list is worked out from the world when it is asked
 * for, and nothing is changed or stored.
 */
import type { ActivityPage, ReplayTalkItem } from "@/api/records/social";
import { caller, type Endpoints } from "../call.ts";
import { hiddenFrom } from "../world/accounts.ts";
import { ledgerOf } from "../world/activity.ts";
import { commentsOf } from "../world/comments.ts";
import { serverTime } from "../world/time.ts";
import { playTopic } from "../world/topics.ts";

const pageSize = 25;

/** The maximum number of comments on replays. */
const mostTalk = 12;

/** The community's activity and comments on replays. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/social/activity", (c) => {
    const viewer = caller(c);
    const { before, group } = c.req.query();
    // The cursor is the place of the last entry already shown, in base64url. Places are compared
    // as text, and strictly, so the next page begins right after that entry even if newer ones
    // have come. Without `before`, nothing is filtered out.
    const end = before && Buffer.from(before, "base64url").toString();
    const older = ledgerOf(world(), viewer, group).filter(({ place }) => !end || place < end);
    const page = older.slice(0, pageSize);
    // A cursor is given only if something is left: with 26 entries it points at the 25th, and with
    // exactly 25 it is null.
    const last = older.length > pageSize ? page.at(-1) : undefined;
    return c.json({
      items: page.map(({ entry }) => entry),
      next_cursor: last ? Buffer.from(last.place).toString("base64url") : null,
    } satisfies ActivityPage);
  });

  app.get("/api/social/recent-activity", (c) =>
    c.json(
      ledgerOf(world(), c.get("user"))
        .slice(0, 15)
        .map(({ entry }) => entry),
    ),
  );

  app.get("/api/social/replay-comments/latest", (c) => {
    const viewer = caller(c);
    const { limit = "10", mine } = c.req.query();
    const { plays, accounts } = world();
    const hidden = hiddenFrom(viewer, accounts);
    // A player's comments on their own replay are left out, as is anyone hidden from the viewer,
    // whether as player or as author. Sorting comes before the cut, so the newest are chosen
    // across all plays. A limit of 5 gives 5, and 25 gives 12.
    const talk = (mine ? plays.of(viewer.id) : plays.all)
      .filter(({ replayUrl, player }) => replayUrl && !hidden.includes(player.id))
      .flatMap((play) =>
        commentsOf(world())
          .on(playTopic(world(), play))
          .filter(({ author }) => author !== play.player && !hidden.includes(author.id))
          .map((comment) => ({ play, comment })),
      )
      .sort((a, b) => b.comment.at - a.comment.at)
      .slice(0, Math.min(mostTalk, Number(limit)));
    return c.json({
      items: talk.map(
        ({ play, comment }): ReplayTalkItem => ({
          comment_id: comment.id,
          content: comment.content,
          created_at: serverTime(comment.at),
          commenter_username: comment.author.username,
          commenter_avatar: comment.author.avatar ?? "",
          owner_username: play.player.username,
          play_id: play.id,
          song_title: play.chart.song.title,
          mode: play.chart.mode,
          level: play.chart.level,
          replay_embed_url: play.replayUrl,
        }),
      ),
    });
  });
};
