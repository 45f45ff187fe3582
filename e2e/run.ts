/** Walks the app's main roads in a real browser, at phone size. */
import assert from "node:assert/strict";
import { after, before, test } from "node:test";
import { openPreview, type Preview } from "./preview.ts";

let preview: Preview;

before(async () => {
  preview = await openPreview();
});

after(() => preview?.close());

test("sign in, open the tray and the menu, sign out", async () => {
  const { page, shot } = preview;
  await page.goto("/");
  await page.getByText("Zevo It Up score tracking").waitFor();
  await shot("login");
  await page.getByLabel("Username").fill("mina");
  await page.getByLabel("Password").fill("tavoro");
  await page.getByRole("button", { name: "Log in" }).tap();
  await page.getByRole("button", { name: "Notifications" }).tap();
  await page.getByText("Mark all read").waitFor();
  await shot("tray");
  await page.getByRole("button", { name: "Close notifications" }).tap({ position: { x: 9, y: 9 } });
  await page.getByRole("button", { name: "Open menu" }).tap();
  await page.waitForTimeout(500);
  await shot("drawer");
  await page.getByRole("button", { name: "Log out" }).tap();
  await page.getByText("Zevo It Up score tracking").waitFor();
  assert.deepEqual(preview.problems, []);
});
