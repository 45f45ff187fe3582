/*
 * Keeps lists of player names for their owners and fills them in from the boards whenever they are
 * asked for. A list stores only an id and a name for each player; ranks, ratings and pictures are
 * looked up anew through boardsOf for each answer, so they follow the boards. Handlers reach a
 * list through ownOnes, which leaves out other people's lists, and the changes are made directly
 * on the world's arrays and objects.
 */
import type { BoardImprovements } from "@/api/records/progress";
import type {
  PlayerSearch,
  PlayerSearchHit,
  WatchlistDetail,
  WatchlistPlayer,
  WatchlistStanding,
  WatchlistSummary,
  Watchlists,
} from "@/api/records/watchlists";
import { type Call, caller, type Endpoints, refuse } from "../call.ts";
import { improvementsOf } from "../world/boards/moves.ts";
import {
  type BoardPlayer,
  boardBests,
  boardSize,
  boardsOf,
  metrics,
  movesOf,
} from "../world/boards/players.ts";
import { ranksOf, type WorldWatchlist, watchlistsOf } from "../world/watchlists.ts";
import type { World } from "../world/world.ts";

/** Only a little further down than the boards show does the site still tell ratings. */
const knownSize = boardSize + 20;

/**
 * Gives one standing for each metric, or null where there is nothing to tell. The keys are present
 * in either case, so a null differs from the empty object that asPlayer gives for a name the
 * boards do not know.
 */
function standingsOf(world: World, player: BoardPlayer) {
  const boards = boardsOf(world);
  const standingOn = (metric: (typeof metrics)[number]): WatchlistStanding | null => {
    const standing = boards.standing(player, metric);
    // A player without an account is told only down to knownSize; one with an account has no such
    // limit.
    if (!standing || (!player.account && standing.place > knownSize)) return null;
    const { place, rating } = standing;
    // Past the end of the board the rating is still told, but the rank is 0, which stands for "not
    // ranked" in the sorting below.
    if (place > boardSize) {
      return { rank: 0, pumbility: rating, source: player.account ? "tavoro_sync" : "official" };
    }
    // A rise is positive for moving up: place 5 after a rise of 3 means place 8 before.
    const rise = boards.rise(player, metric);
    return {
      rank: place,
      pumbility: rating,
      prev_rank: place + rise,
      rank_delta: rise,
      source: "official",
    };
  };
  return Object.fromEntries(metrics.map((metric) => [metric, standingOn(metric)]));
}

function asPlayer(world: World, { id, name }: WorldWatchlist["players"][number]): WatchlistPlayer {
  // The name is the only link to the boards. If it finds nobody, the entry stays on the list with
  // nulls and without standings, so that it can still be seen and removed.
  const player = boardsOf(world).player(name);
  const user = world.account(player?.account?.id);
  return {
    id,
    player_name: name,
    user_id: user?.id ?? null,
    avatar: user?.avatar ?? null,
    piugame_avatar_url: player?.avatar ?? null,
    is_local_user: !!user,
    over_board_charts: player ? boardBests(player).length : 0,
    standings: player ? standingsOf(world, player) : {},
  };
}

/**
 * The "||" is needed, not "??": a rank of 0 has to become Infinity too, or players off the board
 * would sort ahead of the first.
 */
const overallRank = ({ standings }: WatchlistPlayer) => standings?.overall?.rank || Infinity;

/** With its ranked players first, best first. */
function asSummary(world: World, { id, name, players }: WorldWatchlist): WatchlistSummary {
  // For two unranked players the subtraction gives NaN, which sort takes as equal, so they keep
  // the order in which they were added.
  const told = players
    .map((player) => asPlayer(world, player))
    .sort((a, b) => overallRank(a) - overallRank(b));
  return {
    id,
    name,
    playerCount: told.length,
    rankedCount: told.filter((player) => overallRank(player) < Infinity).length,
    players: told,
  };
}

function asHit(world: World, player: BoardPlayer): PlayerSearchHit {
  // The lowest place over the player's ranks is the best one. Somebody without ranks leaves this
  // undefined and gets 0 for rank and rating.
  const [best] = ranksOf(world, player).sort((a, b) => a.place - b.place);
  const user = world.account(player.account?.id);
  return {
    name_key: player.name.toLowerCase(),
    player_name: player.name,
    best_rank: best?.place ?? 0,
    pumbility: best?.rating ?? 0,
    is_local_user: !!user,
    user_id: user?.id ?? null,
    piugame_avatar_url: player.avatar,
  };
}

/**
 * Used both to hide watched players from the search and to keep a name from being added twice, so
 * the two agree on what is the same name.
 */
const sameName = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

