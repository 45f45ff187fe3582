/*
 * Drives the app in a browser through Playwright and checks what surrounds its pages: signing in
 * and out, the menu, the notifications, the tabs and the way back. Each test gets a page of its
 * own from `preview`, through `openPhone` or, for a named account, through `openAs`. It then finds
 * things by their visible names. Most checks are waits: one that isn't met in time throws, and so
 * fails the test.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import type { Page } from "playwright-core";
import { button, preview } from "../test/preview.ts";

/**
 * Compares the whole path and query, decoded, so "/weekly-challenges" doesn't pass for
 * "/weekly-challenges-summary". Without `await`, nothing would be checked.
 */
const isAt = (page: Page, path: string) =>
  page.waitForURL((url) => decodeURIComponent(url.pathname + url.search) === path);

/**
 * Returns after the tap, not when the new page is there, so what follows has to wait for that page
 * itself.
 */
async function openFromMenu(page: Page, entry: string) {
  await button(page, "Open menu").tap();
  // Icons above the page may have the same name, but no text.
  await button(page, entry).filter({ hasText: entry }).tap();
}

test("sign in, open the tray and the menu, sign out", async () => {
  const page = await preview.openPhone();
  await page.goto("/");
  await page.getByText("Zevo It Up score tracking").waitFor();
  await page.getByLabel("Username").fill("mina");
  await page.getByLabel("Password").fill("tavoro");
  await button(page, "Log in").tap();
  await page.getByRole("button", { name: "Notifications" }).tap();
  await page.getByText("Mark all read").waitFor();
  // By default a tap goes to the middle of an element. This one goes 9 px in from its top left
  // corner.
  await button(page, "Close notifications").tap({ position: { x: 9, y: 9 } });
  await button(page, "Open menu").tap();
  await button(page, "Log out").tap();
  await page.getByText("Zevo It Up score tracking").waitFor();
});

test("a link opens its page on a phone set to another language", async () => {
  // The texts awaited below are English, although the stored preference is `es`.
  const page = await preview.openPhone({
    stored: { "tavoro.locale.preference": "es" },
  });
  await page.goto("/reset-password?token=outdated");
  await page.getByText("Link no longer works").waitFor();
  await page.getByRole("link", { name: "Request a new link" }).waitFor();
});

test("the tabs of a browser are one account's", async () => {
  const page = await preview.openAs("mina");
  // A second page in the same context shares cookies and storage with the first, as the tabs of
  // one browser do.
  const other = await page.context().newPage();
  await page.goto("/");
  await other.goto("/feed");
  await other.getByRole("button", { name: "Notifications" }).waitFor();
  await page.bringToFront();
  await button(page, "Open menu").tap();
  await button(page, "Log out").tap();
  await other.bringToFront();
  // Nothing was tapped in this tab since it loaded: it has to notice by itself that the other one
  // signed out.
  await other.getByText("Zevo It Up score tracking").waitFor();
  await other.getByLabel("Username").fill("newcomer");
  await other.getByLabel("Password").fill("tavoro");
  await button(other, "Log in").tap();
  await page.bringToFront();
  await button(page, "Open menu").tap();
  // The first tab has to take on the account that signed in through the second, without a reload.
  await page.getByText("@newcomer").waitFor();
});

test("back leads the way that one has come", async () => {
  const page = await preview.openAs("santi");
  await page.goto("/");
  await openFromMenu(page, "Weekly Challenges");
  // Whoever leads this week may not have played in an earlier one.
  await page.getByRole("link", { name: "All-Time stats" }).tap();
  await page
    .getByRole("link", { name: /-W\d\d$/ })
    .first()
    .tap();
  await page.waitForURL(/profile/);
  // Who comes first depends on the data, so the address is kept for the way back. It is decoded
  // because `isAt` compares decoded addresses.
  const player = decodeURIComponent(new URL(page.url()).pathname);
  await page.getByRole("tab", { name: "Competitions" }).tap();
  await page.getByRole("link", { name: /W\d\d/ }).first().tap();
  await page.waitForURL(/weekKey/);
  await page.getByRole("button", { name: /^Notifications/ }).tap();
  await page.getByText("pending invitation").tap();
  await isAt(page, "/account");
  // The logo opens the tabs a second time, above all of this.
  await page.getByRole("link", { name: "Tavoro home" }).tap();
  await isAt(page, "/");
  await page.getByRole("tab", { name: "Songs" }).tap();
  await isAt(page, "/songs");
  await page.getByRole("tab", { name: "Feed" }).tap();
  await isAt(page, "/feed");
  // Changes of tab count as steps too: Home, Songs, Feed is undone as Songs, Home.
  for (const path of ["/songs", "/"]) {
    await page.goBack();
    await isAt(page, path);
  }
  // One more step leads out of the second set of tabs, to the page where the logo was tapped.
  await page.goBack();
  await isAt(page, "/account");
  await page.goBack();
  await page.waitForURL(/weekKey/);
  await page.goBack();
  await isAt(page, player);
  // The profile has to come back with the tab that was chosen in it, not just at the right
  // address.
  await page.getByRole("tab", { name: "Competitions", selected: true }).waitFor();
  await page.goBack();
  await isAt(page, "/weekly-challenges-summary");
  await page.goBack();
  await isAt(page, "/weekly-challenges");
  await page.goBack();
  await isAt(page, "/");
  await page.getByRole("tab", { name: "Home", selected: true }).waitFor();
});

