/*
 * Checks that the rating board, the player sheet and the profile agree about a player, which kinds
 * of rank a viewer can have, and that watchlists belong to their owner. Everything goes through
 * requests, so the figures compared are those that the pages receive. The watchlist test starts
 * from an account without lists and removes what it created.
 */
import type { PlayerSheetData, PumbilityBoardPage } from "@/api/records/boards";
import type { PumbilityBreakdown } from "@/api/records/pumbility";
import type { PlayerSearch, WatchlistDetail, Watchlists } from "@/api/records/watchlists";
import { createAsk } from "./ask";
import { createService } from "./service";

const service = createService();
const ask = createAsk(service);
const boards = "/api/piugame/leaderboards/pumbility";

test("a player has the same rating on the board, the sheet and the profile", async () => {
  const mina = service.world.byName("mina");
  const { answer: board } = await ask<PumbilityBoardPage>(`${boards}?page=1&limit=1000`, "mina");
  // A thousand rows with a thousand different names: nobody is listed twice, and the page is full.
  expect(new Set(board.rows?.map(({ username }) => username)).size).toBe(1000);
  const row = board.rows?.find(({ user_id }) => user_id === mina?.id);
  const sheet = await ask<PlayerSheetData>(`${boards}/player-sheet?player_name=mina`, "mina");
  const profile = await ask<PumbilityBreakdown>(`/api/piugame/pumbility/${mina?.id}`, "mina");
  expect(board.current_user).toMatchObject({ global_rank: row?.rank });
  expect(sheet.answer).toMatchObject({
    global_rank: row?.rank,
    global_pumbility: row?.overall_pumbility,
  });
  expect(profile.answer).toMatchObject({
    ranking: row?.rank,
    official_pumbility: row?.overall_pumbility,
  });
});

test("viewers have a rank on the board, a projected one, one read live, or none", async () => {
  // Sorts a viewer into one of the cases by `current_user` and `official_rank`. The page holds a
  // single row, so the rows themselves are of no use here.
  const seen = async (name: string) => {
    const { answer } = await ask<PumbilityBoardPage>(`${boards}?limit=1`, name);
    const { current_user: own, official_rank } = answer;
    // Equal ranks mean a place of one's own on the board. Otherwise a `global_rank` of 0 falls
    // through the `&&` and is returned as 0, which is what brickfoot gets; any other number gives
    // "projected".
    if (own) return own.sort_rank === own.global_rank ? "ranked" : own.global_rank && "projected";
    return official_rank ? "live" : undefined;
  };
  expect(await Promise.all(["mina", "twelve", "brickfoot", "admin", "newcomer"].map(seen))).toEqual(
    ["ranked", "projected", 0, "live", undefined],
  );
});

test("watchlists keep what is written, for their owner only", async () => {
  const list = async (name: string) =>
    (await ask<Watchlists>("/api/watchlists", name)).answer.watchlists ?? [];
  expect((await list("mina")).map(({ playerCount }) => playerCount)).toEqual([12, 1, 0]);

  await ask("/api/watchlists", "newcomer", "POST", { name: "Idols" });
  const [idols] = await list("newcomer");
  const path = `/api/watchlists/${idols?.id}`;
  const search = `/api/watchlists/search/players?q=otter&watchlist_id=${idols?.id}`;
  // Searches anew at each call. Because the request names the watchlist, a player who has been
  // added to it no longer turns up.
  const found = async () => (await ask<PlayerSearch>(search, "newcomer")).answer.players ?? [];
  const [hit] = await found();
  await ask(`${path}/players`, "newcomer", "POST", { playerName: hit?.player_name });
  await ask(path, "newcomer", "PATCH", { name: "Heroes" });
  const { answer } = await ask<WatchlistDetail>(path, "newcomer");
  expect(answer.watchlist).toMatchObject({
    name: "Heroes",
    players: [{ player_name: hit?.player_name }],
  });
  expect(await found()).not.toContainEqual(hit);

  // Reading someone else's list gives an empty answer, whereas deleting it gives a 404.
  expect((await ask<WatchlistDetail>(path, "mina")).answer).toEqual({});
  expect((await ask(path, "mina", "DELETE")).status).toBe(404);
  // A player is removed by the id of the entry in the list, though added by name.
  await ask(`${path}/players/${answer.watchlist?.players?.[0]?.id}`, "newcomer", "DELETE");
  expect((await list("newcomer"))[0]?.playerCount).toBe(0);
  await ask(path, "newcomer", "DELETE");
  expect(await list("newcomer")).toEqual([]);
});
