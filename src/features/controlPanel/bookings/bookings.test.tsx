import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { addDays } from "@/lib/time/days";
import { dayMs, minuteMs } from "@/lib/time/instants";
import { ukTodayKey } from "@/lib/time/venueClock";
import { openApp, press, sent, service } from "../../../../test/openApp";

test("on a panel that stays open past midnight, tomorrow's bookings become today's", async () => {
  jest.useFakeTimers({ now: Date.UTC(2026, 0, 14, 12) });
  service.reset();
  await openApp("/control-panel?section=bookings", "admin");
  await screen.findByRole("button", { name: "Cancel: mina · Thu 15 Jan 18:00–19:30" });
  jest.setSystemTime(Date.now() + dayMs);
  await act(() => jest.advanceTimersByTimeAsync(minuteMs));
  screen.getByRole("button", { name: "Cancel: mina · Today 18:00–19:30" });
});

test("a no-show that was none is off both lists while they are still being read", async () => {
  await openApp("/control-panel?section=bookings", "admin");
  await press("Clear all");
  // The deed begins with a read.
  service.next("GET /api/venue-bookings/london-corvane/admin", {});
  const release = service.hold("GET /api/venue-bookings/london-corvane/admin");
  await press("Confirm");
  expect(await screen.findByText("No strikes on anyone.")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: /^Attended/ })).toBeNull();
  release();
});

test("a block's times stand there for the next one, until its day is over", async () => {
  const open = async () => {
    await openApp("/control-panel?section=bookings", "admin");
    return screen.findByLabelText("From (UK)");
  };
  const begin = async () => {
    await userEvent.clear(screen.getByLabelText("From (UK)"));
    await userEvent.type(screen.getByLabelText("From (UK)"), "2100");
    await press(ukTodayKey());
  };
  await open();
  await begin();
  await press("Add block");
  await waitFor(() => expect(sent(/admin\/blocks$/)).toHaveLength(1));
  await screen.unmount();
  expect(await open()).toHaveDisplayValue("21:00");
  await press(addDays(ukTodayKey(), 1));
  const openADayLater = async () => {
    await screen.unmount();
    jest.setSystemTime(Date.now() + dayMs);
    return open();
  };
  expect(await openADayLater()).toHaveDisplayValue("21:00");
  expect(await openADayLater()).toHaveDisplayValue("10:00");
  await begin();
  expect(await openADayLater()).toHaveDisplayValue("10:00");
});
