/*
 * Opens the events page in the app against a test service and checks what a month shows when its
 * events arrive, when there are none and when loading fails.
 */
import { screen } from "expo-router/testing-library";
import { queryClient } from "@/api/queryClient";
import { openApp, press, service } from "../../../../test/openApp";

/**
 * What an event needs to take answers; the entries without it check that no answer is shown for
 * them.
 */
const open = { rsvp_enabled: true, viewer_confirmed: false };

/**
 * One event for each case of the badge, and a last one in April that the six weeks of March still
 * include but its list must not.
 */
const march = [
  { ...open, id: 1, title: "Cup", starts_at: "2025-03-08T12:00:00Z", viewer_status: "going" },
  { ...open, id: 2, title: "Expo", starts_at: "2025-03-09T12:00:00Z", viewer_status: "interested" },
  { ...open, id: 3, title: "Duel", starts_at: "2025-03-10T12:00:00Z", viewer_status: "declined" },
  { id: 4, title: "Sealed", starts_at: "2025-03-11T12:00:00Z", viewer_status: "going" },
  { id: 5, title: "Off", starts_at: "2025-03-12T12:00:00Z", is_cancelled: true },
  { ...open, id: 6, title: { en: "Odd" }, starts_at: "2025-03-13T12:00:00Z", going_count: 7 },
  { ...open, id: 7, title: "Next month’s", starts_at: "2025-04-02T12:00:00Z" },
];

/**
 * Also matches labels that aren't expected, such as "7 going", so that a badge too many fails the
 * comparison.
 */
const badges = () =>
  screen
    .queryAllByText(/^(GOING|SIGN-OFF|INTERESTED|CANCELLED|LINE-UP SEALED|\d+ going)$/)
    .map((each) => each.props.children);

test("a month lists its own events with the viewer's answers, and stays when one comes back", async () => {
  service.next("/api/events", { status: 200, body: march });
  await openApp("/events?month=2025-03&selected=2", "mina");
  await screen.findByRole("link", { name: /Cup/ });
  expect(screen.getByText("March 2025")).toBeOnTheScreen();
  // Cup is "going" but not confirmed, hence SIGN-OFF. The declined, the sealed and the oddly
  // titled event show no badge.
  expect(badges()).toEqual(["SIGN-OFF", "INTERESTED", "CANCELLED"]);
  expect(screen.queryByRole("link", { name: /Next month/ })).toBeNull();

  // Three steps back from March 2025 cross the turn of the year.
  await press("Previous month");
  await press("Previous month");
  await press("Previous month");
  expect(screen.getByText("December 2024")).toBeOnTheScreen();
  expect(await screen.findByText("No events this month")).toBeOnTheScreen();
  await press("New event", "link");
  expect(screen).toHavePathname("/events/create");
});

test("a month that can't be loaded says so and isn't empty, and another one can be opened", async () => {
  // With retries, the one planned failure would be followed by another request, and the error
  // wouldn't stay on the screen.
  queryClient.setDefaultOptions({ queries: { retry: false } });
  const failure = { status: 403, body: { error: "The calendar is closed" } };
  service.next("/api/events", failure);
  await openApp("/events?month=2025-03", "mina");
  expect(await screen.findByText("Couldn’t load this")).toBeOnTheScreen();
  expect(screen.getByText("The calendar is closed")).toBeOnTheScreen();
  expect(screen.queryByText("No events this month")).toBeNull();
  await press("Next month");
  expect(await screen.findByText("No events this month")).toBeOnTheScreen();
});
