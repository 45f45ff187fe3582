/*
 * Drives the discovery screens through the opened app as "mina", checking both what is on screen
 * and which requests were sent. Replies can be planned with service.next or held back with
 * service.hold, and this has to happen before the step that sends the request. Expected figures of
 * the feed are worked out from the demo world, so they follow its data.
 */
import { screen, userEvent } from "@testing-library/react-native";
import { dayLabel } from "@/lib/time/dates";
import { links } from "@/shell/links";
import { digestsOf } from "../../../demo/world/explore";
import { account, openApp, press, sent, service, type } from "../../../test/openApp";

/**
 * A function and not a constant, so that the world is read when a test asks for it.
 */
const cards = () => digestsOf(service.world, account("mina"), 0, 200).cards;

test("players are found by a part of their name", async () => {
  await openApp(links.explore(), "mina");
  expect(await screen.findByText("Everyone’s day, one card each")).toBeOnTheScreen();
  // The blanks and the "@" must be gone from the request, and the log must hold exactly one.
  await type("Search players", "  @olly ");
  expect(await screen.findByText("1 player")).toBeOnTheScreen();
  expect(sent(/explore\/people/)).toEqual([
    ["GET /api/explore/people?q=olly&limit=30&offset=0&sort=active", ""],
  ]);
  await userEvent.type(screen.getByLabelText("Search players"), "x");
  expect(await screen.findByText("No one called “olly x”")).toBeOnTheScreen();
  expect(screen.getByText("0 players")).toBeOnTheScreen();
  await press("Clear the search");
  expect(await screen.findByText("Everyone’s day, one card each")).toBeOnTheScreen();
});

test("a search that has failed isn't an empty one", async () => {
  // The loop runs once per character, so three failures are planned. They have to be used up by
  // the time "Try again" is pressed, as the answer after it must be a real one.
  for (const _ of "123") service.next("/api/explore/people", { status: 503 });
  await openApp(links.explore(), "mina");
  await type("Search players", "olly");
  expect(await screen.findByText("Planned failure 503", {}, { timeout: 5_000 })).toBeOnTheScreen();
  expect(screen.queryByText(/^0 players|^No one/)).toBeNull();
  await press("Try again");
  expect(await screen.findByText("1 player")).toBeOnTheScreen();
});

test("a card leads to the whole day, with the same figures", async () => {
  // The first card of the demo world supplies the name, day and number of plays that the page of
  // the day must repeat.
  const [card] = cards();
  await openApp(links.explore(), "mina");
  await screen.findAllByText("Best of the day", {}, { timeout: 5_000 });
  // Waiting for "Hardest chart" makes sure that the cards have followed the new metric before one
  // of them is pressed.
  await press("Hardest");
  await screen.findAllByText("Hardest chart");
  await press(new RegExp(`^Everything ${card?.username} played on ${dayLabel(card?.day)}`), "link");
  expect(await screen.findByText(`All · ${card?.plays}`)).toBeOnTheScreen();
  expect(sent(/explore\/day/)).toEqual([
    [`GET /api/explore/day?user_id=${card?.user_id}&date=${card?.day}`, ""],
  ]);
});

test("the fails of a long day are told apart", async () => {
  // Relies on the demo world having a day of 40 plays, two of them fails and neither with a
  // replay.
  const long = cards().find(({ plays }) => plays === 40);
  await openApp(links.playerDay(long?.user_id ?? "", long?.day ?? ""), "mina");
  expect(await screen.findByText("40 PLAYS")).toBeOnTheScreen();
  await press("Fails · 2");
  expect(screen.queryByText("REPLAY")).toBeNull();
});

test("a day without plays says so", async () => {
  // A date on which the demo world has no plays for this player.
  await openApp(links.playerDay(account("mina").id, "2001-01-01"), "mina");
  expect(await screen.findByText("Nothing recorded")).toBeOnTheScreen();
});

test("a day that could not be loaded isn't an empty one", async () => {
  // Three failures again, this time for the day itself: the error must show, and not the text for
  // a day without plays.
  for (const _ of "123") service.next("/api/explore/day", { status: 503 });
  await openApp(links.playerDay(account("mina").id, "2001-01-01"), "mina");
  expect(await screen.findByText("Planned failure 503", {}, { timeout: 5_000 })).toBeOnTheScreen();
  expect(screen.queryByText("Nothing recorded")).toBeNull();
});

test("an odd record costs no more than its own figures", async () => {
  const mina = account("mina");
  // Totals and effort are null and one play is null, yet the page must still draw. Only the real
  // play is counted, and 12,000 comes from the player's own rating, as there are no ladders. The
  // prompt to link must stay away too, because an unknown link isn't a missing one.
  const day = {
    username: "mina",
    day: "2026-03-04",
    totals: null,
    effort: null,
    rating: { pumbility: 12_000 },
    plays: [null, { id: 1, song_title: "Neon Tide", mode: "Single", level: 20, has_replay: 0 }],
  };
  service.next("/api/explore/day", { status: 200, body: { day } });
  await openApp(links.playerDay(mina.id, day.day), "mina");
  expect(await screen.findByText("All · 1")).toBeOnTheScreen();
  expect(screen.getByText("LEVELS")).toBeOnTheScreen();
  expect(screen.getByText("12,000")).toBeOnTheScreen();
  expect(screen.queryByText(/^Link a PIUGAME/)).toBeNull();
});

test("the highlights stay in place under a finger while the first days arrive", async () => {
  // Held before the app opens, so that the chip is found while the days are still on their way.
  const release = service.hold("/api/explore/activity");
  await openApp(links.explore(), "mina");
  const chip = await screen.findByText("Hardest");
  release();
  await screen.findAllByText("Best of the day", {}, { timeout: 5_000 });
  // Compares by identity: chips that were mounted anew when the days arrived would fail here even
  // with the same text.
  expect(screen.getByText("Hardest")).toBe(chip);
});