/** Lists of players whose ranks somebody follows. */
export const endpoints: Endpoints = (app, world) => {
  // Compares account objects, not ids.
  const ownOnes = (c: Call) => {
    const owner = caller(c);
    return watchlistsOf(world()).all.filter((each) => each.owner === owner);
  };
  const find = (c: Call) => ownOnes(c).find(({ id }) => String(id) === c.req.param("id"));
  // Somebody else's list gives the same 404 as one that does not exist.
  const own = (c: Call) => find(c) ?? refuse(404, "Watchlist not found");
  // Spaces at the ends are cut first, so a name of nothing but spaces is refused like a missing
  // one.
  const nameIn = async (c: Call) => {
    const { name } = await c.req.json<{ name?: string }>();
    return String(name ?? "").trim() || refuse(400, "A watchlist needs a name");
  };

  app.get("/api/watchlists", (c) =>
    c.json({
      watchlists: ownOnes(c).map((watchlist) => asSummary(world(), watchlist)),
    } satisfies Watchlists),
  );

  app.post("/api/watchlists", async (c) => {
    const watchlist = watchlistsOf(world()).create(caller(c), await nameIn(c));
    return c.json({ watchlist: asSummary(world(), watchlist) });
  });

  app.patch("/api/watchlists/:id", async (c) => {
    const watchlist = own(c);
    // The name is assigned only after it has been read and accepted; a refused one leaves the old
    // name in place.
    watchlist.name = await nameIn(c);
    return c.json({ watchlist: asSummary(world(), watchlist) });
  });

  app.delete("/api/watchlists/:id", (c) => {
    const { all } = watchlistsOf(world());
    // The list is looked up before anything is cut, so a refusal leaves the array as it was.
    all.splice(all.indexOf(own(c)), 1);
    return c.json({ success: true });
  });

  app.get("/api/watchlists/:id", (c) => {
    // Uses find and not own: an unknown list is answered with an empty object instead of a 404.
    const watchlist = find(c);
    return c.json<WatchlistDetail>(watchlist ? { watchlist: asSummary(world(), watchlist) } : {});
  });

  app.get("/api/watchlists/:id/differentials", (c) => {
    // A name the boards do not know becomes an empty array, which flatMap drops. The moves of the
    // remaining players are then put into one list, sorted by time as text with the latest first,
    // and cut to 40.
    const items = own(c)
      .players.flatMap(({ name }) => boardsOf(world()).player(name) ?? [])
      .flatMap((player) => improvementsOf(movesOf(world(), player), player.name, c.req.query()))
      .sort((a, b) => String(b.detected_at).localeCompare(String(a.detected_at)));
    return c.json({ items: items.slice(0, 40) } satisfies BoardImprovements);
  });

  app.get("/api/watchlists/search/players", (c) => {
    caller(c);
    const { q = "", watchlist_id, limit } = c.req.query();
    // An empty search text is contained in each name, so it finds everybody not yet watched, up to
    // the limit.
    const text = q.trim().toLowerCase();
    // Without a list id, or with one that is not the caller's, nobody is left out.
    const watched = ownOnes(c).find(({ id }) => String(id) === watchlist_id)?.players ?? [];
    // In the sorting, a best rank of 0 counts as knownSize; as a plain 0 it would put the unranked
    // on top. The cut to the limit comes last, so it keeps the best of all the hits.
    const hits = boardsOf(world())
      .players.filter((player) => player.name.toLowerCase().includes(text))
      .filter((player) => !watched.some(({ name }) => sameName(name, player.name)))
      .map((player) => asHit(world(), player))
      .sort((a, b) => (a.best_rank || knownSize) - (b.best_rank || knownSize));
    return c.json({ players: hits.slice(0, Number(limit) || 20) } satisfies PlayerSearch);
  });

  app.post("/api/watchlists/:id/players", async (c) => {
    const { players } = own(c);
    const { playerName = "", userId } = await c.req.json<{
      playerName?: string;
      userId?: string;
    }>();
    const player =
      boardsOf(world()).player(playerName, userId) ??
      refuse(404, "Nobody on the boards has that name");
    // Adding somebody twice changes nothing and still succeeds. The name compared and stored is
    // the one from the boards, not the one typed.
    if (!players.some(({ name }) => sameName(name, player.name))) {
      players.push({ id: watchlistsOf(world()).nextEntry(), name: player.name });
    }
    return c.json({ success: true });
  });

  app.delete("/api/watchlists/:id/players/:entry", (c) => {
    const { players } = own(c);
    // The id is that of the entry on this list, not that of a player or an account.
    const index = players.findIndex(({ id }) => String(id) === c.req.param("entry"));
    if (index < 0) return refuse(404, "Not on this watchlist");
    players.splice(index, 1);
    return c.json({ success: true });
  });
};
