/*
 * Turns the booleans in what the app reads into 0 and 1, then checks that pages draw without an
 * error and still choose the right texts.
 */
import { act, screen } from "@testing-library/react-native";
import { changeReads } from "./changeReads";
import { openApp } from "./openApp";

/**
 * `JSON.parse` calls this for nested values, too: true becomes 1, false becomes 0, and the rest
 * stays as it is.
 */
const asNumber = (_: string, value: unknown) =>
  typeof value === "boolean" ? Number(value) : value;

changeReads((text) => JSON.parse(text, asNumber));

// A 0 that is drawn takes down what it is part of.
test.each([
  "/dojo/belts",
  "/dojo/bookings",
  "/live",
  "/messages",
  "/song/412",
  "/tournament/10",
  "/training",
  "/weekly-challenges",
])("%s takes 0 and 1 for flags", async (page) => {
  const failed = jest.spyOn(console, "error").mockReturnValue();
  await openApp(page, "mina");
  // Three seconds in six steps, so that React can draw what one step brings before the next
  // begins.
  for (const _ of "123456") await act(() => jest.advanceTimersByTimeAsync(500));
  expect(failed.mock.calls).toEqual([]);
});

test.each([
  ["/dojo/membership", "brickfoot", /^Week(day|end) pass/],
  ["/dojo/bookings", "newcomer", /See membership/],
])("%s tells %s what they may do", async (page, who, text) => {
  await openApp(page, who);
  expect(await screen.findByText(text)).toBeOnTheScreen();
});
