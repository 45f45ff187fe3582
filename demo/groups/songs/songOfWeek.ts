/*
 * Lets players put forward one chart a week, with a caption, a comment thread and an optional
 * challenge. A pick stores the key of the week it was made in, and that key decides both whether
 * it is shown as current and which plays count in its standings. Picks are stored in one shared
 * array, from which those of deleted accounts are filtered on reading. Comments hang on the topic
 * derived from a pick, and posting or deleting one also sends or withdraws notifications.
 */
import type { Comment } from "@/api/records/moderation";
import type { ChallengeStanding, LinkedPlay, SongOfWeekPick } from "@/api/records/songOfWeek";
import { isAdmin } from "@/shell/access";
import { type Call, caller, type Endpoints, refuse, writer } from "../../call.ts";
import { type Account, bylineOf } from "../../world/accounts.ts";
import { commentsOf } from "../../world/comments.ts";
import { commented, replied } from "../../world/deeds.ts";
import { notify, takeBack } from "../../world/notify.ts";
import type { WorldPlay } from "../../world/plays.ts";
import { pickTopic, type StoredPick, songOfWeekOf } from "../../world/songs/songOfWeek.ts";
import { serverTime } from "../../world/time.ts";
import { excerpt } from "../../world/topics.ts";
import { weekKeyOf } from "../../world/weeks.ts";
import type { World } from "../../world/world.ts";

const longestCaption = 280;

/**
 * Song and chart details are read from the chart at the time of the request, including those in
 * fields called snapshot. The viewer may be absent, and is passed on to the comment count.
 */
const asPick = (world: World, pick: StoredPick, viewer?: Account): SongOfWeekPick => ({
  id: pick.id,
  ...bylineOf(pick.owner),
  created_at: serverTime(pick.at),
  chart_id: pick.chart.id,
  song_title_snapshot: pick.chart.song.title,
  artist_snapshot: pick.chart.song.artist,
  jacket_url_snapshot: pick.chart.song.jacket,
  mode: pick.chart.mode,
  level: pick.chart.level,
  caption: pick.caption,
  is_challenge: pick.isChallenge,
  comment_count: commentsOf(world).count(pickTopic(pick), viewer),
});

/**
 * date_played is the first ten characters of the same time string, so it relies on serverTime
 * starting with a ten-character date.
 */
const asLinkedPlay = ({ result, at }: WorldPlay): LinkedPlay => ({
  score: result.score,
  grade: result.grade,
  plate: result.plate,
  played_at_utc: serverTime(at),
  date_played: serverTime(at).slice(0, 10),
});

/** Everybody who has played the chart in the pick's week, by their best. */
function standings({ plays }: World, { chart, week }: StoredPick): ChallengeStanding[] {
  // The stored week of the pick is used, not the current one, so the standings of an old pick keep
  // to the plays of its own week.
  const inWeek = plays.on(chart.id).filter(({ at }) => weekKeyOf(at) === week);
  // Groups are never empty, which is why reduce needs no starting value. On equal scores the play
  // met first stays the best. Ranks follow position, so bests of 990000, 980000 and 980000 get
  // ranks 1, 2 and 3, and tied players keep the order in which their first plays appear.
  return [...Map.groupBy(inWeek, ({ player }) => player)]
    .map(([player, own]) => ({
      player,
      attempts: own.length,
      best: own.reduce((best, each) => (each.result.score > best.result.score ? each : best)),
    }))
    .sort((a, b) => b.best.result.score - a.best.result.score)
    .map(({ player, attempts, best }, index) => ({
      rank: index + 1,
      ...bylineOf(player),
      attempts,
      best_score: best.result.score,
      grade: best.result.grade,
    }));
}

