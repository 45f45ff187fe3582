/*
 * Makes up the watchlists of a world's first player and works out on which boards a player is.
 * Example players are found by their standing on the boards of the same world, not by fixed names,
 * and only their names go into a watchlist. The builder hands out `nextEntry` beside `create`, so
 * that entries added later draw ids from the same sequence as those made here.
 */
import type { PumbilityMetric } from "@/api/records/boards";
import type { Account } from "./accounts.ts";
import { type BoardPlayer, boardBests, boardSize, boardsOf, metrics } from "./boards/players.ts";
import { createIds } from "./ids.ts";
import { kept } from "./kept.ts";
import type { World } from "./world.ts";

/** Boards know players by name only, and names change: an entry may belong to nobody any more. */
type WatchedPlayer = { id: number; name: string };

export type WorldWatchlist = { id: number; owner: Account; name: string; players: WatchedPlayer[] };

/** On which of the three boards somebody is. */
export const ranksOf = (world: World, player: BoardPlayer) =>
  metrics.flatMap((metric) => {
    // A standing can be far below the board. Places up to and including `boardSize` count; a lower
    // one, or none at all, adds nothing.
    const standing = boardsOf(world).standing(player, metric);
    return standing && standing.place <= boardSize ? { metric, ...standing } : [];
  });

/** One player of each kind that a watchlist words differently. */
function findExamples(world: World) {
  const { board, players, standing } = boardsOf(world);
  const strangers = players.filter(({ account }) => !account);
  // True for exactly the wanted boards, so with none wanted the player has to be on no board. The
  // names are compared as one joined text, so `wanted` must follow the order of `metrics`.
  const isOn = (player: BoardPlayer, ...wanted: PumbilityMetric[]) =>
    ranksOf(world, player)
      .map(({ metric }) => metric)
      .join() === wanted.join();
  const examples = [
    board("overall")[0]?.player,
    board("overall")[640]?.player,
    strangers.find((player) => isOn(player, "singles")),
    strangers.find((player) => isOn(player, "doubles")),
    strangers.find((player) => isOn(player, "overall", "doubles")),
    // Just outside of all boards.
    strangers.find((player) => isOn(player) && (standing(player, "overall")?.place ?? 0) > 1_000),
    strangers.findLast((player) => isOn(player) && boardBests(player).length > 1),
  ];
  // A search without a result is left out instead of giving an entry without a name. A player
  // found by two searches stays in twice.
  return examples.flatMap((player) => player?.name ?? []);
}

export const watchlistsOf = kept((world) => {
  const nextId = createIds("watchlist");
  const nextEntry = createIds("watched player");
  const all: WorldWatchlist[] = [];
  const [owner] = world.players as [Account];
  const friends = ["THEO.PADS", "SITI.R", "RAVI_P", "LEMONADE"];

  const create = (owner: Account, name: string, names: readonly string[] = []) => {
    const players = names.map((name) => ({ id: nextEntry(), name }));
    const watchlist: WorldWatchlist = { id: nextId(), owner, name, players };
    all.push(watchlist);
    return watchlist;
  };

  // Four friends, up to seven examples and one more name: at most twelve entries.
  create(owner, "To catch this year", [...friends, ...findExamples(world), "MOONCAKE"]);
  create(owner, "The one and only", ["LEMONADE"]);
  create(owner, "Doubles night");
  return { all, create, nextEntry };
});
