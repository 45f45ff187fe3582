/*
 * Runs the Sync chapter through the whole app, with a planned answer from the service that leaves
 * many fields out.
 */
import { screen } from "@testing-library/react-native";
import { openApp, press, service } from "../../../../../test/openApp";

test("a member's syncs make a rhythm only from the second day on", async () => {
  const member = { last_sync_at: "2026-07-24 17:05:00", events_7d: 1, events_30d: 1_200 };
  // The first member has no by_type and the second no username or average, so both the reader's
  // empty lists and the fallback words are put to use.
  const users = [
    { ...member, user_id: 1, username: "dax", average_days_between_syncs_30d: 2 },
    { ...member, user_id: 2, by_type: [{ sync_type: "best_scores", events_30d: 0 }] },
  ];
  service.next("GET /api/auth/admin/platform-stats", { status: 200, body: { syncs: { users } } });
  await openApp("/control-panel?section=stats", "bellhop");
  await press("Sync", "tab");
  expect(await screen.findByText("@dax")).toBeOnTheScreen();
  expect(screen.getByText("Every 2.0 days on average")).toBeOnTheScreen();
  expect(screen.getByText("Deleted account")).toBeOnTheScreen();
  expect(screen.getByText("Cadence needs 2 observed days")).toBeOnTheScreen();
  // Its only count is 0 events, so the type is left out of the member's lines.
  expect(screen.queryByText(/^Best Scores/)).toBeNull();
  expect(screen.getAllByText("1 / 1,200 events")).toHaveLength(2);
  expect(screen.getByText("No observed sync types yet.")).toBeOnTheScreen();
});
