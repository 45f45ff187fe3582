/*
 * Shows the card catalogue, prices a basket, turns a basket into an order with a payment, and
 * lists the caller's orders. Quote and checkout read the basket through the same check and price
 * it with the same shop.quote, so both judge it alike. Checkout then places the order only if that
 * quote shows no problem, and answers with the address of the payment page.
 */
import type { BasketItem, ShopCheckoutRequest } from "@/api/groups/shop";
import type { ShopCatalogue } from "@/api/records/shop";
import { isAdmin } from "@/shell/access";
import { type Call, caller, type Endpoints, refuse } from "../../call.ts";
import { paymentAddress } from "../../world/venue/payments.ts";
import { asOrder, shopOf } from "../../world/venue/shop.ts";

/** The shop of player cards. */
export const endpoints: Endpoints = (app, world) => {
  // The refusal is not returned, so it must throw for a bad basket to stop here. One line with a
  // quantity of 0 or 1.5 is enough to turn down the whole basket.
  const readOrder = async (c: Call) => {
    const order = await c.req.json<ShopCheckoutRequest>();
    const isLine = ({ qty }: BasketItem) => Number.isInteger(qty) && qty > 0;
    if (!order.items?.length || !order.items.every(isLine)) refuse(400, "Your basket is empty.");
    return order;
  };

  app.get("/api/shop/products", (c) => {
    const shop = shopOf(world());
    // The default country, the sentence on where cards are posted and the rates all come from this
    // filtered list, so a country that is switched off disappears from all three.
    const countries = shop.countries.filter(({ active }) => active);
    return c.json<ShopCatalogue>({
      // Administrators also get the hidden ones, to edit them.
      products: isAdmin(caller(c)) ? shop.products : shop.active(),
      countries,
      default_country: countries[0]?.code,
      ships_to: countries.map(({ label }) => label).join(" and "),
      shipping_rates: countries.flatMap(({ code }) => shop.postageTo(code)),
    });
  });

  app.post("/api/shop/quote", async (c) => {
    caller(c);
    const { items, fulfilment, shipping_country } = await readOrder(c);
    return c.json(shopOf(world()).quote(items, fulfilment, shipping_country));
  });

  app.post("/api/shop/checkout", async (c) => {
    const buyer = caller(c);
    const order = await readOrder(c);
    const shop = shopOf(world());
    // Priced again from the order and not taken from an earlier quote, since stock or prices may
    // have changed in between.
    const quote = shop.quote(order.items, order.fulfilment, order.shipping_country);
    // Only the first problem is told. It has to be ruled out before shop.place below.
    const [problem] = quote.problems ?? [];
    if (problem) refuse(409, `${problem.name || "A card"}: ${problem.reason}`);
    if (quote.shipping_unavailable) refuse(400, "We don’t post to that country yet.");
    return c.json({ checkout_url: paymentAddress(shop.place(buyer, order), c.req.url) });
  });

  app.get("/api/shop/orders", (c) =>
    c.json({ orders: shopOf(world()).ordersOf(caller(c)).map(asOrder) }),
  );
};
