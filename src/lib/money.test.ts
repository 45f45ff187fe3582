/*
 * Checks that pence, as numbers or as text, become prices to show or edit, and that typed prices
 * become pence again.
 */
import { formatCurrency, formatPence, inPounds, readPence, shortPence } from "./money";

test.each([
  [450, "£4.50", "£4.50"],
  [500, "£5.00", "£5"],
  ["1250", "£12.50", "£12.50"],
  [123400, "£1234.00", "£1234"],
  [null, "£0.00", "£0"],
])("%j pence are %s, in short %s", (pence, full, short) => {
  expect([formatPence(pence), shortPence(pence)]).toEqual([full, short]);
});

test("a price that isn't there yet leaves its field empty", () => {
  expect([450, 0, null].map(inPounds)).toEqual(["4.50", "0.00", ""]);
});

test("other currencies keep their sign, or stand bare", () => {
  expect([formatPence(199, "eur"), formatPence(1250, "chf")]).toEqual(["€1.99", "12.50"]);
  // "zz" has two letters where Intl wants three, so it throws and the amount is written before the
  // code.
  expect([formatCurrency(-500), formatCurrency(1250, "eur"), formatCurrency(1999, "zz")]).toEqual([
    "-£5.00",
    "€12.50",
    "19.99 ZZ",
  ]);
});

// In "12,34,567" only the second comma stands before exactly three digits; the first becomes a
// point, and "12.34567" has too many decimals.
test.each([
  ["4.50", 450],
  ["4,5", 450],
  ["£ 12", 1200],
  ["0,07", 7],
  [".5", 50],
  ["5.", 500],
  ["1,234.5", 123450],
  ["1,234", 123400],
  ["12,34,567", undefined],
  ["1.234", undefined],
  ["-3", undefined],
  ["1.2.3", undefined],
  ["ten", undefined],
  ["", undefined],
])("%j typed as a price is %j pence", (text, pence) => {
  expect(readPence(text)).toBe(pence);
});
