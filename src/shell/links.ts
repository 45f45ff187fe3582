/*
 * Builds the addresses of the app's pages as strings, so that callers name a page instead of
 * spelling out its path. One factory makes the fixed addresses and another those that hold an id;
 * both return a function that takes an optional query and passes it to `withQuery`. Nothing opens
 * here: the result goes to a function such as `openPath`, or into data such as the menu's entries.
 */
import { type Id, withQuery } from "@/api/address";

/**
 * Taken from the second parameter of `withQuery`, so that a change in what it accepts shows up
 * here as a type error.
 */
type Query = Parameters<typeof withQuery>[1];

/** Query values that are missing are left out. */
const page =
  (address: string) =>
  (query: Query = {}) =>
    withQuery(address, query);

/**
 * The id is encoded, so a slash in it can't add a segment: `pageOf("/list", "/add")("a/b")` starts
 * from "/list/a%2Fb/add". The address and `below` go in as they are and must already be valid
 * parts of a path.
 */
const pageOf =
  (address: string, below = "") =>
  (id: Id, query: Query = {}) =>
    withQuery(`${address}/${encodeURIComponent(id)}${below}`, query);

/** The address of every page, for `openPath`. */
export const links = {
  home: page("/"),
  feed: page("/feed"),
  songs: page("/songs"),
  tiers: page("/tiers"),
  ownProfile: page("/profile"),

  login: page("/(auth)/login"),
  register: page("/(auth)/register"),
  forgotPassword: page("/(auth)/forgot-password"),
  resetPassword: page("/(auth)/reset-password"),

  account: page("/account"),
  deleteAccount: page("/delete-account"),
  piugameAccount: page("/piugame-account"),
  cardio: page("/cardio"),
  blockedUsers: page("/blocked-users"),
  changelog: page("/changelog"),

  activity: page("/activity"),
  posts: page("/posts"),
  post: pageOf("/post"),
  clear: pageOf("/clear"),
  upscore: pageOf("/upscore"),
  play: pageOf("/play"),

  // A name gets an "@" in front, which keeps a name made of digits apart from an id: the name "7"
  // gives "/profile/%407", the id 7 gives "/profile/7". If an object holds both, the name wins.
  profile: (who: { name: string } | { id: Id }) =>
    `/profile/${encodeURIComponent("name" in who ? `@${who.name}` : who.id)}`,
  editProfile: page("/profile/edit"),
  explore: page("/explore"),
  // The date becomes part of `below` and isn't encoded, so it must not hold a slash, "?" or "#".
  playerDay: (userId: Id, date: string) => pageOf("/player-day", `/${date}`)(userId),
  shoes: page("/shoes"),

  song: pageOf("/song"),
  songOfWeek: pageOf("/song-of-the-week"),
  chartSearch: page("/chart-search"),
  chartRandomizer: page("/chart-randomizer"),
  skills: page("/skill"),
  skill: pageOf("/skill"),
  tools: page("/tools"),
  tool: pageOf("/tools"),
  hypotheticalTitles: page("/tools/hypothetical-titles"),
  pumbilityExplained: page("/tools/pumbility-explained"),

  lists: page("/lists"),
  list: pageOf("/list"),
  bulkAdd: pageOf("/list", "/add"),
  sharedList: pageOf("/shared-list"),
  whatToPlay: page("/what-to-play"),

  leaderboards: page("/leaderboards"),
  headToHead: page("/head-to-head"),
  watchlist: pageOf("/watchlist"),
  weeklyChallenges: page("/weekly-challenges"),
  weeklyChallengesSummary: page("/weekly-challenges-summary"),
  practice: page("/v1a-voz"),

  messages: page("/messages"),
  conversation: pageOf("/conversation"),
  instagramConversation: pageOf("/instagram"),

  tournaments: page("/tournaments"),
  tournament: pageOf("/tournament"),
  tournamentPoster: pageOf("/tournament", "/poster"),
  match: pageOf("/match"),
  newBattle: page("/battle/new"),
  battle: pageOf("/battle"),
  liveSessions: page("/live"),
  live: pageOf("/live"),

  training: page("/training"),
  planSetup: page("/training-plan/setup"),
  planProgress: page("/training-plan/progress"),
  planDay: pageOf("/training-plan/day"),
  benchmark: page("/training-plan/benchmark"),

  dojo: page("/dojo"),
  checkIn: page("/dojo/check-in"),
  belts: page("/dojo/belts"),
  bookings: page("/dojo/bookings"),
  bookingDay: pageOf("/dojo/bookings"),
  fridge: page("/dojo/fridge"),
  membership: page("/dojo/membership"),
  visit: page("/dojo/visit"),
  shop: page("/shop"),
  shopOrders: page("/shop/orders"),

  events: page("/events"),
  event: pageOf("/events"),
  newEvent: page("/events/create"),
  worldMax: page("/world-max"),
  venue: pageOf("/world-max"),
  newVenue: page("/world-max/new"),
  editVenue: page("/world-max/edit"),
  controlPanel: page("/control-panel"),
};
