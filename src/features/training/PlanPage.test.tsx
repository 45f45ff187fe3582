/*
 * Checks where the back button of the plan's pages leads, both after a cold start by link and from
 * within the open app.
 */
import { act, screen } from "@testing-library/react-native";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { openApp, press } from "../../../test/openApp";

// There is no earlier screen to go back to here, so Back must open the plan tab itself.
test("a plan page that a link opened leads to the plan", async () => {
  await openApp("/training-plan/progress", "mina");
  await press("Back");
  expect(screen).toHavePathname("/training");
  await screen.findByRole("tab", { name: "PLAN", selected: true });
});

test("a plan page leads back to where it was opened, each time", async () => {
  await openApp("/training", "mina");
  // Two different pages in turn, so that the first return can't spoil the second.
  for (const path of [links.planDay("2026-03-04"), links.planProgress()]) {
    await act(async () => openPath(path));
    expect(screen).toHavePathname(path);
    await press(/^Back to the plan/);
    expect(screen).toHavePathname("/training");
  }
});
