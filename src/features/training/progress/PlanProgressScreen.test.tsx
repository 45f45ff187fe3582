/*
 * Opens the progress page for a player with a plan and one without, and checks the weeks shown,
 * the choice of span and the requests sent.
 */
import { act, screen } from "@testing-library/react-native";
import { openApp, press, sent, service } from "../../../../test/openApp";

const path = "/api/training-plans/progress";

test("a plan shows its own weeks", async () => {
  await openApp("/training-plan/progress", "mina");
  expect(await screen.findByText(/ · week 3 of 8$/)).toBeOnTheScreen();
  expect(
    await screen.findByLabelText(/^Sessions done, by week\. W1: .*W3: [^.]*$/),
  ).toBeOnTheScreen();
  expect(screen.queryByText("8 weeks")).toBeNull();
});

test("without a plan the span is chosen, and each shows only its own answer", async () => {
  await openApp("/training-plan/progress", "juno");
  const chosen = (name: string) => screen.findByRole("button", { name, selected: true });
  await chosen("8 weeks");

  // Holds back the answer for 4 weeks, so the check below can see that the 8-week cards are gone
  // before new ones come.
  const answer = service.hold(`GET ${path}`);
  await press("4 weeks");
  expect(screen.queryByText("SO FAR")).toBeNull();
  await act(async () => answer());
  await chosen("4 weeks");
  await press("12 weeks");
  await chosen("12 weeks");
  await press("4 weeks");
  // getByText doesn't wait, so the cards must be back at once. The requests below show that 4
  // weeks was fetched only once.
  expect(screen.getByText("SO FAR")).toBeOnTheScreen();
  expect(sent(/weeks/).map(([line]) => line)).toEqual([
    `GET ${path}?weeks=4`,
    `GET ${path}?weeks=12`,
  ]);
});
