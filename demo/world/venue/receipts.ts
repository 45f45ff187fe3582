import type { Account } from "../accounts.ts";
import type { World } from "../world.ts";
import { accessOf } from "./access.ts";
import { fridgeOf } from "./fridge.ts";
import { ledgerOf } from "./ledger.ts";
import { paymentsOf } from "./payments.ts";
import { isPaid, shopOf } from "./shop.ts";

/** Money that has arrived from a member, whatever it was for. */
export type Receipt = {
  id: number;
  payer: Account;
  /** "website", "fridge" or "shop", or "legacy" for what the venue's last website took. */
  source: string;
  /** "membership", "day_pass", "fridge" or "shop". */
  category: string;
  title: string;
  reference?: string;
  pence: number;
  at: number;
};

/** How old the present website is. */
const websiteDays = 280;

/** All that members have paid on their own pages. What was refunded or given away isn't among it. */
export function receiptsOf(world: World): Receipt[] {
  const memberships = accessOf(world).plans.filter(({ plan_type }) => plan_type === "monthly");
  const access = [
    ...ledgerOf(world).all.map((entry) => ({
      ...entry,
      isMembership: entry.type === "subscription",
    })),
    ...paymentsOf(world)
      .all.filter(({ leftPath }) => leftPath === "/membership")
      .map((payment) => ({
        ...payment,
        at: payment.updated,
        isMembership: memberships.some(({ name }) => payment.title.startsWith(name)),
      })),
  ];
  const fridge = fridgeOf(world);

  return [
    ...access
      .filter(({ status, pence }) => status === "succeeded" && pence > 0)
      .map(({ id, payer, title, pence, at, isMembership }) => ({
        id,
        payer,
        source: at < world.start - websiteDays * 86_400_000 ? "legacy" : "website",
        category: isMembership ? "membership" : "day_pass",
        title,
        pence,
        at,
      })),
    ...[...fridge.tabs].flatMap(([payer, { settled }]) => {
      const payment = fridge.openPayment(payer);
      // The fridge itself only looks when the member does.
      const arrived = payment?.status === "succeeded" ? [{ ...payment, at: payment.updated }] : [];
      return [...arrived, ...settled].map(({ id, pence, at }) => ({
        id,
        payer,
        source: "fridge",
        category: "fridge",
        title: "Fridge tab settled",
        pence,
        at,
      }));
    }),
    ...shopOf(world)
      .allOrders()
      .filter(isPaid)
      .map(({ id, buyer, reference, items, total_pence = 0, created, payment }) => ({
        id,
        payer: buyer,
        source: "shop",
        category: "shop",
        title: items.map(({ name, qty }) => (qty > 1 ? `${qty} × ${name}` : name)).join(", "),
        reference,
        pence: total_pence,
        at: payment?.updated ?? created,
      })),
  ];
}
