/*
 * Opens the whole app on a faked answer and reads the standings off the home page. It covers the
 * three branches of `EventStanding` as well as entries whose fields have the wrong types.
 */
import { screen } from "expo-router/testing-library";
import { openApp, service } from "../../../../test/openApp";

const going = { rsvp_enabled: true, viewer_status: "going" };

test("each event tells the viewer's standing, and an odd one takes no other along", async () => {
  // Sealed wins over going, as `rsvp_enabled` is tested first. The fifth event has no such field
  // and so reads as sealed too. The null gives no row: six entries, five standings.
  service.next("/api/events", {
    status: 200,
    body: [
      { id: 1, title: "Sealed", ...going, rsvp_enabled: false, viewer_confirmed: true },
      { id: 2, title: "Confirmed", ...going, viewer_confirmed: true, location_name: "The dojo" },
      { id: 3, title: "Unsigned", ...going, viewer_confirmed: false, starts_at: "soon" },
      { id: 4, title: "Open", ...going, viewer_status: "interested", going_count: 12 },
      { id: 5, title: { en: "Odd" }, starts_at: 7, going_count: {} },
      null,
    ],
  });
  await openApp("/", "mina");
  await screen.findByText("UPCOMING EVENTS");
  const standings = screen.getAllByText(/^(LINE-UP SEALED|GOING|SIGN-OFF|\d+ going)$/);
  // The count is drawn as two children, 12 and " going", so they are joined before they are
  // compared.
  expect(standings.map((each) => [each.props.children].flat().join(""))).toEqual([
    "LINE-UP SEALED",
    "GOING",
    "SIGN-OFF",
    "12 going",
    "LINE-UP SEALED",
  ]);
  expect(screen.getByText("The dojo")).toBeOnTheScreen();
});
