import { test } from "node:test";
import { button, preview } from "../test/preview.ts";

test("sign in, open the tray and the menu, sign out", async () => {
  const page = await preview.openPhone();
  await page.goto("/");
  await page.getByText("Zevo It Up score tracking").waitFor();
  await page.getByLabel("Username").fill("mina");
  await page.getByLabel("Password").fill("tavoro");
  await button(page, "Log in").tap();
  await page.getByRole("button", { name: "Notifications" }).tap();
  await page.getByText("Mark all read").waitFor();
  await button(page, "Close notifications").tap({ position: { x: 9, y: 9 } });
  await button(page, "Open menu").tap();
  await button(page, "Log out").tap();
  await page.getByText("Zevo It Up score tracking").waitFor();
});

test("a link opens its page on a phone set to another language", async () => {
  const page = await preview.openPhone({
    stored: { "tavoro.locale.preference": "es" },
  });
  await page.goto("/reset-password?token=outdated");
  await page.getByText("Link no longer works").waitFor();
  await page.getByRole("link", { name: "Request a new link" }).waitFor();
});

test("the tabs of a browser are one account's", async () => {
  const page = await preview.openAs("mina");
  const other = await page.context().newPage();
  await page.goto("/");
  await other.goto("/feed");
  await other.getByRole("button", { name: "Notifications" }).waitFor();
  await page.bringToFront();
  await button(page, "Open menu").tap();
  await button(page, "Log out").tap();
  await other.bringToFront();
  await other.getByText("Zevo It Up score tracking").waitFor();
  await other.getByLabel("Username").fill("newcomer");
  await other.getByLabel("Password").fill("tavoro");
  await button(other, "Log in").tap();
  await page.bringToFront();
  await button(page, "Open menu").tap();
  await page.getByText("@newcomer").waitFor();
});
