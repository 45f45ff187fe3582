/*
 * Plays the carousel on a fake clock inside the whole app. The slides tick every 6.5 seconds from
 * the moment the layout gives them a width, and the waits below are chosen around those ticks.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { AccessibilityInfo } from "react-native";
import { openApp } from "../../../../test/openApp";

afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));
const dot = (name: string) => screen.getByRole("button", { name });

test("slides move on by themselves, and rest after a press, under a finger and while they are read", async () => {
  await openApp("/", "mina");
  const hero = await screen.findByTestId("hero");
  // Faked after the slides are found, so that loading runs on real time, but before the layout,
  // which starts the interval.
  jest.useFakeTimers();
  await fireEvent(hero, "layout", { nativeEvent: { layout: { width: 380 } } });
  // Holds for one tick: the first finds a screen reader and stays, the second moves on.
  jest.mocked(AccessibilityInfo.isScreenReaderEnabled).mockResolvedValueOnce(true);
  await pass(6.5);
  expect(dot("Slide 1 of 3")).toBeSelected();
  await pass(6.5);
  expect(dot("Slide 2 of 3")).toBeSelected();

  await fireEvent.press(dot("Slide 3 of 3"));
  // The press at 13 s rests the slides until 28 s, so the ticks at 19.5 and 26 do nothing. The one
  // at 32.5 goes round to the first slide.
  await pass(14);
  expect(dot("Slide 3 of 3")).toBeSelected();
  await pass(6.5);
  expect(dot("Slide 1 of 3")).toBeSelected();

  const slide = screen.getByRole("link", { name: /^Twelve new songs/ });
  await fireEvent(slide, "touchStart");
  await pass(60);
  expect(dot("Slide 1 of 3")).toBeSelected();
  await fireEvent(slide, "touchEnd");
  // The finger lifts at 93.5 s, which means rest until 108.5. One tick, at 110.5, falls within
  // these 22 seconds.
  await pass(22);
  expect(dot("Slide 2 of 3")).toBeSelected();
});
