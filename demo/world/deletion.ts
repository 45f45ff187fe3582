/*
 * Removes an account and its traces from each area of the world, one after the other. leave first
 * calls createAll, then clears posts, comments and chart talk through removeWords, then the
 * remaining areas, and drops the account itself near the end. Areas with their own rules are asked
 * to forget the account; plain lists are filtered in place, so that others holding the same list
 * see the change.
 */
import type { Account } from "./accounts.ts";
import { chartTalkOf } from "./charts/talk.ts";
import { commentsOf } from "./comments.ts";
import { eventsOf } from "./events.ts";
import { feedOf } from "./feed/feed.ts";
import { createAll } from "./kept.ts";
import { liveRoomsOf } from "./live/rooms.ts";
import { conversationsOf } from "./messages/messages.ts";
import { storiesOf } from "./messages/stories.ts";
import { takeBack } from "./notify.ts";
import { piugameOf } from "./piugame.ts";
import { reportsOf } from "./reports.ts";
import { shoesOf } from "./shoes.ts";
import { tournamentsOf } from "./tournaments/tournaments.ts";
import { bookingsOf } from "./venue/bookings.ts";
import { visitsOf } from "./venue/visits.ts";
import type { World } from "./world.ts";
import { mapVenuesOf } from "./worldMax/venues.ts";

/** Keeps the others, in the same list: several areas share it. */
function removeFrom<T>(list: T[], isGone: (each: T) => boolean) {
  // The filtered copy is complete before splice empties the list, so nothing is lost on the way.
  list.splice(0, list.length, ...list.filter((each) => !isGone(each)));
}

function removeWords(world: World, account: Account) {
  const feed = feedOf(world);
  // The set joins both sources without handling a post twice, and is a copy, so removing posts
  // does not disturb the loop. Pumps are taken off other people's posts too.
  for (const item of new Set([...feed.recent(), ...feed.postsOf(account)])) {
    item.pumps.delete(account);
    if (item.owner === account) feed.remove(item);
  }
  const comments = commentsOf(world);
  // A reply may already have gone with its parent; removing it again finds nothing in the thread
  // and does no harm.
  for (const comment of comments.all()) {
    comment.pumps.delete(account);
    if (comment.author === account) comments.remove(comment);
  }
  const { votes, notes, suggestions, videos } = chartTalkOf(world);
  // Votes are keyed by player id, while the notes below hold the account, hence the different
  // comparisons.
  for (const ofChart of votes.values()) ofChart.delete(account.id);
  removeFrom(notes, ({ author }) => author === account);
  removeFrom(suggestions, ({ userId }) => userId === account.id);
  removeFrom(videos, ({ userId }) => userId === account.id);
}

/** Deletes an account with everything that others could still see of it. */
export function leave(world: World, account: Account) {
  createAll(world);
  removeWords(world, account);
  for (const conversation of conversationsOf(world).of(account)) {
    conversationsOf(world).leave(conversation, account);
  }
  storiesOf(world).forget(account);
  liveRoomsOf(world).forget(account);
  const shoes = shoesOf(world);
  // filter makes a new array, so shoes.remove can change the pairs during the loop.
  for (const pair of shoes.pairs.filter(({ owner }) => owner === account)) shoes.remove(pair);
  for (const { rsvps } of eventsOf(world)) rsvps.delete(account);
  removeFrom(reportsOf(world).all, ({ reporter }) => reporter === account);
  tournamentsOf(world).forget(account);
  mapVenuesOf(world).forget(account);
  removeFrom(visitsOf(world).all, ({ member }) => member === account);
  removeFrom(bookingsOf(world).all, ({ member }) => member === account);
  piugameOf(world).unlink(account);
  world.plays.removeAll(account);

  world.removeAccount(account);
  // Names only the sender, without the link and message that narrow it down when a single comment
  // is removed.
  takeBack(world, { from: account });
  for (const other of world.accounts) {
    // follows holds ids, whereas blocked holds objects with an id, so each needs its own way of
    // removal.
    other.follows.delete(account.id);
    removeFrom(other.blocked, ({ id }) => id === account.id);
  }
}
