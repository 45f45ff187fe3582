/*
 * Runs the tiers page inside the whole app, opened by its route, against a service whose answers a
 * test can hold back, replace or make fail. The tests look at which lists are requested and in
 * what order, how settings change the grid, what failures and odd records leave on the screen, and
 * how a picture is shared. They have the query cache and the tier settings in common, so both are
 * reset before each test.
 */
import { act, fireEvent, userEvent, waitFor } from "@testing-library/react-native";
import { screen } from "expo-router/testing-library";
import { queryClient } from "@/api/queryClient";
import { DEFAULT_TIER_SETTINGS } from "@/kit/chart/tierSettings";
import { updateTierSettings } from "@/kit/chart/useTierSettings";
import { capturePng } from "@/platform/capture";
import { share } from "@/platform/share";
import { openPath } from "@/shell/openPath";
import { openApp, press, sent, service } from "../../../test/openApp";

// The bare mock gives `undefined`, so a test that gets as far as a capture has to supply a file
// path itself.
jest.mock("@/platform/capture", () => ({ capturePng: jest.fn() }));

/**
 * The list requests so far, in order: a line with `mode=CoOp&level=3` becomes "CoOp 3". Requests
 * for the meta don't count, as their path goes on after `tiers` where the pattern wants a question
 * mark.
 */
const asked = () =>
  sent(/^GET .*\/tiers\?/).map(([line]) => line.replace(/.*mode=(\w+)&level=(\w+).*/, "$1 $2"));
const picker = (name: RegExp) => screen.findByRole("button", { name });

// Both outlive a test. A cached list would spare a request that `asked` should see, and the
// settings hold the last mode and level, which decide where the page opens.
beforeEach(() => {
  queryClient.clear();
  updateTierSettings(DEFAULT_TIER_SETTINGS);
});

test("it opens where the player left off, and knows the levels around it", async () => {
  updateTierSettings({ lastMode: "CoOp", lastLevel: 3 });
  // While this answer is held back the neighbouring levels are unknown, so the wait below proves
  // that the stored level is requested without them.
  const answer = service.hold("GET /api/songs/tiers/meta");
  await openApp("/tiers", "mina");
  await waitFor(() => expect(asked()).toEqual(["CoOp 3"]));
  answer();
  expect(await picker(/^CO-OP 3, \d+\/\d+ passed$/)).toBeOnTheScreen();
  // The neighbours follow once the levels are known, the lower one first.
  expect(asked()).toEqual(["CoOp 3", "CoOp 2", "CoOp 4"]);

  await press("Previous level");
  expect(await picker(/^CO-OP 2, /)).toBeOnTheScreen();
  expect(await picker(/^Previous level$/)).toBeDisabled();
  // Still three: the list of level 2 was already there before the press, so showing it costs no
  // request.
  expect(asked()).toHaveLength(3);
});

test("settings change the grid at once, and hiding co-op leaves it", async () => {
  updateTierSettings({ lastMode: "CoOp", lastLevel: 5 });
  await openApp("/tiers", "mina");
  await press("Tier settings");
  // Without tier groups the whole grid is one section, which is called "All charts".
  await press("None", "tab");
  expect(await screen.findByText("All charts")).toBeOnTheScreen();
  await userEvent.press(screen.getByRole("switch", { name: "Show Co-Op mode" }));
  // With co-op hidden, the page can't stay on a mode that the picker no longer offers, and goes to
  // doubles.
  expect(await screen.findByRole("button", { name: /^DOUBLES 5/ })).toBeOnTheScreen();
});

test("after a failure nothing is asked for without a level, and an empty list says so", async () => {
  updateTierSettings({ lastMode: "Single", lastLevel: 2 });
  // Several failures are lined up in case the request is repeated before the error is shown; the
  // longer timeout below leaves time for that.
  for (let i = 0; i < 3; i++) service.next("/api/songs/tiers/meta", { status: 503 });
  await openApp("/tiers", "mina");
  expect(await screen.findByText("Planned failure 503", {}, { timeout: 5000 })).toBeOnTheScreen();
  await press("Try again");
  expect(await screen.findByText("No tier rows for S2.")).toBeOnTheScreen();
  expect(asked()[0]).toBe("Single 2");
  expect(screen.getByRole("button", { name: "Share tier image" })).toBeDisabled();
});

