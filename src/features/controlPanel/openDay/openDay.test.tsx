/*
 * Opens the stats section at its Open Day tab with a prepared answer to the round-up request, and
 * checks what the page says for an almost empty report and for one with odd records. Each test
 * hands its body to openRoundup, which queues it before the app opens, as the page asks for it on
 * its own.
 */
import { screen } from "@testing-library/react-native";
import type { OpenDayRoundup } from "@/api/records/openDay";
import { openApp, press, service } from "../../../../test/openApp";

const path = "GET /api/auth/admin/open-day-roundup";
const days = { from: "2026-07-24", to: "2026-07-26" };

async function openRoundup(body: OpenDayRoundup) {
  service.next(path, { status: 200, body });
  await openApp("/control-panel?section=stats", "bellhop");
  await press("Open Day", "tab");
}

test("the round-up of a day without plays says so", async () => {
  // Check-ins alone don't count as activity: with a total of 3 the page still says that nothing
  // was recorded.
  await openRoundup({ window: days, totals: { checkins: 3 } });
  const nothing = "No activity recorded between Friday 24 Jul and Sunday 26 Jul.";
  expect(await screen.findByText(nothing)).toBeOnTheScreen();
});

test("titles without plays are told, also those of deleted accounts", async () => {
  await openRoundup({
    window: days,
    totals: { achievements: 1 },
    players: [{ user_id: 7, username: null, best_chart: { title: "Paper Lantern" } }],
    // Nor does an odd record take the others down.
    top_scores: [{ mode: 5, grade: 5 } as object],
    achievements: [{ tier: "Explorer", awarded_at: "2026-07-25 14:03:09" }],
  });
  expect(await screen.findByText("deleted account")).toBeOnTheScreen();
  // The time loses its seconds, 14:03:09 becoming 14:03. An award without a username is put down
  // to "someone", while the player with a null name above is a "deleted account".
  expect(await screen.findByText("someone · 14:03 on 25 Jul")).toBeOnTheScreen();
  expect(screen.getByText("Hardest cleared")).toBeOnTheScreen();
  // A list that the report leaves out gets no heading either.
  expect(screen.queryByText("New clears")).toBeNull();
});
