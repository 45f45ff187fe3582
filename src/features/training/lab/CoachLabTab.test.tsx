/*
 * Opens the app on the training page and works the lab's sliders through accessibility actions and
 * responder events, while `service` decides how the estimate request is answered. The first test
 * follows the slider values across changes of mode, the second follows touches through the track's
 * arithmetic. Order matters in both: an answer is set up before the step that asks for it, and the
 * track needs its layout before a touch can move it.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { openApp, press, sent, service } from "../../../../test/openApp";

const answers = "/api/songs/analytics/training-gap/";

/**
 * Gives the four skills one common share, so that a single number can be expected on whichever of
 * their sliders a test reads. The level returns as a difficulty of five points per level above 5:
 * 18 becomes 65, and 21 becomes 80.
 */
const estimate = (level: number, share: number) => ({
  status: 200,
  body: {
    concepts: {
      supply: {
        pattern_recognition: share,
        movement_control: share,
        speed_reserve: share,
        stamina_reserve: share,
      },
    },
    selection: { target_level: level },
  },
});

const slider = (name: string) => screen.getByRole("slider", { name });
const valueAt = (name: string) => slider(name).props["aria-valuenow"];
const shows = (name: string, value: number) => waitFor(() => expect(valueAt(name)).toBe(value));

/** The track begins at 20. */
const at = (pageX: number, pageY = 0, locationX = pageX - 20) => ({
  nativeEvent: { pageX, pageY, locationX },
});

async function openLab() {
  await openApp("/training", "mina");
  await press("COACH LAB", "tab");
}

// The client is shared by the tests in this module, so an estimate cached by one would otherwise
// seed the next.
beforeEach(() => queryClient.clear());

test("each mode begins with the service's first estimate, and keeps what the player makes of it", async () => {
  service.next(answers, estimate(18, 33.333));
  await openLab();
  await shows("Chart Difficulty", 65);
  await screen.findByText("Lv.18 — advanced territory");
  expect(valueAt("Speed Reserve")).toBe(33);
  // One step adds 5 to the unrounded 33.333. The slider then holds 38.333 and reports 38.
  await fireEvent(slider("Speed Reserve"), "accessibilityAction", {
    nativeEvent: { actionName: "increment" },
  });
  await shows("Speed Reserve", 38);

  service.next(answers, estimate(21, 70));
  await press("DOUBLES", "tab");
  await shows("Chart Difficulty", 80);
  await shows("Speed Reserve", 70);

  await press("OVERALL", "tab");
  await screen.findByText("Mode-specific in v1");
  // This later answer differs from what the player has set. Speed Reserve must still read 38 after
  // the refetch, not 10.
  service.next(answers, estimate(10, 10));
  await press("SINGLES", "tab");
  await queryClient.refetchQueries({ queryKey: ["training-gap"] });
  await shows("Speed Reserve", 38);
  // Cuts each request down to its query. The set ignores repeats, and shows that the overall mode
  // asked for nothing.
  const modes = sent(/training-gap/).map(([line]) => line.replace(/.*\?/, ""));
  expect(new Set(modes)).toEqual(new Set(["mode=single", "mode=double"]));
});

test("a slider follows the finger, and a finger that scrolls the page leaves it as it was", async () => {
  const answer = service.hold(answers, { status: 500 });
  await openLab();
  await screen.findByText("Seeding the lab from your recent sessions…");
  const track = slider("Stamina Reserve");
  await fireEvent(track, "responderGrant", at(70));
  // Not laid out yet.
  await shows("Stamina Reserve", 50);

  await fireEvent(track, "layout", { nativeEvent: { layout: { width: 200 } } });
  // The touch is 50 from the track's left edge, which puts that edge at 20 on the page, and 50 of
  // 200 is 25%. The later moves reuse this edge: 170 gives 75%, and 240 gives 110%, which is
  // clamped to 100.
  await fireEvent(track, "responderGrant", at(70));
  await shows("Stamina Reserve", 25);
  const row = track.parent as typeof track;
  expect(row.props.onMoveShouldSetResponderCapture(at(80, 3))).toBe(false);
  // The finger is over another view, which begins elsewhere.
  await fireEvent(track, "responderMove", at(170, 40, 5));
  await shows("Stamina Reserve", 75);
  await fireEvent(track, "responderMove", at(240));
  await shows("Stamina Reserve", 100);
  // A drag may end anywhere.
  expect(row.props.onMoveShouldSetResponderCapture(at(240, 300))).toBe(false);
  expect(track.props.onResponderTerminationRequest()).toBe(false);

  await fireEvent(track, "responderGrant", at(70));
  await shows("Stamina Reserve", 25);
  // Going 2 across and 30 down counts as a scroll, so the handler itself puts back the 100 from
  // before this touch. That changes state, hence the `act` around a direct call.
  await act(() => {
    expect(row.props.onMoveShouldSetResponderCapture(at(72, 30))).toBe(true);
  });
  expect(track.props.onResponderTerminationRequest()).toBe(true);
  await shows("Stamina Reserve", 100);
  answer();
});
