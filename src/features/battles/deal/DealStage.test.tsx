/*
 * Follows one stage through a deal by its taps and by the styles of its layers, on fake timers.
 * The mocked haptics write each tap to `mockFelt`, so a test reads the order and number of taps
 * from there. Tests draw the stage again with other props, since a new song id is what starts a
 * deal.
 */
import { act, render, screen } from "@testing-library/react-native";
import { AccessibilityInfo, StyleSheet } from "react-native";
import { ThemeProvider } from "@/ui/theme";
import { DealStage } from "./DealStage";

/**
 * Jest lifts `jest.mock` above the other code and lets its factory use outer variables only if
 * their names begin with "mock". The mocks hold on to this very array, so it is emptied between
 * tests, not replaced.
 */
const mockFelt: string[] = [];
jest.mock("@/platform/haptics", () => ({
  lightTap: () => mockFelt.push("light"),
  mediumTap: () => mockFelt.push("medium"),
  successTap: () => mockFelt.push("landed"),
}));
// The phone's own driver does not run here.
jest.mock("@/platform/animation", () => ({ nativeDriver: false }));

/**
 * Makes a new object each time, so two calls with the same id stand for a record that was fetched
 * again.
 */
const card = (id: number) => ({ id, title: `Song ${id}`, mode: "Single", level: 17 });
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const draw = async (stage: React.ReactElement) => {
  const { rerender } = await render(stage, { wrapper: ThemeProvider });
  return rerender;
};

/** How the stage's layers lie: four flying cards, the card itself, the ring. */
const layers = () =>
  screen.root?.children.map(
    (layer) => typeof layer !== "string" && StyleSheet.flatten(layer.props.style),
  ) ?? [];
/**
 * The opacity that `flight` gives a card whose progress is 0.
 */
const atRest = expect.objectContaining({ opacity: 0.9 });
/**
 * Holds only if neither the deal nor the pulse is scaling the card.
 */
const fullSize = expect.objectContaining({ transform: [{ scale: 1 }] });

beforeEach(() => {
  jest.useFakeTimers();
  mockFelt.length = 0;
});

afterEach(() => jest.useRealTimers());

// The taps come half way through each flight, at about 59, 160, 262 and 363 ms. So 300 ms bring
// three, and the heavier fourth comes after the redraw, which has the same id and must not start
// anew.
test("a ceremony riffles four cards, and lands whatever is drawn anew meanwhile", async () => {
  const redraw = await draw(<DealStage width={100} ceremony />);
  await redraw(<DealStage width={100} ceremony song={card(1)} />);
  await pass(300);
  expect(mockFelt).toEqual(["light", "light", "light"]);
  await redraw(<DealStage width={100} song={card(1)} />);
  await pass(500);
  expect(mockFelt).toEqual(["light", "light", "light", "medium"]);
  await pass(1500);
  expect(mockFelt).toEqual(["light", "light", "light", "medium", "landed"]);
});

test("a deck that is put away in mid-air lies still, and deals the same card again", async () => {
  const redraw = await draw(<DealStage width={100} ceremony />);
  await redraw(<DealStage width={100} ceremony song={card(1)} />);
  // The third tap is due at about 262 ms, so its timer is still running when the song is taken
  // away.
  await pass(250);
  await redraw(<DealStage width={100} />);
  expect(layers().slice(0, 4)).toEqual([atRest, atRest, atRest, atRest]);
  mockFelt.length = 0;
  await pass(3000);
  expect(mockFelt).toEqual([]);
  await redraw(<DealStage width={100} song={card(1)} />);
  await pass(200);
  // Replaces card 1 in mid-deal. Its movement is stopped, not finished, so only card 2 lands.
  await redraw(<DealStage width={100} song={card(2)} />);
  await pass(3000);
  expect(mockFelt).toEqual(["landed"]);
  screen.getByText("Song 2");
});

test("a card that is there from the beginning is dealt only on demand", async () => {
  const redraw = await draw(<DealStage width={100} song={card(1)} pending />);
  await pass(400);
  // Only the pulse of `pending` can be at work here, as this card wasn't dealt.
  expect(layers()[4]).not.toEqual(fullSize);
  await redraw(<DealStage width={100} song={card(1)} />);
  expect(layers()[4]).toEqual(fullSize);
  expect(mockFelt).toEqual([]);

  await draw(<DealStage width={100} song={card(1)} animateOnMount />);
  await pass(3000);
  expect(mockFelt).toEqual(["landed"]);
});

test("with less movement a card is simply there", async () => {
  // The setting arrives through a promise, so the stage is drawn without a song first and gets its
  // card afterwards.
  jest.spyOn(AccessibilityInfo, "isReduceMotionEnabled").mockResolvedValueOnce(true);
  const redraw = await draw(<DealStage width={100} />);
  await redraw(<DealStage width={100} ceremony pending song={card(1)} />);
  // No time has passed: the tap comes with the card. Later the layers stay put even though
  // `pending` is set.
  expect(mockFelt).toEqual(["landed"]);
  const still = layers();
  await pass(3000);
  expect(layers()).toEqual(still);
  expect(mockFelt).toEqual(["landed"]);
});
