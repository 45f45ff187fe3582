import { renderHook } from "@testing-library/react-native";
import { useHasMoved } from "./Settled";

test("a touch right after the rows have changed their places isn't theirs", async () => {
  jest.useFakeTimers();
  const { result, rerender } = await renderHook(useHasMoved, { initialProps: ["a", "b"] });
  const isTaken = (afterMs: number) => {
    jest.advanceTimersByTime(afterMs);
    return result.current();
  };
  expect([isTaken(0), isTaken(299), isTaken(1)]).toEqual([true, true, false]);
  await rerender(["a", "b"]);
  expect(isTaken(0)).toBe(false);
  await rerender(["b"]);
  expect([isTaken(299), isTaken(1)]).toEqual([true, false]);
});
