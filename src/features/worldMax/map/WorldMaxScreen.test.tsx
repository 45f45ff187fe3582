/*
 * Runs the map screen inside the whole app against a test service, from opening the page to the
 * requests it sends. The tests press and type as a player would, and move or break the map by
 * firing the native map's events at it. They cover how searches are narrowed and widened again,
 * and what stays visible when the places, the map or both fail to load.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { links } from "@/shell/links";
import { openApp, press, sent, service, type } from "../../../../test/openApp";

const list = "/api/world-max/venues";
/**
 * The pattern ends at "?" or the end of the line, so requests for a single venue aren't counted as
 * searches.
 */
const searches = () => sent(/GET \/api\/world-max\/venues(\?|$)/).map(([line]) => line);

/** Moves the map's camera. */
const look = (west: number, south: number, east: number, north: number) =>
  fireEvent(screen.getByLabelText("World Max venue map"), "regionDidChange", {
    nativeEvent: {
      center: [0, 0],
      zoom: 4,
      bearing: 0,
      pitch: 0,
      bounds: [west, south, east, north],
    },
  });

const field = "Venue, city or country";

test("places are found by text, version and area, and the selection outlives another version", async () => {
  await openApp(links.worldMax(), "mina");
  expect(await screen.findByText("200+ places · zoom in")).toBeOnTheScreen();
  // The camera hasn't moved yet, so there is no other area to search.
  expect(screen.getByRole("button", { name: "Search this area" })).toBeDisabled();

  await type(field, " neon pier ");
  // The one request is that of opening the page: typing sends nothing until Search is pressed.
  expect(searches()).toHaveLength(1);
  await press("Search");
  expect(await screen.findByText("1 place")).toBeOnTheScreen();
  await press(/^Neon Pier\. 7 installations/);
  expect(screen.getByText("7 MACHINES")).toBeOnTheScreen();
  // While a venue is selected, the button for adding one is gone.
  expect(screen.queryByRole("button", { name: "Add a venue" })).toBeNull();
  await press("XX");
  // The selected venue's card is still there after the version was changed.
  expect(await screen.findByText("7 MACHINES")).toBeOnTheScreen();

  await press("Clear search");
  expect(screen.getByPlaceholderText(field)).toHaveDisplayValue("");
  await press("All versions");
  // This view crosses the date line: its east edge of 190 is sent as 190 − 360 = −170. West is
  // then greater than east in the request, and %2C is an encoded comma.
  await look(170, -25, 190, -10);
  await press("Search this area");
  expect(await screen.findByText(/^\d+ places$/)).toBeOnTheScreen();
  expect(searches().at(-1)).toBe(`GET ${list}?bbox=170%2C-25%2C-170%2C-10`);
  await press("Show all map");
  expect(await screen.findByText("200+ places · zoom in")).toBeOnTheScreen();
});

test("only an answer without places is told as empty, and pins outlast a failed refresh", async () => {
  // Without retries, a single failed answer is enough to show the error.
  queryClient.setDefaultOptions({ queries: { retry: false } });
  const failure = { status: 400, body: { error: "The map is being tidied up" } };
  // The answer is set before the app opens, since opening already sends the first search.
  service.next(list, failure);
  await openApp(links.worldMax(), "mina");
  expect(await screen.findByText("The map is being tidied up")).toBeOnTheScreen();
  // A failed search shows no count, so it can't be taken for an empty map.
  expect(screen.queryByText(/\d places/)).toBeNull();
  expect(screen.getByRole("button", { name: "Add a venue" })).toBeOnTheScreen();
  await press("Try again");
  expect(await screen.findByText("200+ places · zoom in")).toBeOnTheScreen();

  service.next(list, failure);
  // This reads the places again while the earlier ones are cached. The error appears beside the
  // pins instead of replacing them.
  await act(async () => queryClient.invalidateQueries({ queryKey: ["world-max-venues"] }));
  expect(await screen.findByText("The map is being tidied up")).toBeOnTheScreen();
  expect(screen.getByRole("button", { name: /^Neon Pier/ })).toBeOnTheScreen();
  await press("Try again");

  await type(field, "atlantis");
  await press("Search");
  expect(await screen.findByText("No places match this view")).toBeOnTheScreen();
  await press("Pin a venue");
  expect(screen).toHavePathname(links.newVenue());
});

// Both fail here, the places first. The map's failure then takes the place of the heading about
// the places, but the service's own message stays. Each has its own button, and "Try again"
// belongs to the places.
test("a map that can't load hides neither its own failure nor that of the places", async () => {
  queryClient.setDefaultOptions({ queries: { retry: false } });
  service.next(list, { status: 400, body: { error: "The map is being tidied up" } });
  await openApp(links.worldMax(), "mina");
  await screen.findByText("Places could not load");
  await fireEvent(screen.getByLabelText("World Max venue map"), "didFailLoadingMap");
  expect(screen.queryByText("Places could not load")).toBeNull();
  expect(screen.getByRole("button", { name: "Retry loading the map" })).toBeOnTheScreen();
  expect(screen.getByText("The map is being tidied up")).toBeOnTheScreen();
  await press("Try again");
  expect(await screen.findByText("200+ places · zoom in")).toBeOnTheScreen();
});
