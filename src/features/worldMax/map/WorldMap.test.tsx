import { act, render, screen, userEvent } from "@testing-library/react-native";
import type { MapPinProps, MapViewProps } from "@/platform/mapParts";
import { ThemeProvider } from "@/ui/theme";
import { WorldMap } from "./WorldMap";

/**
 * Jest lifts its mocks above the imports and lets their factories use outer variables only if the
 * name begins with "mock".
 */
const mock = { isOnTop: true, moveTo: jest.fn(), map: {} as MapViewProps };
const { moveTo } = mock;

jest.mock("expo-router", () => ({ useIsFocused: () => mock.isOnTop }));
jest.mock("@/platform/MapView", () => ({
  MapView({ ref, children, ...rest }: MapViewProps) {
    Object.assign(mock.map, rest);
    // The component's ref gets this object, so its camera moves end up in the moveTo spy.
    if (ref && "current" in ref) ref.current = mock;
    return children;
  },
  MapPin: ({ children }: MapPinProps) => children,
}));

const venue = (id: number, latitude: number, longitude = 0) => ({
  id,
  name: `Hall ${id}`,
  latitude,
  longitude,
  installationCount: id,
});

const show = (venues: ReturnType<typeof venue>[], more = {}) => (
  <WorldMap venues={venues} selectedVenueId={null} onSelectVenue={jest.fn()} {...more} />
);

beforeEach(() => {
  jest.useFakeTimers();
  moveTo.mockClear();
  mock.isOnTop = true;
});
afterEach(() => jest.useRealTimers());

test("the camera follows the venues, but only to another place, and never while covered", async () => {
  const { rerender } = await render(show([]), { wrapper: ThemeProvider });
  await rerender(show([venue(1, 5)]));
  // The map is still loading, so the new target waits until onLoad.
  expect(moveTo).not.toHaveBeenCalled();
  await act(async () => mock.map.onLoad());
  expect(moveTo).toHaveBeenLastCalledWith({ center: [0, 5], zoom: 12 });
  await rerender(show([]));
  // A latitude of 95 is invalid and that venue is dropped. What remains gives the same target as
  // before, so the camera stays.
  await rerender(show([venue(2, 5), venue(3, 95)]));
  expect(moveTo).toHaveBeenCalledTimes(1);

  mock.isOnTop = false;
  await rerender(show([venue(1, 5), venue(2, 7, 9)]));
  expect(moveTo).toHaveBeenCalledTimes(1);
  mock.isOnTop = true;
  // The move held back while covered is made now. The bounds are west, south, east, north.
  await rerender(show([venue(1, 5), venue(2, 7, 9)]));
  expect(moveTo).toHaveBeenLastCalledWith({ bounds: [0, 5, 9, 7] });
});

test("a map that can't load says so, and is drawn anew", async () => {
  await render(show([venue(1, 5)]), { wrapper: ThemeProvider });
  const failure = () => screen.queryByText("Map could not load");
  // The limit is 20 seconds: nothing is told after 19, and the last second brings the failure.
  await act(async () => jest.advanceTimersByTime(19_000));
  expect(failure()).toBeNull();
  await act(async () => jest.advanceTimersByTime(1_000));
  expect(failure()).toBeOnTheScreen();

  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  await user.press(screen.getByRole("button", { name: "Retry loading the map" }));
  expect(failure()).toBeNull();
  await act(async () => mock.map.onFailure());
  expect(failure()).toBeOnTheScreen();
  await act(async () => mock.map.onLoad());
  // A failure counts only while loading. Once the map is ready, it is ignored.
  await act(async () => mock.map.onFailure());
  expect(failure()).toBeNull();
});

test("one gesture places a venue once, also beyond the date line", async () => {
  const onPressCoordinate = jest.fn();
  await render(show([], { onPressCoordinate }), { wrapper: ThemeProvider });
  const press = (longitude: number, wait: number) => {
    jest.advanceTimersByTime(wait);
    mock.map.onPress?.([longitude, 10]);
  };
  // 213.5 − 360 is −146.5. The second press comes after 200 ms and is dropped, without restarting
  // the clock. The third is 500 ms after the first, beyond the 450 allowed for a repeat, so it
  // counts. The last follows after 10 ms but lies elsewhere, so it counts too.
  press(213.5, 0);
  press(213.5, 200);
  press(213.5, 300);
  press(20, 10);
  expect(onPressCoordinate.mock.calls).toEqual([
    [10, -146.5],
    [10, -146.5],
    [10, 20],
  ]);
});
