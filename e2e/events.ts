/*
 * Follows one event from creation to deletion on two phones, the host's and the guest's. The
 * host's steps depend on the guest's: the edit comes after the answer, to show that the answer
 * survives it, and the deletion comes last, to show that the guest is told.
 */
import { test } from "node:test";
import { button, preview } from "../test/preview.ts";

/**
 * The date is in UTC, whatever the local time zone: the first ten characters of an ISO time are
 * year, month and day.
 */
const tomorrow = () => new Date(Date.now() + 86_400_000).toISOString().slice(0, 10);

test("a guest answers and signs, keeps the place through an edit, and hears of the deletion", async () => {
  const host = await preview.openAs("mina");
  const guest = await preview.openAs("dax");
  await host.goto("/events");
  await host.getByRole("link", { name: "New event" }).tap();
  await host.getByLabel("Title *").fill("Long steps");
  await host.getByLabel("Start date *").fill(tomorrow());
  await host.getByRole("switch", { name: /^Rules/ }).tap();
  await host.getByLabel("Rules text").fill("Be kind.");
  await button(host, "Create event").tap();
  // Only a number at the end will do, so the form's own address cannot end the wait too early.
  await host.waitForURL(/events\/\d+$/);

  await guest.goto("/");
  await guest.getByRole("link", { name: /Long steps/ }).tap();
  await guest.getByRole("button", { name: /^Change RSVP/ }).tap();
  await button(guest, "Going").tap();
  await guest.getByLabel("Type your full name to sign").fill("Dax");
  await guest.getByRole("checkbox").tap();
  await button(guest, "Agree & sign").tap();
  await button(guest, "Done").tap();
  await guest.goBack();
  // Title and answer must stand in the same link, not just somewhere on the page.
  await guest.getByRole("link", { name: /Long steps.*GOING/ }).waitFor();

  await host.getByRole("link", { name: "Edit" }).tap();
  await host.getByLabel("Title *").fill("Longer steps");
  await button(host, "Save changes").tap();
  await host.getByText("1 going · 1 confirmed").waitFor();
  await host.getByRole("link", { name: "Edit" }).tap();
  await button(host, "Delete event").tap();
  await button(host, "Delete").tap();
  await host.waitForURL(/events$/);

  await guest.reload();
  await guest.getByRole("button", { name: /^Notifications/ }).tap();
  // The notice carries the title as edited, not the one the guest answered to.
  await guest.getByText("“Longer steps” won’t take place").waitFor();
});
