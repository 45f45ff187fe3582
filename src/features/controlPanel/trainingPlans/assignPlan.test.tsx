/*
 * Checks that assigning a plan to a member who has one sends nothing until the coach confirms.
 */
import { screen, waitFor } from "@testing-library/react-native";
import { openApp, press, sent, type } from "../../../../test/openApp";

test("a member's own plan isn't replaced without a question", async () => {
  await openApp("/control-panel?section=training-plans", "bellhop");
  await type("Search by username…", "dax");
  await press(/^Choose @dax/);
  await press("Assign plan");
  await screen.findByText("Replace dax’s plan?");
  await press("Cancel");
  expect(sent(/assign$/)).toEqual([]);
  await press("Assign plan");
  await press("Confirm");
  // Exactly one: the cancelled attempt must not be sent along with the confirmed one.
  await waitFor(() => expect(sent(/assign$/)).toHaveLength(1));
});
