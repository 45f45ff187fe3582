/*
 * Tests how the month calendar condenses a crowded day, which presses go to an event and which to
 * its day, and that the mark on today moves at midnight.
 */
import { act, render, screen, userEvent } from "@testing-library/react-native";
import { ThemeProvider } from "@/ui/theme";
import { themes } from "@/ui/themes";
import { EventCalendar } from "./EventCalendar";

// Half a minute before midnight on the phone's clock, so that one minute later it is 2 July.
beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 6, 1, 23, 59, 30) }));
afterEach(() => jest.useRealTimers());

const events = ["Brunch", "Cup", "Duel", "Expo", "Finals"].map((title) => ({
  id: title,
  title,
  starts_at: "2025-07-08T12:00:00",
}));

test("a day shows two events and counts the others", async () => {
  const onPressEvent = jest.fn();
  const onPressDay = jest.fn();
  const user = userEvent.setup();
  await render(
    <EventCalendar
      monthDate={Date.now()}
      events={events}
      onPressEvent={onPressEvent}
      onPressDay={onPressDay}
    />,
    { wrapper: ThemeProvider },
  );
  // Only the two events shown are buttons. Pressing one must not count as a press on its day as
  // well, while "+3" hands over the day with all five events, not just the hidden three.
  expect(screen.getAllByRole("button")).toHaveLength(2);
  await user.press(screen.getByRole("button", { name: "Cup" }));
  expect(onPressEvent.mock.calls).toEqual([[events[1]]]);
  expect(onPressDay).not.toHaveBeenCalled();
  await user.press(screen.getByText("+3"));
  expect(onPressDay.mock.calls).toEqual([["2025-07-08", events]]);
});

test("today moves on while the calendar stays open", async () => {
  await render(<EventCalendar monthDate={Date.now()} events={[]} onPressEvent={jest.fn()} />, {
    wrapper: ThemeProvider,
  });
  const today = { color: themes.light.textOnAccent };
  // The first match is taken because a month's grid may show the same number again for the
  // following month.
  expect(screen.getAllByText("1")[0]).toHaveStyle(today);
  await act(async () => jest.advanceTimersByTime(60_000));
  expect(screen.getAllByText("1")[0]).not.toHaveStyle(today);
  expect(screen.getAllByText("2")[0]).toHaveStyle(today);
});
