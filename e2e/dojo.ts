/*
 * Plays visits to the dojo from several phones at once, so that what one does can be checked on
 * another. Location comes from a record in the page's storage, and time from Playwright's clock,
 * which lets a test move a phone away and skip hours. The remaining tests follow a newcomer from
 * application to check-in, and the way through the booking pages and back.
 */
import { test } from "node:test";
import { button, preview } from "../test/preview.ts";

/** A phone at the venue that grants whatever it is asked for. */
const phone = {
  available: true,
  services: true,
  grantOnRequest: true,
  position: { latitude: 51.5462, longitude: -0.0554, accuracy: 20 },
};

test("a visit is seen by others, and ends by itself once the phone has left", async () => {
  const member = await preview.openAs("mina", {
    stored: { "preview.location": JSON.stringify(phone) },
  });
  const other = await preview.openAs("otterly");
  // The clocks go in before the pages load, so that timers started while loading obey them too.
  await Promise.all([member, other].map((page) => page.clock.install()));
  await Promise.all([other.goto("/dojo/check-in"), member.goto("/")]);
  await other.getByText("8 players here").waitFor();
  await button(member, "Open menu").tap();
  await button(member, "Dojo").tap();
  await button(member, "Enable automatic checkout").tap();
  await button(member, "Continue to permissions").tap();
  await member.getByText("On · starts when you check in").waitFor();
  await member.getByRole("button", { name: /^Corvane LX 1/ }).tap();
  await button(member, "Confirm").tap();
  await member.getByText("On · background location is active for this visit").waitFor();
  // Runs the timers due within 15 seconds on the other phone, which has to learn of the visit
  // without a reload.
  await other.clock.runFor(15_000);
  await other.getByText("9 players here").waitFor();

  // The record is replaced as a whole, so the earlier settings are copied in first. The new
  // position lies about 7 km from the old one.
  const away = {
    ...phone,
    foreground: true,
    background: true,
    position: { latitude: 51.6, longitude: 0, accuracy: 20 },
  };
  // What `openAs` stores is fixed when the phone is created; a later change has to be written from
  // inside the page.
  await member.evaluate(
    (now) => localStorage.setItem("preview.location", now),
    JSON.stringify(away),
  );
  const ended = member.getByText("Tap a machine to check in.");
  // A jump ends what is still unanswered, and the app reports again later.
  for (let tries = 0; tries < 60 && !(await ended.isVisible()); tries++) {
    await member.clock.fastForward(20 * 60_000);
    await member.waitForTimeout(500);
  }
  // The loop also ends when its tries run out; this wait is what then fails the test.
  await ended.waitFor();
  await member.getByText("On · starts when you check in").waitFor();
  await other.clock.runFor(15_000);
  await other.getByText("8 players here").waitFor();
});

test("a newcomer applies, is approved, buys a day pass and checks in", async () => {
  const newcomer = await preview.openAs("newcomer");
  const admin = await preview.openAs("admin");
  await newcomer.goto("/dojo/visit");
  await button(newcomer, "Send application").tap();
  await newcomer.getByText(/^We've got it/).waitFor();
  await admin.goto("/dojo/check-in");
  await button(admin, "Approve newcomer").tap();
  // The approval has to be through before the newcomer loads the home page and looks for its
  // notification.
  await button(admin, "Approve newcomer").waitFor({ state: "detached" });

  await newcomer.goto("/");
  await newcomer.getByRole("button", { name: /^Notifications/ }).tap();
  await newcomer.getByText("You can visit the dojo").tap();
  await newcomer.getByRole("link", { name: "Open check-in" }).tap();
  await newcomer.getByRole("link", { name: "Buy a day pass or membership" }).tap();
  // Begins to listen before the tap, as the payment page could otherwise open unnoticed.
  const opened = newcomer.context().waitForEvent("page");
  // The name of the pass depends on the day on which the test runs.
  await newcomer.getByRole("button", { name: /^Week(day|end) pass/ }).tap();
  const payment = await opened;
  await button(payment, "Pay").tap();
  await payment.waitForURL("**/membership*");
  await payment.close();
  await newcomer.getByText("Day pass active").waitFor();

  await newcomer.goBack();
  await newcomer.getByRole("button", { name: /^Corvane LX 2/ }).tap();
  await button(newcomer, "Confirm").tap();
  await newcomer.getByText("At Corvane LX 2").waitFor();
});

test("from a booking day to the calendar, and back the way one has come", async () => {
  const page = await preview.openAs("mina");
  await page.goto("/dojo/check-in");
  await page.getByRole("link", { name: "Open cabinet bookings" }).tap();
  await page.waitForURL("**/dojo/bookings/*");
  const today = page.url();
  await button(page, "Next day").tap();
  await page.waitForURL((url) => url.href !== today);
  await page.getByRole("link", { name: "Back to the calendar" }).tap();
  await page.waitForURL("**/dojo/bookings");
  // A single step back from the calendar must reach check-in, so the booking days seen in between
  // may not remain in the history.
  await page.goBack();
  await page.waitForURL("**/dojo/check-in");
});
