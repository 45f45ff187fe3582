/** The feed and its posts in a real browser, at phone size. */
import assert from "node:assert/strict";
import { after, afterEach, before, test } from "node:test";
import type { Page } from "playwright-core";
import { openPreview, type Preview } from "./preview.ts";

let preview: Preview;

before(async () => {
  preview = await openPreview();
});

afterEach(() => {
  assert.deepEqual(preview.problems.splice(0), []);
});

after(() => preview?.close());

const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true });

test("the only post of a feed is deleted from its own page", async () => {
  const page = await preview.openAs("newcomer");
  await page.goto("/posts");
  await page.getByLabel("What's on your mind?").fill("My first words");
  await button(page, "Post").tap();
  await button(page, "Open post").waitFor();

  await page.goto("/feed");
  await page.getByRole("tab", { name: "You feed" }).tap();
  await page.getByText("My first words").tap();
  await page.waitForURL("**/post/*");
  await button(page, "More options for this post").last().tap();
  await button(page, "Delete").tap();
  await button(page, "Delete").last().tap();
  await page.waitForURL("**/feed");
  await page.getByText("Your feed is empty.").waitFor();
  assert.equal(await page.getByText("My first words").count(), 0);
});