/** The picks of the week, each with its page and its comments. */
export const endpoints: Endpoints = (app, world) => {
  // Accounts can be deleted, with their picks.
  const picks = () => songOfWeekOf(world()).all.filter(({ owner }) => world().account(owner.id));
  // The current week is worked out on each call, so picks leave this list when the week key
  // changes, without any clean-up.
  const ofThisWeek = () => picks().filter(({ week }) => week === weekKeyOf(Date.now()));
  const ownPick = (user: Account) => ofThisWeek().find(({ owner }) => owner === user);
  // Searches the picks of all weeks, so older ones can still be opened and commented on.
  const asked = (c: Call) =>
    picks().find(({ id }) => String(id) === c.req.param("id")) ?? refuse(404, "Pick not found.");

  app.get("/api/social/song-of-week", (c) =>
    c.json(ofThisWeek().map((pick) => asPick(world(), pick, c.get("user")))),
  );

  // Stands before the route with :id, whose pattern also fits "me", so that this one answers
  // first. A caller without a pick this week gets null, not an error.
  app.get("/api/social/song-of-week/me", (c) => {
    const user = caller(c);
    const pick = ownPick(user);
    return c.json(pick ? asPick(world(), pick, user) : null);
  });

  app.put("/api/social/song-of-week/me", async (c) => {
    const owner = caller(c);
    const told = await c.req.json<{
      chart_id?: number;
      caption?: string;
      is_challenge?: boolean;
    }>();
    const chart = world().songs.chart(told.chart_id) ?? refuse(400, "Pick a chart first.");
    // Trimmed before it is measured, so outer spaces don't count: 280 characters pass and 281 are
    // refused.
    const caption = String(told.caption ?? "").trim();
    if (caption.length > longestCaption) return refuse(400, "This caption is too long");
    const { all, nextId } = songOfWeekOf(world());
    const at = Date.now();
    // These are the parts that a later request replaces, all three at once. Leaving out the
    // caption empties it, and leaving out is_challenge turns the challenge off.
    const chosen = { chart, caption, isChallenge: !!told.is_challenge };
    let pick = ownPick(owner);
    // Changing a pick within its week keeps its id, time and week. A pick from an earlier week
    // isn't found by ownPick, so it stays as it was and a new one is made.
    if (pick) Object.assign(pick, chosen);
    else {
      pick = { id: nextId(), owner, at, week: weekKeyOf(at), ...chosen };
      // Put at the front of the stored array, so new picks are listed first.
      all.unshift(pick);
    }
    return c.json(asPick(world(), pick, owner));
  });

  app.get("/api/social/song-of-week/:id", (c) => {
    const pick = asked(c);
    // Takes the owner's last play on the chart that wasn't a stage break, from whatever week. Last
    // means last in stored order.
    const latest = world()
      .plays.on(pick.chart.id)
      .findLast(({ player, result }) => player === pick.owner && !result.is_stage_break);
    return c.json({
      ...asPick(world(), pick, c.get("user")),
      is_owner: pick.owner === c.get("user"),
      linked_play: latest ? asLinkedPlay(latest) : null,
      challenge_standings: pick.isChallenge ? standings(world(), pick) : [],
    } satisfies SongOfWeekPick);
  });

  const threadOf = (pick: StoredPick) => commentsOf(world()).on(pickTopic(pick));
  const asComment = ({ id, parent, author, content, at }: ReturnType<typeof threadOf>[number]) =>
    ({
      id,
      parent_id: parent?.id ?? null,
      ...bylineOf(author),
      content,
      created_at: serverTime(at),
    }) satisfies Comment;

  // Unlike elsewhere, replies stand beside what they answer.
  app.get("/api/social/song-of-week/:id/comments", (c) =>
    c.json(threadOf(asked(c)).map(asComment)),
  );

  app.post("/api/social/song-of-week/:id/comments", async (c) => {
    const author = writer(c);
    const pick = asked(c);
    const { content, parent_id } = await c.req.json<{ content?: string; parent_id?: string }>();
    if (!content?.trim()) return refuse(400, "Write something first");
    // Looked up in this pick's thread alone, so a reply can't point at a comment made elsewhere.
    // Both ids are turned into strings before they are compared.
    const parent = threadOf(pick).find(({ id }) => String(id) === String(parent_id));
    if (parent_id && !parent) return refuse(404, "No such comment");
    const comment = commentsOf(world()).add({ topic: pickTopic(pick), author, content, parent });
    notify(world(), parent?.author, replied(comment));
    // An owner who wrote the comment being answered is told of the reply, and not a second time of
    // a comment on their pick.
    if (parent?.author !== pick.owner) notify(world(), pick.owner, commented(comment));
    return c.json(asComment(comment), 201);
  });

  app.delete("/api/social/song-of-week/comments/:comment", (c) => {
    const user = caller(c);
    const comment = commentsOf(world()).find(c.req.param("comment"));
    // Comments on other topics share the same store, so the type is checked as well as the id.
    // This also assures the compiler that the topic has an owner for the next test.
    if (comment?.topic.type !== "song_of_week") return refuse(404, "No such comment");
    // The comment's author, the pick's owner and admins may delete it.
    if (user !== comment.author && user !== comment.topic.owner && !isAdmin(user)) {
      return refuse(403, "This isn't your comment");
    }
    // Its replies stay.
    const thread = commentsOf(world()).on(comment.topic);
    // Removes the comment from the thread in place, which needs the store to hand out its own
    // array here. The lookup by identity works because the comment came from the same store.
    thread.splice(thread.indexOf(comment), 1);
    const { author: from, content, topic } = comment;
    // The notice is described by author, link and excerpt, not by a comment id, so these must be
    // formed as they were when it was sent.
    takeBack(world(), { from, link: topic.link, message: excerpt(content) });
    return c.json({ ok: true });
  });
};
