/*
 * Starts timers on which members act by themselves: they buy a card, come or go, or report a post.
 * It adds no routes. Each tick takes the current world and a random regular and hands both to one
 * action, which does nothing if it finds nothing to act on.
 */
import type { Endpoints } from "../../call.ts";
import type { Account } from "../../world/accounts.ts";
import { feedOf } from "../../world/feed/feed.ts";
import { pace } from "../../world/pace.ts";
import { reportsOf } from "../../world/reports.ts";
import { accessOf } from "../../world/venue/access.ts";
import { paymentsOf } from "../../world/venue/payments.ts";
import { shopOf } from "../../world/venue/shop.ts";
import { cabinets } from "../../world/venue/venue.ts";
import { visitsOf } from "../../world/venue/visits.ts";
import type { World } from "../../world/world.ts";

/** Of the card with the largest stock, so that it goes on for long. */
function buyCard(world: World, member: Account) {
  const [card] = shopOf(world)
    .active()
    .sort((a, b) => b.stock - a.stock);
  // Covers both having no active card and having only sold-out ones.
  if (!card?.stock) return;
  const items = [{ product_id: card.id, qty: 1 }];
  paymentsOf(world).pay(shopOf(world).place(member, { items, fulfilment: "collect" }), 0);
}

/** Whoever has been there longest goes once it is full. */
function comeOrGo(world: World) {
  const { present, checkIn, checkOut } = visitsOf(world);
  const there = present().map(({ member }) => member);
  const [earliest] = there;
  // The limit is drawn anew on each tick, so the crowd keeps rising and falling instead of
  // stopping at one size. The regular picked by the timer plays no part here.
  if (earliest && there.length > world.random.int(4, 9)) return checkOut(earliest);
  const others = world.regulars.filter(
    (each) => !there.includes(each) && accessOf(world).rightOf(each),
  );
  return checkIn(world.random.pick(others), world.random.pick(cabinets));
}

function reportPost(world: World, member: Account) {
  // Nobody reports their own post. A post without an owner may be picked, hence the null below.
  const posts = feedOf(world)
    .recent()
    .filter(({ type, owner }) => type === "post" && owner !== member);
  if (!posts.length) return;
  const { type, id, owner, about = "" } = world.random.pick(posts);
  reportsOf(world).add(member, {
    target_type: type,
    target_id: id,
    target_user_id: owner?.id ?? null,
    reason: "spam",
    details: "",
    context: { excerpt: about, source: "feed", platform: "android" },
  });
}

/** With `BUSY=1`, members go on while the staff look at a panel. */
export const endpoints: Endpoints = (_, world) => {
  // Any text that isn't empty counts as set, even `0`.
  if (!process.env.BUSY) return;
  const every = (seconds: number, act: (world: World, member: Account) => unknown) => {
    const next = () => act(world(), world().random.pick(world().regulars));
    // `unref` keeps these timers from holding the process open. The pace is read once, when the
    // timer starts: 20 seconds at a factor of 0.5 become 10.
    setInterval(next, seconds * 1_000 * pace.factor).unref();
  };
  every(20, buyCard);
  every(20, comeOrGo);
  every(40, reportPost);
};
