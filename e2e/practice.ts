/*
 * Types a target into the practice page, presses something beside the field, and compares the
 * targets that reach the service with those expected for that press.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { button, preview } from "../test/preview.ts";

test("a press beside a typed target counts, although it takes the focus from the field", async () => {
  const page = await preview.openAs("mina");
  await page.goto("/v1a-voz");
  await page.getByRole("button", { name: /^Doorbell Jive/ }).tap();
  // Lists the targets saved so far, oldest first. A missing or null target is listed as "hj",
  // while 0 stays 0.
  const saved = () =>
    preview.service.requests
      .filter(({ method, path }) => method === "PUT" && path === "/api/v1a-voz/practice")
      .map(({ body }) => JSON.parse(body).target_score ?? "hj");

  // The typed 97 is saved as 97,000. The first three presses may save only their own target; the
  // switch must save the typed one and also send a request without a target.
  const presses = [
    [button(page, "990k"), [990_000]],
    [button(page, "Set"), [97_000]],
    [button(page, "Clear"), [0]],
    [page.getByRole("switch"), [97_000, "hj"]],
  ] as const;
  for (const [pressed, expected] of presses) {
    // Earlier rounds stay in the list, so only what follows this length is compared.
    const before = saved().length;
    await page.getByLabel("Target score").fill("97");
    await pressed.tap();
    // Two may leave one after the other, and arrive in any order.
    for (let tries = 0; tries < 60 && saved().length < before + expected.length; tries++) {
      await page.waitForTimeout(50);
    }
    // The buttons are locked while a target is saved.
    await button(page, "Set").and(page.locator(":not([aria-disabled=true])")).waitFor();
    // Without a comparator, `sort` compares as text, which puts 97000 before "hj" whatever the
    // order of arrival.
    assert.deepEqual(saved().slice(before).sort(), expected);
  }
});