test("odd records leave the others as they are, and a press opens the chart", async () => {
  const passed = { mode: "Double", level: 18, is_pass: true, best_score: 985_000 };
  const charts = [
    null,
    { ...passed, chart_id: 411, title: 1949, best_grade: {}, jacket_url: 7 },
    { ...passed, chart_id: 412, title: "Winter", best_grade: "SS+" },
  ];
  // The levels hold a `null` and a number written as text next to a good record.
  const meta = { levels_by_mode: { Double: [null, { level: "17" }, { level: 18 }] } };
  // `null` takes the place of a chart, of a tier and of a whole list of charts. The summary below
  // still has to count the two real charts.
  const list = { tiers: [null, { name: "Easy", charts }, { name: "Hard", charts: null }] };
  service.next("/api/songs/tiers/meta", { status: 200, body: meta });
  service.next("/api/songs/tiers", { status: 200, body: list });
  await openApp("/tiers", "mina");
  await picker(/^DOUBLES 18, 2\/2 passed$/);
  // No layout is computed in tests, so the width of the grid is reported by hand.
  const layout = { width: 388 };
  await fireEvent(screen.getByTestId("tier-grid"), "layout", { nativeEvent: { layout } });
  // The number 1949 is read out as a title, and since the grade of this chart is an object, "SS"
  // has to come from its score of 985,000.
  expect(await picker(/^1949, Double 18, grade SS/)).toBeOnTheScreen();
  await press("Winter, Double 18, grade SS+");
  expect(screen).toHavePathname("/song/412");
});

test("the picture waits some seconds for the jackets, has a title and a credit line, and is taken once", async () => {
  // Calling this ends the share. Until then the promise stays open, and the test can look at the
  // page in the middle of it.
  let shared = () => {};
  const png = jest
    .spyOn(share, "png")
    .mockReturnValue(new Promise((resolve) => (shared = () => resolve({} as never))) as never);
  const canSend = jest.spyOn(share, "canSendFiles").mockResolvedValue(true);
  jest.mocked(capturePng).mockImplementation(async () => {
    // `getByText` throws if the credit line is missing at the moment of the capture, and then no
    // picture would reach `png`.
    screen.getByText("@mina · via Tavoro", { includeHiddenElements: true });
    return "file:///tiers.png";
  });
  await openApp("/tiers", "mina");
  await picker(/^DOUBLES 18, /);
  await press("Share tier image");
  // This second press comes while the first is being handled; the single call found below shows
  // that it starts nothing.
  await press("Share tier image");
  await screen.findByText("· Tier breakdown");
  // Another level would stand below this one's title.
  expect(screen.getByRole("button", { name: "Previous level" })).toBeDisabled();
  // After three seconds the page still waits for jackets, and after six the picture has been
  // handed over.
  await act(() => jest.advanceTimersByTimeAsync(3_000));
  expect(png).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(3_000));
  expect(png.mock.calls).toEqual([["file:///tiers.png", "DOUBLES 18 tiers"]]);
  await act(async () => shared());
  expect(screen.queryByText("· Tier breakdown")).toBeNull();

  await press("Share tier image");
  // Leaving the page during the wait gives the capture up: the count stays at one although the
  // full time passes.
  await act(async () => openPath("/songs"));
  await act(() => jest.advanceTimersByTimeAsync(6_000));
  await act(async () => openPath("/tiers"));
  expect(png).toHaveBeenCalledTimes(1);

  canSend.mockResolvedValue(false);
  await press("Share tier image");
  expect(await screen.findByText("Sharing unavailable")).toBeOnTheScreen();
  expect(png).toHaveBeenCalledTimes(1);
});
