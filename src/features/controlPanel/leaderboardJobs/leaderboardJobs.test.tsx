/*
 * Runs the whole app against the demo service and follows one import from its start to its line in
 * the history.
 */
import { screen } from "@testing-library/react-native";
import { pace } from "../../../../demo/world/pace";
import { openApp, press, sent, service } from "../../../../test/openApp";

/**
 * `pace` is shared and the test changes it, so the first value is kept and put back after each
 * test.
 */
const { factor } = pace;
afterEach(() => {
  pace.factor = factor;
});

test("an import is started once, and is in the history when it has ended", async () => {
  pace.factor = 1;
  await openApp("/control-panel?section=leaderboards", "admin");
  expect(await screen.findByText("45 full sync runs")).toBeOnTheScreen();
  // The start is answered with a 502, yet the panel must report success, because it finds the job
  // running.
  service.next("POST /api/piugame/admin/over", { status: 502, afterwards: true });
  await press("Run OVER 20 now");
  expect(await screen.findByText("OVER Lv.20 sync started.")).toBeOnTheScreen();
  expect(await screen.findByRole("button", { name: "OVER 20 running" })).toBeDisabled();
  expect(sent(/^POST .*ranking/)).toHaveLength(1);

  // From here the job counts as ended at the next refresh, which must bring one more run and free
  // the button.
  pace.factor = 0;
  await press("Refresh");
  expect(await screen.findByText("46 full sync runs")).toBeOnTheScreen();
  expect(await screen.findByRole("button", { name: "Run OVER 20 now" })).toBeEnabled();
});
