/*
 * Compares the admin statistics with the places where the same numbers can be seen: the song
 * sheets, the shop's payments, the fridge tabs and the players of a round-up. The first three
 * tests ask one shared service that is not reset, so the order paid in the second is still there
 * for the third. The last test needs no service and takes its round-up straight from a world of
 * its own.
 */
import type { PlatformStatsReport } from "@/api/records/platformStats";
import type { TavoroSongStats } from "@/api/records/songPlays";
import { sum } from "@/lib/numbers";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import { pace } from "./world/pace";
import { roundupOf } from "./world/platform/roundup";
import { paymentsOf } from "./world/venue/payments";
import { shopOf } from "./world/venue/shop";
import { createWorld } from "./world/world";

pace.factor = 0;

const service = createService();
const ask = createAsk(service);
/**
 * The window is glued on behind "top=25", so it has to begin with "&"; without one, no limits are
 * sent at all.
 */
const read = async (window = "") =>
  (await ask<PlatformStatsReport>(`/api/auth/admin/platform-stats?top=25${window}`, "bellhop"))
    .answer;

test("a song's figures are those of its own sheet, and the windows add up", async () => {
  const all = await read();
  for (const { title, plays, players } of all.top_songs.slice(0, 5)) {
    // Titles can hold spaces or signs such as "&", which would cut the query short if they were
    // not encoded.
    const path = `/api/songs/tavoro-song-stats?title=${encodeURIComponent(title)}`;
    const { answer } = await ask<TavoroSongStats>(path, "mina");
    expect([answer.total_plays, answer.players]).toEqual([plays, players]);
  }
  // The space at each end of the pattern asks for at least one grade before AAA and one after B,
  // so a list that starts or stops there fails.
  expect(all.by_grade.map(({ grade }) => grade).join(" ")).toMatch(/ AAA AA\+ AA A\+ A B /);
  // The first window ends on 19 July and the second starts on the 20th, so no day is left out or
  // counted twice. Their eras, put one behind the other, must equal the full list, which fails if
  // an era turns up in both.
  const parts = [await read("&to=2026-07-19"), await read("&from=2026-07-20&era=phoenix2")];
  expect(sum(parts.map(({ totals }) => totals.plays ?? 0))).toBe(all.totals.plays);
  expect(parts.flatMap(({ eras }) => eras)).toEqual(all.eras);
});

test("a paid shop order is in the money, and only then", async () => {
  const { world } = service;
  const [card] = shopOf(world).active();
  const before = (await read()).commerce;
  const items = [{ product_id: card?.id ?? 0, qty: 1 }];
  const payment = shopOf(world).place(world.byName("dax") as Account, {
    items,
    fulfilment: "collect",
  });
  // The whole commerce part is compared, so an order that is placed but unpaid may not move any
  // figure in it.
  expect((await read()).commerce).toEqual(before);
  await paymentsOf(world).pay(payment);
  const { total_pence, shop } = (await read()).commerce;
  expect(total_pence).toBe((before.total_pence ?? 0) + payment.pence);
  expect(shop.orders).toBe((before.shop.orders ?? 0) + 1);
});

test("drinks on open tabs are as many as the staff see in the fridge's panel", async () => {
  const path = "/api/fridge/admin/tabs";
  const { answer } = await ask<{ summary: { item_count: number } }>(path, "bellhop");
  expect((await read()).commerce.fridge.open_entries).toBe(answer.summary.item_count);
});

test("the open day fills each list of its round-up", () => {
  const world = createWorld(Date.UTC(2026, 11, 24, 14));
  const roundup = roundupOf(world, "2026-07-24", "2026-07-26");
  const { totals, players, top_scores, hardest_cleared, new_clears, upscores } = roundup;
  expect(top_scores.length).toBeGreaterThan(12);
  expect(hardest_cleared.length).toBeGreaterThan(8);
  expect(new_clears.length).toBeGreaterThan(10);
  expect(upscores.length).toBeGreaterThan(8);
  // The plays of the single players have to add up to the total, so nobody's plays may be missing
  // from the list.
  expect(sum(players.map(({ plays }) => plays))).toBe(totals.plays);
  // Clears that only filled empty places are told apart.
  const filling = players.filter(({ first_link }) => first_link);
  expect(filling).toHaveLength(roundup.backfills.length);
  expect(filling.every(({ new_clears }) => new_clears === 0)).toBe(true);
});
