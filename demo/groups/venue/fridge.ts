/*
 * Serves the fridge: what is on the shelf, a member's tab, and the administrators' view of the
 * tabs together. Drinks go onto a tab as lines, settling turns the tab into a payment with a page
 * of its own, and reconciling brings the tab up to date with that payment. The state lives in
 * fridgeOf(world()); the handlers check the caller and the input, then translate lines and
 * payments into the fields the app reads. A line that carries a payment is being settled and can
 * no longer be taken off.
 */
import type { FridgeShelf, FridgeTab, FridgeTabEntry } from "@/api/records/fridge";
import { toServerTime } from "@/lib/time/instants";
import { canSeeDojoFridge } from "@/shell/access";
import { type Call, caller, type Endpoints, refuse, venueAdministrator } from "../../call.ts";
import { drinksIn, fridgeOf, type Line } from "../../world/venue/fridge.ts";
import { paymentAddress } from "../../world/venue/payments.ts";

/**
 * Gives back the caller once they are known to have access, so a handler gets the check and the
 * user in one step.
 */
function member(c: Call) {
  const user = caller(c);
  return canSeeDojoFridge(user) ? user : refuse(403, "The fridge is for members of the dojo");
}

/**
 * Number.isInteger converts nothing, so the text "2" fails as well as 0, -1 and 1.5. As a type
 * guard it also lets qty be passed on as a number.
 */
const isCount = (value: unknown): value is number => Number.isInteger(value) && Number(value) > 0;

/**
 * The price is read from the drink itself; the line holds only the quantity. A null payment id
 * means that nobody has begun to pay for this line.
 */
const entryOf = ({ id, drink, quantity, at, payment }: Line): FridgeTabEntry => ({
  id,
  item_name: drink.name,
  emoji: drink.emoji,
  qty: quantity,
  price_pence: drink.price_pence,
  created_at: toServerTime(at),
  settling_payment_id: payment?.id ?? null,
});

export const endpoints: Endpoints = (app, world) => {
  app.get("/api/fridge/items", (c) => {
    member(c);
    const { drinks, minimumPence } = fridgeOf(world());
    return c.json<FridgeShelf>({
      // The app takes the address of a picture as it comes.
      items: drinks.map((drink) => ({
        ...drink,
        image: drink.image && new URL(drink.image, c.req.url).href,
      })),
      square_enabled: true,
      min_settle_pence: minimumPence,
    });
  });

  app.get("/api/fridge/tab", (c) => {
    const user = member(c);
    const fridge = fridgeOf(world());
    // Lines are what is still on the tab, including those being paid for; settled holds the
    // payments that are through.
    const { lines, settled } = fridge.of(user);
    const payment = fridge.openPayment(user);
    return c.json<FridgeTab>({
      entries: lines.map(entryOf),
      total_pence: fridge.total(lines),
      settling: !!payment,
      settling_amount_pence: payment?.pence ?? 0,
      checkout_url: payment && paymentAddress(payment, c.req.url),
      history: settled.map(({ id, pence, at }) => ({
        id,
        amount_pence: pence,
        paid_at: toServerTime(at),
        created_at: toServerTime(at),
      })),
    });
  });

  app.post("/api/fridge/tab", async (c) => {
    const user = member(c);
    const { item_id, qty } = await c.req.json<{ item_id?: unknown; qty?: unknown }>();
    const fridge = fridgeOf(world());
    // The id is converted, so 3 and "3" find the same drink. A missing id becomes NaN, which
    // equals nothing and ends in the 404.
    const drink = fridge.drinks.find(({ id }) => id === Number(item_id));
    if (!drink) return refuse(404, "This drink is sold out");
    if (!isCount(qty)) return refuse(400, "How many?");
    fridge.add(user, drink, qty);
    return c.json({ ok: true });
  });

  app.delete("/api/fridge/tab/:id", (c) => {
    const { lines } = fridgeOf(world()).of(member(c));
    // Searching only the member's own lines means that the id of somebody else's line is answered
    // like one that does not exist.
    const at = lines.findIndex(({ id }) => String(id) === c.req.param("id"));
    if (at < 0) return refuse(404, "This is no longer on your tab");
    // The payment already has its amount, so taking a line away now would leave the two at odds.
    if (lines[at]?.payment) return refuse(409, "This is being paid for");
    // The line is cut out of the very array that the fridge handed out; nothing is written back
    // afterwards.
    lines.splice(at, 1);
    return c.json({ ok: true });
  });

  app.post("/api/fridge/settle", (c) => {
    const user = member(c);
    const fridge = fridgeOf(world());
    // The minimum holds only for a new payment. With one already open the request goes through
    // whatever the total is, so a member can get back to the payment page.
    if (!fridge.openPayment(user) && fridge.total(fridge.of(user).lines) < fridge.minimumPence) {
      return refuse(400, "There is too little on your tab to settle it");
    }
    return c.json({ checkout_url: paymentAddress(fridge.settle(user), c.req.url) });
  });

  app.post("/api/fridge/reconcile", (c) => {
    const user = member(c);
    const fridge = fridgeOf(world());
    // The order of these fields matters: reconcile runs first, and the total and the open payment
    // are then read from the tab as it has left it.
    return c.json({
      reconciled: fridge.reconcile(user),
      total_pence: fridge.total(fridge.of(user).lines),
      settling: !!fridge.openPayment(user),
    });
  });

  app.get("/api/fridge/admin/tabs", (c) => {
    venueAdministrator(c);
    const { tabs, minimumPence, total } = fridgeOf(world());
    // Empty tabs are dropped before the figures are made. Without that, Math.min over no lines
    // would give Infinity as the oldest entry.
    const open = [...tabs]
      .filter(([, { lines }]) => lines.length)
      .map(([{ id, username, avatar }, { lines }]) => ({
        user_id: id,
        username,
        avatar,
        total_pence: total(lines),
        item_count: drinksIn(lines),
        oldest_entry_at: toServerTime(Math.min(...lines.map(({ at }) => at))),
        settling: lines.some(({ payment }) => payment),
        settling_pence: total(lines.filter(({ payment }) => payment)),
        entries: lines.map((line) => ({
          ...entryOf(line),
          settling: !!line.payment,
          line_pence: total([line]),
        })),
      }))
      .sort((one, other) => other.total_pence - one.total_pence);
    // Adds up one figure over the open tabs: totals of 300 and 450 pence give 750. No open tabs
    // give 0.
    const sum = (key: "total_pence" | "item_count" | "settling_pence") =>
      open.reduce((all, tab) => all + tab[key], 0);
    // Taken from the full set of tabs and not from the open ones, since somebody who has settled
    // everything has no lines left. The username is copied onto each payment because the flat list
    // no longer shows whose it was.
    const settled = [...tabs].flatMap(([{ username }, tab]) =>
      tab.settled.map((payment) => ({ ...payment, username })),
    );
    return c.json({
      tabs: open,
      summary: {
        total_owed_pence: sum("total_pence"),
        open_tab_count: open.length,
        item_count: sum("item_count"),
        settling_pence: sum("settling_pence"),
      },
      min_settle_pence: minimumPence,
      recent_settlements: settled
        .sort((one, other) => other.at - one.at)
        .slice(0, 10)
        .map(({ id, username, pence, at }) => ({
          id,
          username,
          amount_pence: pence,
          paid_at: toServerTime(at),
        })),
    });
  });
};
