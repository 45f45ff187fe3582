/*
 * Covers the list from three sides: the bucket for a status word, the texts of the picture stack,
 * and the filter chips in the opened app.
 */
import { screen } from "@testing-library/react-native";
import { openApp, press } from "../../../../test/openApp";
import { renderFor } from "../../../../test/renderFor";
import { AvatarStack } from "./AvatarStack";
import { bucketForPhase } from "./buckets";

// Lower case must be understood, and a missing status counts as live.
test.each([
  ["setup", "upcoming"],
  ["ARCHIVED", "completed"],
  [null, "live"],
])("a tournament with the status %s is listed as %s", (phase, bucket) => {
  expect(bucketForPhase(phase)).toBe(bucket);
});

// Six items are more than the stack shows. A total of 0 is less than the four pictures, so the
// count rises to 4 and there is no bubble.
test.each([
  [10, ["+6", "10 players"]],
  [0, ["4 players"]],
])("six pictures of %i players", async (total, texts) => {
  await renderFor("mina", <AvatarStack items={Array(6).fill({ name: "Jo" })} total={total} />);
  // The bubble is hidden from assistive technology, so the search has to include hidden elements
  // to find "+6".
  const shown = screen.getAllByText(/^\+|player/, { includeHiddenElements: true });
  expect(shown.map(({ children }) => children.join(""))).toEqual(texts);
});

test("a filter leaves what belongs to it", async () => {
  await openApp("/tournaments", "mina");
  expect(await screen.findByText("Winter pads")).toBeOnTheScreen();
  await press("Completed");
  expect(screen.queryByText("Winter pads")).toBeNull();
  expect(screen.getByText("Autumn gauntlet")).toBeOnTheScreen();
});
