/*
 * Checks the loyalty card of the venue: visits that earn belts, vouchers that staff redeem, and
 * the end of the ladder. `standing` reads the card as the member sees it, while check-ins are made
 * directly in the world. The world is replaced before each test, so a redeemed voucher doesn't
 * carry over.
 */
import type { BeltLadder, LoyaltyGrant, LoyaltyStanding } from "@/api/records/loyalty";
import { createAsk } from "./ask";
import { createService } from "./service";
import type { Account } from "./world/accounts";
import { standingAfter } from "./world/venue/belts";
import { cabinets } from "./world/venue/venue";
import { visitsOf } from "./world/venue/visits";

const service = createService();
const ask = createAsk(service);
beforeEach(service.reset);

const standing = async (name: string) =>
  (await ask<LoyaltyStanding>("/api/checkins/loyalty/me?venue=london-corvane", name)).answer;

test("only the first check-in of a day counts, and earns a belt once", async () => {
  const { world } = service;
  expect(await standing("newcomer")).toMatchObject({ belt: null, visits: 0, progress: 0 });
  const member = world.byName("newcomer") as Account;
  // Returns the belts that this one check-in earned, not those the member already has.
  const checkIn = () =>
    standingAfter(world, visitsOf(world).checkIn(member, cabinets[0])).newly_awarded;
  expect(checkIn()).toEqual(["white"]);
  expect(checkIn()).toEqual([]);
  // Two check-ins were made on the same day, yet `visits` is 1.
  expect(await standing("newcomer")).toMatchObject({ belt: { name: "White Belt" }, visits: 1 });
});

test("staff redeem a voucher once, and it leaves the member's card", async () => {
  const grants = "/api/checkins/dojo/london-corvane/loyalty/grants";
  const { rewards_ready: rewards = [] } = await standing("mina");
  expect(new Set(rewards.map(({ kind }) => kind)).size).toBe(5);
  const [{ id }] = rewards as [LoyaltyGrant];
  const redeem = async (name: string) => (await ask(`${grants}/${id}/redeem`, name, "POST")).status;
  // The member's own attempt is refused and mustn't use the voucher up, which the 200 for the
  // front desk then proves.
  expect(await redeem("mina")).toBe(403);
  expect(await redeem("frontdesk")).toBe(200);
  expect(await redeem("frontdesk")).toBe(409);
  // Exactly the first voucher is gone, and the others keep their order.
  expect((await standing("mina")).rewards_ready).toEqual(rewards.slice(1));

  const { answer } = await ask<{ grants: LoyaltyGrant[] }>(`${grants}?status=redeemed`, "admin");
  expect(answer.grants).toContainEqual(expect.objectContaining({ id, username: "mina" }));
});

test("whoever has every belt has no next one", async () => {
  const path = "/api/checkins/loyalty/ladder?venue=london-corvane";
  const { answer } = await ask<BeltLadder>(path, "theo.pads");
  // `progress` is a share from 0 to 1. With no belt left to reach it stays full instead of
  // dropping to 0.
  expect(answer).toMatchObject({ belt: { key: "black" }, next_belt: null, progress: 1 });
});
