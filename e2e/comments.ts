/*
 * Posts one comment through the page as a player, agreeing to the guidelines on the way, and then
 * counts the matching requests the service has recorded.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { button, preview } from "../test/preview.ts";

test("the guidelines come before a first comment, which is then sent once", async () => {
  const page = await preview.openAs("juno");
  const play = preview.service.world.plays.all.at(-1);
  await page.goto(`/play/${play?.id}`);
  await button(page, "Comment").tap();
  await page.getByPlaceholder("Add a comment…").fill("What a finish!");
  await page.keyboard.press("Enter");
  await button(page, "I agree to the Community Guidelines").tap();
  await page.getByText("What a finish!", { exact: true }).waitFor();
  // Neither play nor player is checked here, so any other POST to a path ending in /comments on
  // the same service would raise the count.
  const sent = preview.service.requests.filter(
    ({ method, path }) => method === "POST" && path.endsWith("/comments"),
  );
  assert.equal(sent.length, 1);
});
