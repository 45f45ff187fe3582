/*
 * Drives the day page through the whole app against a demo service. The tests open a route, press
 * controls by their labels, and check both the screen and the requests that were sent. Where
 * timing matters, an answer is held back until the screen has been looked at.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { fmtDay } from "@/kit/plan/vocabulary";
import { addDays, weekdayOf } from "@/lib/time/days";
import { ukTodayKey } from "@/lib/time/venueClock";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import type { Account } from "../../../../demo/world/accounts";
import { trainingPlansOf } from "../../../../demo/world/training/plan/plans";
import { openApp, press, sent, service } from "../../../../test/openApp";
import { defaultDay } from "../setup/week";

/** The first player has a session on it. */
const tomorrow = addDays(ukTodayKey(), 1);
/**
 * The last ten characters of the request line are the day, as in "2026-03-04", so the result lists
 * which days were read.
 */
const reads = () => sent(/^GET .*training-plans\/day/).map(([line]) => line.slice(-10));

test("steps through the days, and back to where the player came from", async () => {
  // Starts on the training page so that there is somewhere to go back to.
  await openApp("/training", "mina");
  await act(async () => openPath(links.planDay(tomorrow)));
  await screen.findByText(/^PLANNED/);
  await press("Next day");
  await press("Next day");
  // Two steps change the day of the same page and push no new ones, which is why a single way back
  // is enough below.
  expect(screen).toHavePathname(links.planDay(addDays(tomorrow, 2)));
  await screen.findByText(/^PLANNED/);
  await press(/^Back to the plan/);
  expect(screen).toHavePathname("/training");
});

test("asks nothing for what is no day", async () => {
  // Month and day lack their leading zeros, so this is not a day key. Stepping from it must leave
  // the text as it is and send no read.
  await openApp("/training-plan/day/2026-3-4", "mina");
  await press("Next day");
  screen.getByText("2026-3-4");
  screen.getByText("That is not a day.");
  expect(reads()).toEqual([]);
});

test("a change shows with its own answer, without waiting for the next read", async () => {
  // Fixes the session type for that weekday before the app opens, so the first read already says
  // "Easy".
  const [plan] = trainingPlansOf(service.world).of(service.world.players[0] as Account).plans;
  if (plan) plan.template.days[weekdayOf(tomorrow)] = defaultDay("easy", "both", 45);
  await openApp(links.planDay(tomorrow), "mina");
  await screen.findByText("Easy");
  // Held only after the first read is done. The reads that follow a change now wait, so what shows
  // next must come from the answer to the change itself.
  const release = service.hold(`GET /api/training-plans/day/${tomorrow}`);
  await press("Skip this day");
  await screen.findByText("Easy · skipped");
  expect(screen.queryByText(/Coming up/)).toBeNull();
  await press("Unskip");
  await screen.findByText("Easy");
  expect(screen.queryByText(/Skipped/)).toBeNull();
  await press("Swap type");
  await press("Technique");
  await screen.findByText("Swapped from Easy");
  // Compares the last part of each path with its body, which also checks the order of the three
  // writes.
  expect(sent(/^POST .*day/).map(([line, body]) => [line.split("/").at(-1), body])).toEqual([
    ["skip", { skipped: true }],
    ["skip", { skipped: false }],
    ["swap", { type: "technique" }],
  ]);
  // Lets the held reads finish inside `act`, so their updates do not land outside it.
  await act(async () => release());
});

test("builds a set list, and another one", async () => {
  await openApp(links.planDay(tomorrow), "mina");
  // On a chip beside the other changes, and where the list will be.
  const [chip] = await screen.findAllByRole("button", { name: "Build the set list" });
  // The cast is for the type checker: `findAllByRole` rejects when it finds nothing, so a first
  // button exists here.
  await userEvent.press(chip as NonNullable<typeof chip>);
  await screen.findByText(/^SET LIST · \d/);
  await press("Reshuffle set list");
  expect(sent(/fill$/).map(([, body]) => body)).toEqual([
    { reshuffle: false },
    { reshuffle: true },
  ]);
  // Once to open it, and once after each.
  expect(reads().filter((day) => day === tomorrow)).toHaveLength(3);
});

test("a failure that comes when another day is shown names its own", async () => {
  await openApp(links.planDay(tomorrow), "mina");
  // The failure is held until the next day is on screen, so the message has to name the day that
  // was changed and not the one shown.
  const fail = service.hold("POST /api/training-plans/", { status: 500 });
  await press("Skip this day");
  await press("Next day");
  await act(async () => fail());
  await screen.findByText(`Could not update the day (${fmtDay(tomorrow)})`);
});
