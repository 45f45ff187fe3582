/*
 * Runs the bookings section of the control panel against the test service and checks what depends
 * on time and on slow reads. The cases cover the change of day at midnight, lists that are right
 * before they are read again, form values that outlive a remount, and repeated presses. Held reads
 * and a moved clock make moments visible that would otherwise pass too quickly.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { addDays } from "@/lib/time/days";
import { dayMs, minuteMs } from "@/lib/time/instants";
import { ukTodayKey } from "@/lib/time/venueClock";
import { settle } from "../../../../test/lostAnswers/loseAnswers";
import { openApp, press, service, type } from "../../../../test/openApp";

test("on a panel that stays open past midnight, tomorrow's bookings become today's", async () => {
  // A Wednesday at noon, so the booking of the 15th is tomorrow's at first.
  jest.useFakeTimers({ now: Date.UTC(2026, 0, 14, 12) });
  service.reset();
  await openApp("/control-panel?section=bookings", "admin");
  await screen.findByRole("button", { name: "Cancel: mina · Thu 15 Jan 18:00–19:30" });
  // Setting the clock fires no timers. The minute that is run after it lets the panel notice the
  // new day.
  jest.setSystemTime(Date.now() + dayMs);
  await act(() => jest.advanceTimersByTimeAsync(minuteMs));
  screen.getByRole("button", { name: "Cancel: mina · Today 18:00–19:30" });
});

test("a no-show that was none is off both lists while they are still being read", async () => {
  await openApp("/control-panel?section=bookings", "admin");
  await press("Clear all");
  // The deed begins with a read.
  service.next("GET /api/venue-bookings/london-corvane/admin", {});
  // Must be in place before the press. While this read hangs, the empty lists can only come from
  // the change made in the cache.
  const release = service.hold("GET /api/venue-bookings/london-corvane/admin");
  await press("Confirm");
  expect(await screen.findByText("No strikes on anyone.")).toBeOnTheScreen();
  expect(screen.queryByRole("button", { name: /^Attended/ })).toBeNull();
  release();
});

test("a block's times stand there for the next one, and what is typed for that keeps them until its day is over", async () => {
  const open = async () => {
    await openApp("/control-panel?section=bookings", "admin");
    return screen.findByLabelText("From (UK)");
  };
  // Leaves the screen and comes back, with the clock moved on by the given time.
  const openAgain = async (after = 0) => {
    await screen.unmount();
    jest.setSystemTime(Date.now() + after);
    return open();
  };
  const add = async (day: string) => {
    // Typed without a colon; the field is expected to show it as 21:00.
    await userEvent.clear(screen.getByLabelText("From (UK)"));
    await userEvent.type(screen.getByLabelText("From (UK)"), "2100");
    await press(day);
    await press("Add block");
    await settle();
    expect(screen.getByLabelText("From (UK)")).toHaveDisplayValue("21:00");
  };
  await open();
  // Nothing is typed after this block, so its times are not kept and a new visit starts from
  // 10:00.
  await add(ukTodayKey());
  expect(await openAgain()).toHaveDisplayValue("10:00");

  // This time a reason is typed afterwards. A day later the chosen day has come but isn't over, so
  // 21:00 and the reason are still there. Another day later they have lapsed.
  await add(addDays(ukTodayKey(), 1));
  await type("Open Day", "Repair");
  expect(await openAgain(dayMs)).toHaveDisplayValue("21:00");
  expect(screen.getByDisplayValue("Repair")).toBeOnTheScreen();
  expect(await openAgain(dayMs)).toHaveDisplayValue("10:00");
});

test("one press makes one block, also of a time that is blocked already, and the next one waits for the list", async () => {
  const list = "GET /api/venue-bookings/london-corvane/admin";
  await openApp("/control-panel?section=bookings", "admin");
  await press(addDays(ukTodayKey(), 2));
  await press("Add block");
  await settle();
  // Both reads are held, so the two presses that follow meet a list that isn't up to date yet.
  const reads = [service.hold(list), service.hold(list)];
  await press("Add block");
  await press("Add block");
  for (const release of reads) release();
  await settle();
  // Three presses leave the text twice, as the last two count as one.
  expect(screen.getAllByText("Blocked")).toHaveLength(2);
});
