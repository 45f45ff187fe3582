/*
 * Checks where things stand on the screen after a choice, a reply, a press or a return. Most tests
 * note a height, scroll away, act, and then compare the new height with the expected one. `topOf`
 * measures, `scrollAway` moves the page, and `standsAt` waits for an element to settle within a
 * range. The last two tests also change the data behind the page's back and move its clock, so
 * that new rows or cards arrive during the test.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import type { Locator, Page } from "playwright-core";
import { createAsk } from "../demo/ask.ts";
import { button, preview } from "../test/preview.ts";

/**
 * An element without a box counts as -1. That ends the loop in `scrollAway`, and in `standsAt` it
 * fails any range that begins above 1.
 */
const topOf = async (shown: Locator) => (await shown.first().boundingBox())?.y ?? -1;

/**
 * Turns the wheel in steps of 600 until the element's top has reached the window's upper edge or
 * passed it. After 60 steps it gives up silently. The pointer is placed first because the wheel
 * acts on whatever lies under it.
 */
async function scrollAway(page: Page, shown: Locator) {
  await page.mouse.move(200, 600);
  for (let tries = 0; tries < 60 && (await topOf(shown)) > 0; tries++) {
    await page.mouse.wheel(0, 600);
    await page.waitForTimeout(50);
  }
}

/** It may still be on its way there. */
async function standsAt(shown: Locator, from: number, to = from) {
  // Allows two pixels on either side: 100 alone accepts 98 to 102, and 60 to 600 accepts 58 to
  // 602. It is asked up to 60 times, 50 ms apart, and once more for the assertion.
  const isThere = async () => {
    const y = await topOf(shown);
    return y >= from - 2 && y <= to + 2;
  };
  for (let tries = 0; tries < 60 && !(await isThere()); tries++) {
    await shown.page().waitForTimeout(50);
  }
  assert.ok(await isThere(), `It stands at ${await topOf(shown)}, not at ${from}`);
}

test("another choice begins at its top, and keeps the focus", async () => {
  const page = await preview.openAs("mina");
  for (const [path, choice, first] of [
    ["/tournaments", "Live", "Harbour cup"],
    ["/weekly-challenges", "Co-Op", "LIVE"],
  ] as const) {
    await page.goto(path);
    // The same words may also be in parts of the document that are hidden, and those have no place
    // to measure.
    const shown = (words: string) =>
      page.getByText(words, { exact: true }).filter({ visible: true });
    const head = shown(first);
    await head.first().waitFor();
    // Measured before scrolling: this is where the first entry of the new choice must stand, too.
    const y = await topOf(head);
    await scrollAway(page, head);
    await shown(choice).first().tap();
    await standsAt(head, y);
    assert.equal(await page.evaluate(() => document.activeElement?.textContent), choice);
  }
});

test("whoever answers a message far down has the composer in sight, below the tabs that stick", async () => {
  const page = await preview.openAs("mina");
  await page.goto("/tournament/4");
  // Its stages' tabs push the others on as they come.
  await page.getByText("POOL A").waitFor();
  const tab = page.getByRole("tab", { name: "Discussion" });
  await tab.tap();
  const reply = page.getByRole("button", { name: /^Reply to/ }).last();
  await reply.waitFor();
  await scrollAway(page, page.getByPlaceholder(/^Add to/));
  await reply.tap();
  // Measured after scrolling, when the tabs already stick. The reply's label must then begin
  // between their lower edge and 300.
  const bar = await tab.boundingBox();
  await standsAt(page.getByText(/^Replying to/), (bar?.y ?? 0) + (bar?.height ?? 0), 300);
});

test("tabs stay in sight, and another one begins right under them", async () => {
  const page = await preview.openAs("mina");
  await page.goto("/training");
  const target = page.getByText("NEXT TARGET");
  await target.waitFor();
  await scrollAway(page, target);
  const tab = page.getByRole("tab", { name: "COACH LAB" });
  const bar = await tab.boundingBox();
  await tab.tap();
  // The lower edge of the tabs: with y = 50 and a height of 40, the text must begin between 90 and
  // 170, give or take two pixels.
  const end = (bar?.y ?? 0) + (bar?.height ?? 0);
  const first = page.getByText("Every chart has a mental cost and a physical cost");
  await first.waitFor();
  // Until the first answer, a spinner stands above it.
  await page.getByText("Seeding the lab").waitFor({ state: "detached" });
  await standsAt(first, end, end + 80);
});

