import { act, screen } from "@testing-library/react-native";
import { dayMs, minuteMs } from "@/lib/time/instants";
import { openApp, service } from "../../../../test/openApp";

test("on a panel that stays open past midnight, tomorrow's bookings become today's", async () => {
  jest.useFakeTimers({ now: Date.UTC(2026, 0, 14, 12) });
  service.reset();
  await openApp("/control-panel?section=bookings", "admin");
  await screen.findByRole("button", { name: "Cancel: mina · Thu 15 Jan 18:00–19:30" });
  jest.setSystemTime(Date.now() + dayMs);
  await act(() => jest.advanceTimersByTimeAsync(minuteMs));
  screen.getByRole("button", { name: "Cancel: mina · Today 18:00–19:30" });
});
