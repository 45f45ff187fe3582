/*
 * Walks one path through the songs in a browser: search, open a chart, and save it to a list made
 * on the way.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { button, preview } from "../test/preview.ts";

test("find a song, open a chart, keep it in a new list", async () => {
  const page = await preview.openAs("mina");
  await page.goto("/");
  await page.getByRole("tab", { name: "Songs", exact: true }).tap();
  await page.getByPlaceholder("Search title or artist…").fill("paper lantern");
  await page.getByText("2 of 420 songs").waitFor();
  await page.getByRole("button", { name: /^Paper Lantern, Double 20/ }).tap();
  await button(page, "Save chart to a list").tap();
  await button(page, "New list").tap();
  // Looks once, before a name is filled in: a list without a name can't be created.
  assert(await button(page, "Create + save").isDisabled());
  await page.getByPlaceholder("List name").fill("For Saturday");
  await button(page, "Create + save").tap();
  await page.getByText("For Saturday").waitFor();
  await page.getByText("1 chart", { exact: true }).last().waitFor();
});
