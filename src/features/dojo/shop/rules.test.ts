/*
 * Checks the shop's rules without a screen or a server: what a basket holds, how its lines,
 * postage and price are told, when the details suffice, and how an order is put into words.
 */
import type { ShopOrder } from "@/api/records/shop";
import {
  addToBasket,
  type Basket,
  basketLines,
  countryOf,
  itemList,
  postageOf,
  priceOf,
  setQuantity,
} from "./basketItems";
import { detailsReady, noDetails } from "./checkout";
import { dayAndClock, deliveryText, isReference, orderStatus } from "./orderTexts";

test("a basket holds no more than there is, and lists the same whatever came first", () => {
  const add = (basket: Basket, id: number, stock = 2) => addToBasket(basket, { id, stock });
  // The third card meets a stock of 2, so the quantity stays at 2.
  const full = add(add(add({}, 7), 7), 7);
  expect(itemList(full)).toEqual([{ product_id: 7, qty: 2 }]);
  expect(itemList(add({}, 3, 0))).toEqual([]);
  expect(itemList(add(add({}, 12), 3))).toEqual(itemList(add(add({}, 3), 12)));
  // A quantity of zero removes the entry; no line of 0 is left behind.
  expect(itemList(setQuantity(full, 7, 0))).toEqual([]);
});

test("what isn't priced can still be taken out of the basket", () => {
  // Card 3 is in the quote, 5 only in the catalogue and 9 in neither. Only the quote gives a line
  // its price: the catalogue's 700 for card 5 isn't used, just its name.
  const items = [3, 5, 9].map((product_id) => ({ product_id, qty: 1 }));
  const priced = { product_id: 3, name: "Koi", qty: 1, unit_pence: 900, line_pence: 900 };
  const products = [{ id: 5, name: "Bus", price_pence: 700, stock: 0 }];
  const lines = basketLines(items, { lines: [priced] }, { products });
  expect(lines.map(({ name, line_pence }) => [name, line_pence])).toEqual([
    ["Koi", 900],
    ["Bus", undefined],
    ["An item", undefined],
  ]);
});

test("a country that the shop has given up is no longer chosen", () => {
  const countries = [{ code: "GB", label: "Great Britain" }];
  // IE isn't on the list, so the default steps in. Below, GB is listed and wins over the default.
  expect(countryOf("IE", { countries, default_country: "GB" })).toBe("GB");
  expect(countryOf("GB", { countries, default_country: "IE" })).toBe("GB");
});

test("postage that can't be had isn't free", () => {
  expect(postageOf({}, "ship")).toEqual({ label: "Postage", value: "Free" });
  expect(postageOf({}, "collect").label).toBe("Collection");
  // The total of 650 lacks the postage, so it is withheld for shipping but right for a collection.
  // After a failed quote, no price is told even though data is still there.
  const data = { total_pence: 650, shipping_unavailable: true };
  expect(postageOf(data, "ship").value).toBe("Not available");
  expect(priceOf({ data, isError: false }, "ship")).toBeUndefined();
  expect(priceOf({ data, isError: false }, "collect")).toBe("£6.50");
  expect(priceOf({ data, isError: true }, "collect")).toBeUndefined();
});

const address = {
  ...noDetails,
  shipping_name: "Ada",
  shipping_line1: "12 Example Road",
  shipping_city: "London",
  shipping_postcode: "N1 1AA",
};

// The third column is shipping_unavailable, the fourth the expected result. A collection passes
// with blank details and no postage; the last row fails on the name alone.
test.each([
  ["collect", noDetails, true, true],
  ["ship", address, false, true],
  ["ship", address, true, false],
  ["ship", { ...address, shipping_name: "  " }, false, false],
] as const)("%s: %o, without postage: %s", (fulfilment, details, shipping_unavailable, isReady) => {
  expect(detailsReady(fulfilment, details, { shipping_unavailable })).toBe(isReady);
});

test("an order's texts", () => {
  const order: ShopOrder = { id: 1, reference: "A", status: "paid", fulfilment: "ship" };
  // Missing parts leave no stray separators behind.
  expect(deliveryText(order)).toBe("Post");
  expect(deliveryText({ ...order, shipping_method: "Letter", shipping_country: "GB" })).toBe(
    "Letter · GB",
  );
  expect(deliveryText({ ...order, fulfilment: "collect", shipping_method: "Letter" })).toBe(
    "Collect at the dojo",
  );
  expect(orderStatus("on its way").label).toBe("on its way");
  expect(dayAndClock("soon")).toBe("");
  // A time with a space and no zone must read the same as the UTC one.
  expect(dayAndClock("2026-03-04 18:20:00")).toBe(dayAndClock("2026-03-04T18:20:00Z"));
});

test("a link tells an order's reference, and nothing else", () => {
  expect(isReference("CARD-1_002")).toBe(true);
  // The limit is 40 characters, so 41 fail. The array needs the check for a string, because the
  // pattern alone would turn it into text and accept it.
  const others = ["", "is void. Call 0800 1", "CARD-1\n", "C".repeat(41), ["CARD-1"], undefined];
  expect(others.filter(isReference)).toEqual([]);
});
