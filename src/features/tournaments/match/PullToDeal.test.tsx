/*
 * Plays raw responder events and plain presses against the control, and counts how often it deals.
 * The clock is faked, so the pause between two deals passes when the test says so.
 */
import { fireEvent, render, screen, userEvent } from "@testing-library/react-native";
import { ThemeProvider } from "@/ui/theme";
import { PullToDeal } from "./PullToDeal";

jest.mock("@/platform/animation", () => ({ nativeDriver: false }));

const at = (pageY: number) => ({ nativeEvent: { pageY } });

/** A finger goes down on the control, moves and is lifted. */
async function pullBy(...distances: number[]) {
  const control = screen.root as NonNullable<typeof screen.root>;
  await fireEvent(control, "startShouldSetResponderCapture", at(400));
  await fireEvent(control, "responderGrant", at(400));
  for (const distance of distances) await fireEvent(control, "responderMove", at(400 + distance));
  await fireEvent(control, "responderRelease", at(400));
}

test("a pull deals once it is long enough, and a press deals, but one touch never twice", async () => {
  const deal = jest.fn();
  // Time stands still at 0 for all the pulls, so the long pull of 300 falls within the pause after
  // the pull of 78 and deals nothing.
  const now = jest.spyOn(performance, "now").mockReturnValue(0);
  const control = (busy: boolean) => (
    <PullToDeal label="Pull to draw" hint="HOLD" onDeal={deal} busy={busy} />
  );
  const { rerender } = await render(control(false), { wrapper: ThemeProvider });
  // One short of the 78 that arm it. The next pull is armed at 90 but disarmed again at 60, as the
  // last move counts.
  await pullBy(40, 77);
  await pullBy(90, 60);
  expect(deal).toHaveBeenCalledTimes(0);
  await pullBy(40, 78);
  await pullBy(300);
  expect(deal).toHaveBeenCalledTimes(1);
  // Exactly 500 ms after the deal at 0, which is just enough.
  now.mockReturnValue(500);
  await userEvent.press(screen.getByRole("button", { name: "Pull to draw" }));
  expect(deal).toHaveBeenCalledTimes(2);

  // Long past the pause, so it must be the busy state that stops this press.
  now.mockReturnValue(5000);
  await rerender(control(true));
  await userEvent.press(screen.getByRole("button", { name: "Dealing…" }));
  expect(deal).toHaveBeenCalledTimes(2);
});
