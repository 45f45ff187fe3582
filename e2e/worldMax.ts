/*
 * Reports on a venue from its own page, and checks that the map shows each report after going
 * back.
 */
import { test } from "node:test";
import { button, preview } from "../test/preview.ts";

test("back from an arcade, the map is as it was left, and knows what was reported", async () => {
  const page = await preview.openAs("mina");
  await page.goto("/world-max");
  await page.getByPlaceholder("Venue, city or country").fill("empty hall");
  await button(page, "Search").tap();
  await page.getByRole("button", { name: /^Empty Hall/ }).tap();
  // The second round starts from the map that the first came back to, so "View place" is only
  // there if the venue is still selected.
  for (const [report, result, onMap] of [
    ["I can confirm this", "Confirmed just now", "Verified today"],
    ["Venue closed", "1 closure report", "Reported closed"],
  ] as const) {
    await page.getByRole("link", { name: "View place" }).tap();
    await button(page, report).tap();
    await page.getByText(result).waitFor();
    await page.goBack();
    await page.getByText(onMap).waitFor();
  }
});
