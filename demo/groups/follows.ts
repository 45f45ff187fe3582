/*
 * Keeps the follow graph and counts what surrounds a player. Each account holds the ids that it
 * follows, and that is the only record of a follow. Followers are therefore found by searching the
 * accounts, and a follow or unfollow changes just the caller's side.
 */
import type { SocialCounts } from "@/api/records/social";
import { type Call, caller, type Endpoints, refuse } from "../call.ts";
import { asPerson, hiddenFrom } from "../world/accounts.ts";
import { followed } from "../world/deeds.ts";
import { feedOf } from "../world/feed/feed.ts";
import { notify } from "../world/notify.ts";
import { serverTime } from "../world/time.ts";

/** Who follows whom. */
export const endpoints: Endpoints = (app, world) => {
  const asked = (c: Call) =>
    world().account(c.req.param("userId")) ?? refuse(404, "No such player");
  // Goes through all accounts on each call, so no second list has to be kept in step.
  const followersOf = (userId: string) =>
    world().accounts.filter(({ follows }) => follows.has(userId));

  // Ids without an account are dropped here, while following_count below still counts them.
  app.get("/api/social/following/:userId", (c) =>
    c.json([...asked(c).follows].flatMap((id) => world().account(id) ?? []).map(asPerson)),
  );

  app.get("/api/social/followers/:userId", (c) => c.json(followersOf(asked(c).id).map(asPerson)));

  app.get("/api/social/follow-status/:userId", (c) =>
    c.json({ following: caller(c).follows.has(asked(c).id) }),
  );

  app.post("/api/social/follow/:userId", (c) => {
    const [user, other] = [caller(c), asked(c)];
    if (other === user) return refuse(400, "You can't follow yourself");
    if (hiddenFrom(user, world().accounts).includes(other.id)) {
      return refuse(403, "You can't follow this player");
    }
    user.follows.add(other.id);
    notify(world(), other, followed(user));
    return c.json({ following: true });
  });

  app.delete("/api/social/follow/:userId", (c) => {
    // Removing an id that isn't followed changes nothing, so the request can be repeated.
    caller(c).follows.delete(asked(c).id);
    return c.json({ following: false });
  });

  app.get("/api/social/counts/:userId", (c) => {
    const user = asked(c);
    const feed = feedOf(world());
    const posts = feed.postsOf(user);
    // Takes the first post as the latest, which relies on postsOf listing the newest first.
    const [latest] = posts;
    return c.json({
      posts_count: posts.length,
      followers_count: followersOf(user.id).length,
      following_count: user.follows.size,
      total_pumps: feed.itemsOf(user).reduce((sum, { pumps }) => sum + pumps.size, 0),
      last_post_at: latest ? serverTime(latest.at) : null,
    } satisfies SocialCounts);
  });
};
