import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { openApp, press, service } from "../../../test/openApp";

/**
 * Waits until the tab is selected, so it also serves as a check.
 */
const chosen = (name: string) => screen.findByRole("tab", { name, selected: true });
const loadPath = "/api/piugame/training-load/";

// The client is shared by the tests, and figures cached by one would keep the next from asking the
// service.
beforeEach(() => queryClient.clear());

test("a link to the plan shows it each time", async () => {
  await openApp("/training", "mina");
  await chosen("LOAD");
  // The second visit opens the same link again, after the tab was changed by hand in between.
  for (let visit = 0; visit < 2; visit++) {
    await press(/^BASE SKILL/);
    await act(async () => openPath(links.training({ tab: "plan" })));
    await chosen("PLAN");
    // The explainer opened before the link was followed must not stay over the plan.
    expect(screen.queryByRole("heading", { name: "Base Skill" })).toBeNull();
    await press("LOAD", "tab");
    await chosen("LOAD");
  }
});

test("every figure opens its explainer", async () => {
  await openApp("/training", "mina");
  // Pairs the spoken name of each figure with the heading of its explainer. Each one is closed
  // before the next is pressed.
  for (const [figure, title] of [
    [/^Form is \d+% of base/, "Training Ratio"],
    [/^BASE SKILL/, "Base Skill"],
    [/^CURRENT FORM/, "Current Form"],
    [/^PLAY DAYS/, "Play Days"],
    [/^AVG LOAD/, "Avg Load / Clear"],
    [/^PERCENTILE/, "Percentile"],
    [/^NEXT MILESTONE/, "Next Milestone"],
    [/^CEILING/, "Ceiling"],
  ] as const) {
    await press(figure);
    await screen.findByRole("heading", { name: title });
    await press("Close");
  }
  const titles = ["Training Zones", "Form vs Base", "Next Target", "Grade Predictions"];
  for (const [at, title] of titles.entries()) {
    // The help buttons all have the same name, so their place on the screen tells them apart, and
    // the titles must keep that order.
    const button = screen.getAllByRole("button", { name: "Show help" })[at];
    await userEvent.press(button as never);
    await screen.findByRole("heading", { name: title });
    await press("Close");
  }
});

test("the figures stay when they can't be refreshed", async () => {
  // Without this the query would try again by itself before showing the error.
  queryClient.setDefaultOptions({ queries: { retry: false } });
  service.next(loadPath, { status: 400, body: { error: "The scores are being counted." } });
  await openApp("/training", "mina");
  await screen.findByText("The scores are being counted.");
  // The choice of mode stays on screen although the load has failed.
  await chosen("SINGLES");
  await press("Try again");
  await screen.findByText("TRAINING STATUS");
  service.next(loadPath, { status: 400, body: { error: "Not now." } });
  // This time there are figures already: the failed refresh must show its message beside them, not
  // in their place.
  await act(() => queryClient.refetchQueries({ queryKey: ["training-load"] }));
  await screen.findByText("Not now.");
  expect(screen.getByText("TRAINING STATUS")).toBeOnTheScreen();
});

test("odd and missing figures leave the others readable", async () => {
  // Mixes numbers sent as text, nulls and a prediction whose level isn't a number. There is no
  // overall part and no time of the last sync.
  const single = {
    training_status: "Cruising",
    training_color: "red",
    calibrating: true,
    training_ratio: null,
    base_skill: "120",
    likely_pass: { level: 20, target: { level: 20, clear_count: 1, attempt_count: 0 } },
    grade_predictions: { 22: "A", 19: "SSS+", 21: null, x: "B" },
  };
  const body = { single, ewma_history: [{ single }], sync_stale: true };
  service.next(loadPath, { status: 200, body });
  const milestone = { target_level: "18", already_met: false, gap_percent: "12.6" };
  service.next("/api/piugame/training-population/", {
    status: 200,
    body: { single: { percentile: null, milestone } },
  });
  await openApp("/training", "mina");
  await screen.findByText("Calibrating");
  // The gap of "12.6" arrives as text and is shown as 13%, while the missing play days read as 0.
  for (const figure of [
    "BASE SKILL, —, long-term load",
    "PLAY DAYS, 0, distinct days",
    "NEXT MILESTONE, L18, 13% load to go",
  ]) {
    expect(screen.getByRole("button", { name: figure })).toBeOnTheScreen();
  }
  expect(screen.getByText("Low confidence")).toBeOnTheScreen();
  expect(screen.getByText("1 clear of 0 attempts at L20")).toBeOnTheScreen();
  expect(screen.getByText(/^Last sync was never — /)).toBeOnTheScreen();
  // Level 21 has no predicted grade, so it gets no row; without a ratio there is no form line, and
  // without a sync time no footer.
  expect(screen.queryByText(/^FORM|^Synced|^21$/)).toBeNull();
  // The answer has figures for singles alone, so this mode has no status to show.
  await press("OVERALL", "tab");
  expect(screen.queryByText("TRAINING STATUS")).toBeNull();
});

test("the standing and the lab's estimate are left out when they can't be loaded", async () => {
  queryClient.setDefaultOptions({ queries: { retry: false } });
  service.next("/api/piugame/training-population/", { status: 503 });
  // Holds the answer back so that the waiting text can be seen first; calling fail lets the 503
  // through.
  const fail = service.hold("/api/songs/analytics/training-gap/", { status: 503 });
  await openApp("/training", "mina");
  await press("COACH LAB", "tab");
  await screen.findByText("Seeding the lab from your recent sessions…");
  await act(async () => fail());
  await waitFor(() => expect(screen.queryByText(/^Seeding/)).toBeNull());
  // Neither failure may offer a retry, as these parts are extras: they vanish and the load figures
  // stay.
  expect(screen.queryByText("Try again")).toBeNull();
  await press("LOAD", "tab");
  await screen.findByText("TRAINING STATUS");
  expect(screen.queryByText(/^(Try again|HOW YOU STACK UP)$/)).toBeNull();
});
