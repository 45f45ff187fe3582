/*
 * Drives the app in a window 1440 wide, without touch, using mouse, wheel and keyboard. Bounding
 * boxes then tell whether the controls that open stay inside the column in the middle.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { button, preview } from "../test/preview.ts";

const openWindow = (height: number) =>
  preview.openAs("mina", {
    viewport: { width: 1440, height },
    isMobile: false,
    hasTouch: false,
  });

test("in a computer's window a phone stands in the middle, for mouse and keyboard", async () => {
  const page = await openWindow(900);
  await page.goto("/messages");
  await page.getByText("See you tomorrow!").click();
  await page.getByText("I trust you and I shouldn't").waitFor();
  // Beside the phone.
  await page.mouse.move(100, 450);
  // The pointer is at x = 100, left of the column, and the messages must scroll from there all the
  // same.
  await page.mouse.wheel(0, -2000);
  await button(page, "Jump to latest message").waitFor();
  await page.getByText("I trust you and I shouldn't").click({ button: "right" });
  const reply = await button(page, "Reply").boundingBox();
  // A column 412 wide, centred in 1440, begins at (1440 - 412) / 2 = 514 and ends at 514 + 412 =
  // 926.
  assert.ok(reply && reply.x >= 514 && reply.x + reply.width <= 926);

  await page.goto("/feed");
  await page
    .getByRole("button", { name: /^Comments/ })
    .first()
    .click();
  const field = page.getByPlaceholder("Add a comment…");
  await field.fill("By Enter");
  await page.keyboard.press("Enter");
  // Until it is empty, the words would be found in it.
  await field.and(page.locator(":placeholder-shown")).waitFor();
  await page.getByText("By Enter").waitFor();
});

test("home opens in Safari, also in a low window", async () => {
  const page = await openWindow(450);
  // Safari has long lacked this function. The script runs ahead of the page's own, so it must be
  // added before the page is opened.
  await page.addInitScript("delete window.requestIdleCallback");
  await page.goto("/");
  const menu = await button(page, "Open menu").boundingBox();
  assert.ok(menu && menu.x >= 514 && menu.x + menu.width <= 926);
});
