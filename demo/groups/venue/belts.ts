/*
 * Shows members their standing and the ladder of belts, and lets staff list, give and redeem
 * vouchers. Members' requests name the venue in the query, staff's in the path, where `staff`
 * checks it together with the permission. A voucher is redeemed by writing the time onto it, and
 * the lists derive its status from that one field.
 */
import { LOYALTY_REWARD_LABELS } from "@/kit/venue/rewards";
import { VENUE_SLUG } from "@/kit/venue/venue";
import { canSeeControlPanel } from "@/shell/access";
import { type Call, caller, type Endpoints, refuse } from "../../call.ts";
import { serverTime } from "../../world/time.ts";
import {
  allVouchers,
  asGrant,
  type Gift,
  giveVoucher,
  ladderOf,
  standingOf,
  type Voucher,
} from "../../world/venue/belts.ts";

/**
 * Anything but a number gives null, so a voucher can count as redeemed, which goes by truthiness,
 * without a time to show.
 */
const time = (at: Voucher["redeemed"]) => (typeof at === "number" ? serverTime(at) : null);

const forStaff = (voucher: Voucher) => ({
  ...asGrant(voucher),
  username: voucher.member.username,
  avatar: voucher.member.avatar,
  source: voucher.source,
  status: voucher.redeemed ? "redeemed" : "issued",
  issued_at: time(voucher.issued),
  redeemed_at: time(voucher.redeemed),
});

function staff(c: Call) {
  // The permission comes first: others get the 403 whatever the slug.
  if (!canSeeControlPanel(caller(c))) refuse(403, "Only the dojo's staff can do this");
  if (c.req.param("slug") !== VENUE_SLUG) refuse(404, "This venue has no vouchers");
}

/** Belts, stripes and the vouchers that they bring. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/checkins/loyalty/me", (c) => {
    const member = caller(c);
    // An unknown venue answers null here, while the ladder below refuses it.
    return c.json(c.req.query("venue") === VENUE_SLUG ? standingOf(world(), member) : null);
  });

  app.get("/api/checkins/loyalty/ladder", (c) => {
    const member = caller(c);
    if (c.req.query("venue") !== VENUE_SLUG) refuse(404, "This venue has no belts");
    return c.json(ladderOf(world(), member));
  });

  app.get("/api/checkins/dojo/:slug/loyalty/grants", (c) => {
    staff(c);
    // Any other status, or none, lists the vouchers still to be redeemed.
    const isRedeemed = c.req.query("status") === "redeemed";
    const vouchers = allVouchers(world()).filter(({ redeemed }) => !!redeemed === isRedeemed);
    return c.json({ grants: vouchers.map(forStaff) });
  });

  app.post("/api/checkins/dojo/:slug/loyalty/grants", async (c) => {
    staff(c);
    const { user_id, ...gift } = await c.req.json<Gift & { user_id: string }>();
    const member = world().account(user_id) ?? refuse(404, "Choose a member");
    // `Object.hasOwn` accepts only listed rewards; a plain `in` would let inherited names such as
    // "toString" through.
    if (!Object.hasOwn(LOYALTY_REWARD_LABELS, gift.kind)) refuse(400, "Choose a reward");
    giveVoucher(world(), member, gift);
    return c.json({ success: true });
  });

  app.post("/api/checkins/dojo/:slug/loyalty/grants/:id/redeem", (c) => {
    staff(c);
    const voucher =
      allVouchers(world()).find(({ id }) => id === c.req.param("id")) ??
      refuse(404, "There is no such voucher");
    // The check and the write run without an await between them, so two requests can't both redeem
    // the voucher.
    if (voucher.redeemed) refuse(409, "This voucher has already been redeemed");
    voucher.redeemed = Date.now();
    return c.json({ success: true });
  });
};
