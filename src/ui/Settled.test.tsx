/*
 * Checks on a faked clock that touches are taken for 300 ms after the rows first appear, change or
 * shift, and not after a render that moves nothing.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { Settled } from "./Settled";

test("a touch right after something has moved isn't for what stands there now", async () => {
  jest.useFakeTimers();
  const { rerender } = await render(<Settled testID="rows" ids={["a", "b"]} />);
  const rows = () => screen.getByTestId("rows");
  // The waits add up: 0, 299 and 1 make 300 ms, the first moment at which a touch passes.
  const isTaken = (afterMs: number) => {
    jest.advanceTimersByTime(afterMs);
    return rows().props.onStartShouldSetResponderCapture();
  };
  const moveTo = (y: number) =>
    fireEvent(rows(), "layout", { nativeEvent: { layout: { y, height: y } } });
  expect([isTaken(0), isTaken(299), isTaken(1)]).toEqual([true, true, false]);

  // A new array with the same ids joins to the same text, so the time doesn't start again.
  await rerender(<Settled testID="rows" ids={["a", "b"]} />);
  expect(isTaken(0)).toBe(false);
  await rerender(<Settled testID="rows" ids={["b"]} />);
  expect([isTaken(299), isTaken(1)]).toEqual([true, false]);

  // Something above them comes or goes.
  await moveTo(72);
  expect([isTaken(299), isTaken(1)]).toEqual([true, false]);
  await moveTo(72);
  expect(isTaken(0)).toBe(false);
});
