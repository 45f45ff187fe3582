/*
 * Opens the control panel under several names and checks which sections each is offered. One test
 * walks through the whole section picker, choosing each entry and waiting for it to settle. The
 * other follows links to a section by its query parameter and looks at where the page ends up.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { button, preview } from "../test/preview.ts";

test("every section opens for an administrator, and the venue's ten for whoever runs the venue", async () => {
  for (const [name, first, count] of [
    ["admin", "Active tournaments", 27],
    ["bellhop", "Venue access", 10],
  ] as const) {
    const page = await preview.openAs(name);
    await page.goto("/control-panel");
    // The button's name starts with the current section and so changes with each choice; only its
    // ending can be matched.
    const picker = page.getByRole("button", { name: /Change section$/ });
    await button(page, `Workspace: ${first}. Change section`).waitFor();
    await picker.tap();
    // A plain string matches any part of a name, so this finds the dialog's buttons whose name
    // contains a full stop.
    const options = page.getByRole("dialog").getByRole("button", { name: "." });
    await options.first().waitFor();
    assert.equal(await options.count(), count);
    for (let index = 0; index < count; index++) {
      // The dialog is already open for the first entry; each choice closes it, so later rounds
      // must open it again.
      if (index) await picker.tap();
      await options.nth(index).tap();
      await options.first().waitFor({ state: "detached" });
      await page.waitForLoadState("networkidle");
      await page.getByText(/^(Try again|Retry)$/).waitFor({ state: "detached" });
    }
  }
});

test("a link to a section that the role may not open leads to its own first one", async () => {
  const page = await preview.openAs("bellhop");
  await page.goto("/control-panel?section=reports");
  await page.waitForURL("**/control-panel?section=venue-access");
  const player = await preview.openAs("mina");
  await player.goto("/control-panel?section=reports");
  await player.getByText("Control panel access required").waitFor();
});
