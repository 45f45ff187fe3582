/*
 * Checks how typed figures are read, what a card form sends, and how addresses and postage are
 * laid out.
 */
import { addressLines, cardFields, cardForm, groupRates, leadingPence } from "./rules";

// The last mark is the decimal one when both occur, so "1.200,00" is 1200 pounds. Further decimals
// are rounded: "1,234.567" is 123456.7 pence and becomes 123457.
test.each([
  ["£9.50", 950],
  ["12,50", 1_250],
  ["1,250.00", 125_000],
  ["4.999", 500],
  ["1,234.567", 123_457],
  ["1.200,00", 120_000],
  ["1.2.3", 120],
  ["-3", 300],
  ["0", 0],
  ["", undefined],
  ["free", undefined],
])("the price %p is %p pence", (typed, pence) => {
  expect(leadingPence(typed)).toBe(pence);
});

test("a name is sent as it was typed, no card is owed to the shop, and none is free by mistake", () => {
  const form = { ...cardForm(), name: " Koi ", price: "free", stock: "-2" };
  expect(cardFields(form)).toMatchObject({ name: " Koi ", stock: 0 });
  expect(cardFields(form)).not.toHaveProperty("price_pence");
});

test("an address has its country only abroad", () => {
  const order = {
    id: 1,
    reference: "CARD-1",
    status: "paid",
    shipping_name: "Theo",
    shipping_line2: "",
    shipping_city: "Galway",
    shipping_country: "IE",
  };
  // One order is laid out for two home countries; the empty second line leaves no gap.
  const countries = [{ code: "IE", label: "Ireland" }];
  expect(addressLines(order, "GB", countries)).toBe("Theo\nGalway\nIreland");
  expect(addressLines(order, "IE", countries)).toBe("Theo\nGalway");
});

test("postage stands by destination, in the order of the service", () => {
  const band = { max_items: 3, label: "Letter", price_pence: 320 };
  // The band without a country goes to Great Britain, and both for "IE" are joined around it. With
  // no name given, "IE" is titled by its code.
  const groups = groupRates(
    [{ ...band, country: "IE" }, band, { ...band, country: "IE", max_items: 9 }],
    [{ code: "GB", label: "Great Britain" }],
  );
  expect(groups.map(({ name, bands }) => [name, bands.length])).toEqual([
    ["IE", 2],
    ["Great Britain", 1],
  ]);
});
