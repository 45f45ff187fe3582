/*
 * Opens the poster of one tournament in the app and checks what it shows and which requests it
 * sends. Where a test needs other data, it queues the reply before openApp, because the screen
 * starts to load as it opens.
 */
import { screen } from "@testing-library/react-native";
import { openApp, press, sent, service } from "../../../../test/openApp";

test("a poster shows the phases, who goes on, and everybody’s scouting report", async () => {
  await openApp("/tournament/3/poster", "mina");
  expect(await screen.findByText("→ Top 6 advance")).toBeOnTheScreen();
  expect(screen.getByText("PHASE 3 OF 3")).toBeOnTheScreen();
  expect(screen.getByText("3 phases · 8 players")).toBeOnTheScreen();
  await press(/^juno, Single/);
  expect(await screen.findByText("SCOUTING REPORT")).toBeOnTheScreen();
});

test("a large roster asks for 24 scouting cards, and for none of the guests’", async () => {
  // The first of the 30 is a guest, which leaves 29 accounts. Guests are dropped before the list
  // is cut, so 24 cards are asked for and not 23.
  const players = Array.from({ length: 30 }, (_, index) => ({
    id: index + 1,
    user_id: index === 0 ? null : `user-${index}`,
    name: `Player ${index + 1}`,
  }));
  service.next("/api/players/tournament/3", { status: 200, body: players });
  await openApp("/tournament/3/poster", "mina");
  expect(await screen.findByText("30 competitors · Tap for the full report")).toBeOnTheScreen();
  expect(sent(/scouting/)).toHaveLength(24);
});

test("what fails is told beside what has loaded", async () => {
  service.next("/api/phases/tournament/3", { status: 500, body: { error: "No phases today" } });
  await openApp("/tournament/3/poster", "mina");
  expect(await screen.findByText("No phases today")).toBeOnTheScreen();
  expect(screen.getByText("PHASE 1 OF 1")).toBeOnTheScreen();
  // The failing reply was queued for one request only, so the second try brings all three phases.
  await press("Try again");
  expect(await screen.findByText("PHASE 1 OF 3")).toBeOnTheScreen();
});
