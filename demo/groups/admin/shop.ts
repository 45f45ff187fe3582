/*
 * Gives administrators the shop's cards, orders and postage bands to read and change. The routes
 * work directly on the lists that shopOf holds, and a change is written onto the entry in place.
 * Both helpers, readProduct and found, check the caller before they do anything else, so the
 * routes built on them don't repeat it. Marking an order as fulfilled also notifies its buyer.
 */
import type { ShopParcel, ShopPostage } from "@/api/records/shop";
import { readWhole } from "@/lib/numbers";
import { administrator, type Call, type Endpoints, refuse } from "../../call.ts";
import { fieldsIn, pictureIn } from "../../world/files.ts";
import { withId } from "../../world/ids.ts";
import { notify } from "../../world/notify.ts";
import { asOrder, isPaid, type Product, shopOf } from "../../world/venue/shop.ts";

/** The shop's cards, orders and postage, in the hands of the staff. */
export const endpoints: Endpoints = (app, world) => {
  async function readProduct(c: Call) {
    administrator(c);
    const form = await c.req.formData();
    const changes: Partial<Product> = {
      ...fieldsIn(form, ["name", "slug", "series", "description"], String),
      ...fieldsIn(form, ["price_pence", "stock", "sort_order"], readWhole),
      ...fieldsIn(form, ["is_holographic", "active"], (flag) => flag === "1"),
      ...pictureIn(world(), form),
    };
    // A name of nothing but spaces is refused too, while an undefined one passes, so a change
    // needn't send it.
    if (changes.name?.trim() === "") refuse(400, "A card needs a name.");
    return changes;
  }

  // Works for cards, orders and bands alike, and gives the entry itself rather than a copy, so
  // that callers can write to it.
  function found<T extends { id?: number }>(c: Call, list: readonly T[]) {
    administrator(c);
    return withId(list, c.req.param("id")) ?? refuse(404, "It isn’t there any more.");
  }

  app.post("/api/shop/admin/products", async (c) => {
    const card = shopOf(world()).add(await readProduct(c));
    return c.json({ product: card }, 201);
  });

  // The card is looked up before the form is read, so an unknown id is refused first and a refused
  // form changes nothing.
  app.put("/api/shop/admin/products/:id", async (c) =>
    c.json({ product: Object.assign(found(c, shopOf(world()).products), await readProduct(c)) }),
  );

  app.delete("/api/shop/admin/products/:id", (c) => {
    const { products } = shopOf(world());
    // found never lets a missing card through, so the index is a real one; -1 would take out the
    // last card.
    products.splice(products.indexOf(found(c, products)), 1);
    return c.json({ ok: true });
  });

  app.get("/api/shop/admin/orders", (c) => {
    administrator(c);
    return c.json<{ orders: ShopParcel[] }>({
      orders: shopOf(world())
        .allOrders()
        .map((order) => ({ ...asOrder(order), username: order.buyer.username })),
    });
  });

  app.put("/api/shop/admin/orders/:id", async (c) => {
    const order = found(c, shopOf(world()).orders);
    // What the body leaves out keeps its present value, and anything else in it is ignored:
    // sending just a tracking_ref leaves the status alone.
    const { status = order.status, tracking_ref = order.tracking_ref } =
      await c.req.json<Partial<typeof order>>();
    if (status === "fulfilled" && !isPaid(order)) refuse(409, "Nobody has paid for this order.");
    // Tells the buyer on the step to fulfilled, not on later saves. Adding a tracking_ref to an
    // order that is already fulfilled sends nothing. The order must still hold its old status
    // here, so the assignment comes last.
    if (status === "fulfilled" && order.status !== status) {
      const isPosted = order.fulfilment === "ship";
      notify(world(), order.buyer, {
        title: isPosted ? "Your cards are on their way" : "Your cards are ready to collect",
        message: order.reference,
        link: "/shop/orders",
      });
    }
    return c.json({ order: asOrder(Object.assign(order, { status, tracking_ref })) });
  });

  app.get("/api/shop/admin/shipping", (c) => {
    administrator(c);
    const { postage, countries } = shopOf(world());
    return c.json<ShopPostage>({ rates: postage, countries });
  });

  app.put("/api/shop/admin/shipping/:id", async (c) => {
    const band = found(c, shopOf(world()).postage);
    // Just the price and the number of items can change; the rest of a band is left as it is,
    // whatever the body holds.
    const { price_pence = band.price_pence, max_items = band.max_items } =
      await c.req.json<Partial<typeof band>>();
    return c.json({ rate: Object.assign(band, { price_pence, max_items }) });
  });
};
