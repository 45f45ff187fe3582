/*
 * Drives the booking screens from the outside: each test opens the app at a path, presses what a
 * member would press and reads the texts and labels that follow. The server is a simulated service
 * with a world of bookings that tests change directly. Answers can be held back or made to fail,
 * which is how the tests reach the moments between a press and its answer. Faults must be set up
 * before the press or the opening they are meant for.
 */
import { act, screen, userEvent } from "@testing-library/react-native";
import { addDays } from "@/lib/time/days";
import { ukTodayKey } from "@/lib/time/venueClock";
import { links } from "@/shell/links";
import { bookingsOf } from "../../../../demo/world/venue/bookings";
import { cabinets } from "../../../../demo/world/venue/venue";
import { account, openApp, press, sent, service } from "../../../../test/openApp";

/** The first player has booked the evening of tomorrow, and nothing on this day. */
const freeDay = addDays(ukTodayKey(), 4);

/** Only one's own bookings, so that the grid is free. */
beforeEach(() => {
  // The array is emptied and refilled in place, since the service reads this very array. The
  // filtered copy is made before `splice` runs, so nothing is lost.
  const { all } = bookingsOf(service.world);
  const mina = account("mina");
  all.splice(0, all.length, ...all.filter(({ member }) => member === mina));
});

// The half hour at 13:30 is the second one of the booking from 13:00 to 14:00, so cancelling works
// from any of its cells. The list of sent requests is compared whole: the refused second booking
// must not have posted anything. The start is sent in UTC, where 13:00 in London is 13:00 in
// winter and 12:00 in summer, hence `1[23]`.
test("books a half hour, and gives it back", async () => {
  await openApp(links.bookingDay(freeDay), "mina");
  await press("Dojo 1 13:00, free");
  await press("60 minutes");
  await press("Book Dojo 1 13:00–14:00");
  await screen.findByText(/^Corvane LX 1 · .* 13:00–14:00\. Check in within 15 minutes/);
  await press("OK");
  // One block a day.
  await press("Dojo 2 15:00, free");
  await screen.findByText("Not bookable");
  await press("OK");
  await press("Dojo 1 13:30, your booking");
  await press("Cancel booking");
  await screen.findByText(/your day is back/);
  await press("OK");
  await screen.findByRole("button", { name: "Dojo 1 13:30, free" });
  expect(sent(/^POST .*venue-bookings/)).toEqual([
    [
      "POST /api/venue-bookings/london-corvane",
      { machine_id: 41, starts_at: expect.stringMatching(/^\S+ 1[23]:00:00$/), minutes: 60 },
    ],
    [expect.stringMatching(/^POST \/api\/venue-bookings\/london-corvane\/\d+\/cancel$/), ""],
  ]);
});

// Every reading after the booking is held, so the other cabinet can only become bookable through
// what the app itself knows about the cancellation. The held answers are let go at the end.
test("a day that was given back counts before it is read again", async () => {
  await openApp(links.bookingDay(freeDay), "mina");
  await press("Dojo 1 13:00, free");
  await press(/^Book Dojo 1/);
  await press("OK");
  // The days beside it are read, too.
  const releases = [..."123456"].map(() => service.hold("GET /api/venue-bookings"));
  await press("Dojo 1 13:30, your booking");
  await press("Cancel booking");
  await press("OK");
  await press("Dojo 2 15:00, free");
  await screen.findByRole("button", { name: /^Book Dojo 2/ });
  for (const release of releases) release();
});

// The request takes effect although its answer is a 502. The app has to find the booking by
// reading the day and report success, not an error.
test("a booking whose answer is lost is found in the day", async () => {
  await openApp(links.bookingDay(freeDay), "mina");
  service.next("POST /api/venue-bookings", { status: 502, afterwards: true });
  await press("Dojo 2 13:00, free");
  await press(/^Book Dojo 2/);
  await screen.findByText("Booked");
});

// The start is one hour away, within the two-hour limit. As the 502 can't say that the
// cancellation was late, the app has to tell it by itself.
test("a late cancellation whose answer is lost is told as late", async () => {
  const { book } = bookingsOf(service.world);
  const start = Date.now() + 3_600_000;
  book(account("mina"), cabinets[0], { start, end: start + 1_800_000 });
  await openApp(links.bookings(), "mina");
  service.next("POST /api/venue-bookings", { status: 502, afterwards: true });
  const [next] = await screen.findAllByRole("button", { name: /^Cancel / });
  await userEvent.press(next as NonNullable<typeof next>);
  await screen.findByText(/^It starts within two hours/);
  await press("Cancel booking");
  await screen.findByText(/^Inside two hours of the start/);
});

// The added booking lies 100 hours ahead, far from the two-hour limit. The first cancellation is
// held while the second is confirmed and answered, then the first is released. Each has its own
// notice to close, and no button may be left.
test("a second booking can be cancelled while the first one is on its way", async () => {
  const start = Date.now() + 100 * 3_600_000;
  bookingsOf(service.world).book(account("mina"), cabinets[0], { start, end: start + 1_800_000 });
  await openApp(links.bookings(), "mina");
  const cancel = async (cabinet: RegExp) => {
    await press(cabinet);
    await press("Cancel booking");
  };
  const answer = service.hold("POST /api/venue-bookings");
  await cancel(/^Cancel Corvane LX 1/);
  await cancel(/^Cancel Corvane LX 2/);
  await press("OK");
  // Releasing the answer updates the screen without a press, so it is wrapped in `act` to let
  // those updates finish.
  await act(async () => answer());
  await press("OK");
  expect(screen.queryByRole("button", { name: /^Cancel / })).toBeNull();
});

// The outcome changes after the list was read, so the button is still there. Finding the booking
// already cancelled is told as such and not as a failure.
test("a booking that the dojo has cancelled first is told as cancelled", async () => {
  await openApp(links.bookings(), "mina");
  await press(/^Cancel Corvane/);
  for (const booking of bookingsOf(service.world).all) booking.outcome = "cancelled";
  await press("Cancel booking");
  await screen.findByText("This booking had already been cancelled.");
  expect(screen.queryByText("Could not cancel")).toBeNull();
});

// Six failures cover three attempts for each of two queries, and the longer timeout leaves room
// for the repeats. Missing data must show as an error: neither the text for an empty list nor days
// marked as closed may appear.
test("what couldn't be read is neither closed nor empty", async () => {
  // Each is read three times.
  for (const _ of "123456") {
    service.next("GET /api/venue-bookings/london-corvane/m", { status: 503 });
  }
  await openApp(links.bookings(), "mina");
  await screen.findAllByText("Planned failure 503", {}, { timeout: 5_000 });
  expect(screen.queryByText(/^Nothing booked/)).toBeNull();
  expect(screen.queryByRole("link", { name: /not open for booking/ })).toBeNull();
});