test("what the staff turn to or press is in sight", async () => {
  const page = await preview.openAs("admin");
  const isInSight = (shown: Locator) => standsAt(shown, 60, 600);
  await page.goto("/control-panel?section=songs");
  for (const name of ["Next", "Previous"]) {
    await button(page, name).tap();
    await isInSight(page.getByText("Missing duration queue"));
  }

  await page.goto("/control-panel?section=users");
  // Phones don't keep the place of what is seen below something that closes.
  await page.addStyleTag({ content: "* { overflow-anchor: none }" });
  // The first player's details are opened above the second, so that closing them takes height away
  // above the name tapped next.
  const [long, next] = ["juno", "theo.pads"].map((name) => page.getByText(name, { exact: true }));
  assert.ok(long && next);
  await long.tap();
  await page.getByText("Participant waiver").first().waitFor();
  await next.evaluate((name) => name.scrollIntoView());
  await next.tap();
  // `standsAt` is content with the first good look, so the page needs time to shift before it is
  // asked.
  await page.waitForTimeout(500);
  await isInSight(next);
});

test("who waits at the top of the inbox sees each message come in", async () => {
  const ask = createAsk(preview.service);
  const path = "/api/messages/conversations";
  type Talk = { id: string; is_pinned?: boolean; partner?: { username: string } };
  const { answer } = await ask<{ conversations: Talk[] }>(path, "mina");
  // A pinned conversation would stay above the newest one, and the newest is expected in the first
  // row.
  for (const { id } of answer.conversations.filter((talk) => talk.is_pinned)) {
    await ask(`${path}/${id}/pin`, "mina", "PUT", { pinned: false });
  }
  const page = await preview.openAs("mina");
  await page.clock.install();
  await page.goto("/messages");
  const rows = page.getByRole("button", { name: /^Conversation options/ });
  await rows.first().waitFor();
  // Content that comes late could still push the rows down, so the height is taken only after
  // this.
  await page.getByText("Your story").first().waitFor();
  const y = await topOf(rows);
  for (const name of ["santi", "otterly", "mossy"]) {
    const talk = answer.conversations.find(({ partner }) => partner?.username === name);
    // Sent straight to the service in the other player's name; the open inbox has to find out by
    // itself.
    await ask(`${path}/${talk?.id}/messages`, name, "POST", { content: `Hello from ${name}` });
    await page.clock.fastForward(60_000);
    await page.getByText(`Hello from ${name}`).waitFor();
    // Each writer's row must take the height at which the first row stood at the beginning.
    await standsAt(button(page, `Conversation options, ${name}`), y);
  }
});

test("new cards show at the top, and hold nobody up who reads further down", async () => {
  const { world } = preview.service;
  const page = await preview.openAs("mina");
  // At midnight "Today" would become "Yesterday".
  await page.clock.install({ time: new Date().setUTCHours(12, 0) });
  await page.goto("/explore");
  const cards = page.getByRole("img", { name: /^Everything/ });
  await cards.first().waitFor();
  /** Comes back from a card after a while, in which somebody has played. */
  async function comeBack(card: Locator, name: string) {
    // `force` skips the checks Playwright makes before a tap, such as whether something else would
    // receive it.
    await card.tap({ force: true });
    await page.waitForURL("**/player-day/**");
    const player = world.byName(name);
    const [chart] = world.songs.charts;
    assert.ok(player && chart);
    // Goes into the world directly, without a request from the page, so the card can show only
    // after the page asks again.
    world.plays.add(player, { chart, score: 950_000, at: Date.now() });
    await page.clock.fastForward(90_000);
    // Registered before going back, as the answer could otherwise arrive before anyone waits for
    // it.
    const answer = page.waitForResponse("**/api/explore/activity*");
    await page.goBack();
    await answer;
    await page.waitForTimeout(300);
  }
  const y = await topOf(cards);
  await comeBack(cards.first(), "newcomer");
  const newest = page.getByRole("img", { name: /^Everything newcomer/ });
  await standsAt(newest, y);

  await scrollAway(page, newest);
  // Picks the first card whose top lies between 150 and 600, one that a reader would have in view.
  // It is remembered by its label, because its index changes when a new card is put in above it.
  const name = await cards.evaluateAll((all) => {
    const places = all.map((each) => [each, each.getBoundingClientRect().top] as const);
    const [read] = places.find(([, top]) => top > 150 && top < 600) ?? [];
    return read?.getAttribute("aria-label") ?? "";
  });
  const read = page.getByRole("img", { name });
  const place = await topOf(read);
  await comeBack(read, "bellhop");
  // The new card adds height further up, yet the card being read must return to the same spot.
  await standsAt(read, place);
});
