/*
 * Fills and reads a player's tray of notifications. The first reading for an account recalls
 * events from before the start, turns them into notifications and marks the older ones as read;
 * later readings only filter and sort what is there. Beaten scores take two paths: those from
 * before the start are searched for in the earlier plays, and new ones are reported by a listener
 * as plays arrive. Both use the same test for who was overtaken.
 */
import { isSystemUsername } from "@/kit/people/systemAccount";
import { isAdmin } from "@/shell/access";
import { type Account, hiddenFrom } from "./accounts.ts";
import { commentsOf } from "./comments.ts";
import { beat, commented, followed, pumped, replied, type Victory } from "./deeds.ts";
import { feedOf } from "./feed/feed.ts";
import { kept } from "./kept.ts";
import { type News, notificationsOf, notify } from "./notify.ts";
import type { Plays, Progress } from "./plays.ts";
import { reportsOf } from "./reports.ts";
import { isPass } from "./scoring.ts";
import { sessionsOf } from "./sessions.ts";
import { day, hour, minute } from "./time.ts";
import type { World } from "./world.ts";

/** The players whose best on that chart was overtaken. */
function victories(plays: Plays, { play, before }: Progress): Victory[] {
  // A set, since a rival may have played the chart many times but has only one best on it.
  const rivals = new Set(plays.on(play.chart.id).map(({ player }) => player));
  rivals.delete(play.player);
  // Only rivals passed by this very play count. If the player's best goes from 950,000 to 970,000,
  // a rival at 960,000 has been overtaken now, while one at 940,000 was behind already.
  return [...rivals]
    .flatMap(({ id }) => plays.bests(id).get(play.chart.id) ?? [])
    .filter(
      ({ result, at }) =>
        isPass(result) &&
        at < play.at &&
        result.score < play.result.score &&
        result.score >= (before?.result.score ?? 0),
    )
    .map((beaten) => ({ play, beaten }));
}

/** Accounts whose tray has been filled with earlier events. Also starts notifying players whose scores are beaten. */
const toldOf = kept((world) => {
  world.plays.onArrival(({ progress, at }) => {
    const won = progress.flatMap((each) => victories(world.plays, each));
    // One notification for each loser, however many of their scores fell in the same arrival. A
    // group has at least one member, which is what the cast relies on.
    for (const [loser, all] of Map.groupBy(won, ({ beaten }) => beaten.player)) {
      notify(world, loser, beat(all as [Victory], at));
    }
  });
  return new Set<Account>();
});

/** The last time somebody beat one of their scores. */
function lastDefeat({ plays: { start: plays } }: World, loser: Account) {
  // Copies the list first, because reversing works in place and would turn round the shared plays.
  for (const play of [...plays.all].reverse()) {
    if (play.player === loser || !isPass(play.result)) continue;
    if (!plays.bests(loser.id).has(play.chart.id)) continue;
    // Rebuilds what the winner's best was before this play, as the test for victories needs it.
    // Without an earlier pass it is undefined and counts as 0.
    const earlier = plays
      .on(play.chart.id)
      .filter(({ player, at, result }) => player === play.player && at < play.at && isPass(result))
      .sort((a, b) => b.result.score - a.result.score);
    const won = victories(plays, { play, before: earlier[0] });
    const defeat = won.find(({ beaten }) => beaten.player === loser);
    if (defeat) return defeat;
  }
}

/** Notifications from the service itself. */
function serviceNews(world: World, to: Account): News[] {
  const [evening] = sessionsOf(world.plays.start, to);
  // Without a session there is no news at all, not even that of the weekly challenge.
  if (!evening) return [];
  const week = feedOf(world)
    .recent()
    .find(({ owner }) => isSystemUsername(owner?.username));
  return [
    {
      title: "Your scores are in",
      message: `${evening.length} new plays were imported.`,
      link: "/profile",
      at: Math.max(...evening.map(({ at }) => at)) + 20 * minute,
    },
    {
      title: "The weekly challenge has begun",
      message: "Here is how the last one went.",
      link: week?.link,
      at: week?.at,
    },
  ];
}

/** Notifications from before the start: the latest of each kind. */
function recall(world: World, to: Account): News[] {
  const { start, accounts, regulars } = world;
  // Anyone who isn't among the regulars gets this one welcome and nothing from the feed.
  if (!regulars.includes(to)) {
    const message = "Link your scores to see them here.";
    return [{ title: "Welcome to Tavoro", message, link: "/account", at: to.created_at }];
  }
  const items = feedOf(world).recent();
  const own = items.filter(({ owner }) => owner === to);
  const commentsOn = (some: typeof items) => some.flatMap((item) => commentsOf(world).on(item));
  const defeat = lastDefeat(world, to);
  const hidden = hiddenFrom(to, accounts);
  // One list for each kind of event, so that the step below can pick the latest of each. Follows
  // get made-up times: the first fan 26 hours before the start, the second 52.
  const deeds = [
    own.flatMap((item) => [...item.pumps].map(([fan, at]) => pumped(item, fan, at))),
    commentsOn(own)
      .filter(({ parent }) => parent?.author !== to)
      .map(commented),
    commentsOn(items)
      .filter(({ parent }) => parent?.author === to)
      .map(replied),
    regulars
      .filter(({ follows }) => follows.has(to.id))
      .map((fan, index) => followed(fan, start - 26 * (index + 1) * hour)),
    defeat ? [beat([defeat], defeat.play.at + 20 * minute)] : [],
  ].flatMap((kind) => {
    // Leaves out the player's own deeds, those of hidden accounts, and whatever happened after the
    // start.
    const seen = kind.filter(
      ({ from, at }) => from && from !== to && !hidden.includes(from.id) && at <= start,
    );
    return seen.sort((a, b) => b.at - a.at).slice(0, 1);
  });
  const message = "Your membership is active.";
  return [
    ...deeds,
    ...serviceNews(world, to),
    { title: "Welcome to the dojo", message, at: to.created_at },
  ];
}

/** A player's notifications, latest first, without those from hidden players. */
export function trayOf(world: World, to: Account) {
  // Has to be asked for even when the account is known, as this is also what sets up the listener
  // for beaten scores.
  const told = toldOf(world);
  // A function rather than a list, because it is needed both before and after notifications are
  // marked, and hidden players are looked up afresh.
  const read = () => {
    const hidden = hiddenFrom(to, world.accounts);
    return notificationsOf(world)
      .all.filter(
        (each) => each.to === to && !each.dismissed && !hidden.includes(each.from?.id ?? ""),
      )
      .sort((a, b) => b.at - a.at);
  };
  if (!told.has(to)) {
    // Marked before the recall, so that an account is filled only once.
    told.add(to);
    // Called only for what it does; the result isn't used here.
    if (isAdmin(to)) reportsOf(world);
    for (const news of recall(world, to)) notify(world, to, news);
    // Read again after the recall, as the new notifications are only now in the list. Filtering
    // keeps the same objects, so marking them as read changes the stored ones.
    const older = read().filter(({ at }) => at <= world.start - 2 * day);
    for (const notification of older) notification.read = true;
  }
  return read();
}

/** The number of pending invitations. */
export const invitationsOf = kept(({ byName }) => new Map([[byName("santi"), 1]]));
