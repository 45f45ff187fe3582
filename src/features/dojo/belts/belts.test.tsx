/*
 * Checks the belts feature from outside: two tests open the whole app at the ladder, and one
 * renders the standing card alone and changes its props. The ladder tests lean on what the shared
 * test service answers for the named member, while the card test brings its own record.
 */
import { screen } from "@testing-library/react-native";
import type { LoyaltyStanding } from "@/api/records/loyalty";
import { links } from "@/shell/links";
import { openApp, press, service } from "../../../../test/openApp";
import { renderFor } from "../../../../test/renderFor";
import { StandingCard } from "./StandingCard";

test("the ladder shows where the member stands", async () => {
  await openApp(links.belts(), "cobalt");
  expect(await screen.findByText("YOU ARE HERE")).toBeOnTheScreen();
  expect(screen.getByText("You were here first.")).toBeOnTheScreen();
  // Exactly one match each, so a hint meant for the next step may not turn up on other steps.
  expect(screen.getAllByText(/more visits?$/)).toHaveLength(1);
  expect(screen.getAllByText(/^Arrives /)).toHaveLength(1);
});

test("a ladder that could not be loaded is no empty one", async () => {
  // Two more tries follow the first.
  for (const _ of "123") service.next("/api/checkins/loyalty/ladder", { status: 503 });
  await openApp(links.belts(), "mina");
  // The wait is this long because the failure shows only after the retries are through.
  const failure = await screen.findByText("Planned failure 503", {}, { timeout: 9_000 });
  expect(failure).toBeOnTheScreen();
  expect(screen.queryByText("Belts are lifetime", { exact: false })).toBeNull();
  // The three planned failures are used up by now, so this press gets the regular answer.
  await press("Try again");
  expect(await screen.findByText("YOU ARE HERE")).toBeOnTheScreen();
});

test("the rewards open by themselves when a check-in has earned something, and stay open", async () => {
  const standing: LoyaltyStanding = {
    belt: { name: "White Belt" },
    visits: 1,
    rewards_ready: [{ id: "a1b2c3d4", kind: "guest_pass" }],
  };
  const { show } = await renderFor(
    "mina",
    <StandingCard standing={standing} isCelebrating={false} />,
  );
  expect(screen.getByText("1 visit")).toBeOnTheScreen();
  // The chip shows the first six characters of the id in capitals; their absence means the list is
  // folded.
  expect(screen.queryByText("A1B2C3")).toBeNull();

  await show(<StandingCard standing={standing} isCelebrating />);
  expect(screen.getByText("BELT UP")).toBeOnTheScreen();
  expect(screen.getByText("A1B2C3")).toBeOnTheScreen();

  await show(<StandingCard standing={{ ...standing, belt: null }} isCelebrating={false} />);
  expect(screen.queryByText("BELT UP")).toBeNull();
  expect(screen.getByText("No belt yet")).toBeOnTheScreen();
  expect(screen.getByText("A1B2C3")).toBeOnTheScreen();
});