test("a page that a link has opened gives way to the one above it", async () => {
  const page = await preview.openAs("mina");
  await page.goto("/tools/pumbility-explained");
  // The page was opened by its address, so the app has no earlier page to return to, and the
  // button has to find "/" without one.
  await button(page, "Leave the tools section").tap();
  await isAt(page, "/");
  await page.getByRole("tab", { name: "Home", selected: true }).waitFor();
});

test("a double tap opens one page", async () => {
  const page = await preview.openAs("mina");
  await page.goto("/");
  // Both taps go to coordinates measured once. A locator would look for the link again before the
  // second tap, and wait if the new page already covered it.
  const box = await page.getByRole("link", { name: "Training" }).boundingBox();
  assert.ok(box);
  for (let tap = 0; tap < 2; tap++) await page.touchscreen.tap(box.x + 9, box.y + 9);
  await isAt(page, "/training");
  // Had two pages opened, one step back would still show "/training".
  await page.goBack();
  await isAt(page, "/");
});

test("on a slow phone, the menu opens on a tab that has only just come back", async () => {
  const page = await preview.openAs("mina");
  await page.goto("/songs");
  await page.getByText(/^420 songs/).waitFor();
  await page.getByRole("tab", { name: "Profile" }).tap();
  await button(page, "Sync recent").waitFor();
  // Slows the processor eightfold through Chromium's own protocol. It is set only now, so that the
  // pages load at full speed and just the return to the tab is slow.
  const devices = await page.context().newCDPSession(page);
  await devices.send("Emulation.setCPUThrottlingRate", { rate: 8 });
  await page.getByRole("tab", { name: "Songs" }).tap();
  await button(page, "Open menu").tap();
  await button(page, "Log out").waitFor();
  // What closes it would come late, too.
  await page.waitForTimeout(1_000);
  // `isVisible` answers at once instead of waiting, so this tells whether the menu is still open
  // after that second.
  assert.ok(await button(page, "Log out").isVisible());
});

test("the back key closes what lies above the page first", async () => {
  const page = await preview.openAs("mina");
  await page.goto("/");
  await openFromMenu(page, "Weekly Challenges");
  await isAt(page, "/weekly-challenges");
  // Each pair names what opens a layer and a button found inside it, which shows whether the layer
  // is there.
  for (const [opener, inside] of [
    ["Open menu", "Log out"],
    [/^Notifications/, "Mark all read"],
    ["Pick week", "Close"],
  ] as const) {
    await page.getByRole("button", { name: opener }).tap();
    await button(page, inside).waitFor();
    // In the browser it is this key.
    await page.keyboard.press("Escape");
    // The layer has to go while the address stays: the key must not also leave the page.
    await button(page, inside).waitFor({ state: "detached" });
    await isAt(page, "/weekly-challenges");
  }
});

test("signing out forgets the way back", async () => {
  const page = await preview.openAs("mina");
  await page.goto("/");
  await openFromMenu(page, "Messages");
  await isAt(page, "/messages");
  await openFromMenu(page, "Log out");
  await page.getByLabel("Username").fill("newcomer");
  await page.getByLabel("Password").fill("tavoro");
  await button(page, "Log in").tap();
  // The next account starts at "/", not at the messages where the last one signed out.
  await isAt(page, "/");
  await page.getByRole("tab", { name: "Home", selected: true }).waitFor();
  // There is nothing to go back to in the app, and the browser shows what was open before it.
  await page.goBack();
  assert.equal(page.url(), "about:blank");
});

test("a list that another page covered takes on a new theme", async () => {
  const page = await preview.openAs("mina", { stored: { "tavoro.theme.preference": "dark" } });
  await page.goto("/feed");
  const words = page.getByText("cleared a chart").first();
  // Reads the colour anew at each call, so the same function serves before and after the change.
  const color = () => words.evaluate((element) => getComputedStyle(element).color);
  const before = await color();
  await openFromMenu(page, "My Account");
  // Without `exact`, any text that contains "light" would match, in upper or lower case.
  await page.getByText("Light", { exact: true }).tap();
  await page.goBack();
  await words.waitFor();
  // Comparing with the earlier colour keeps the test independent of the values in the themes.
  assert.notEqual(await color(), before);
});
