/*
 * Checks how a composer's height follows its text: first the two pure functions, then the hook
 * with its timer.
 */
import { act, renderHook } from "@testing-library/react-native";
import type { TextInputContentSizeChangeEvent } from "react-native";
import { composerHeightFor, shouldRemeasure } from "./composerHeight";
import { useComposerHeight } from "./useComposerHeight";

// Where `reportsLessRoom` is true, `onChangeText` returns at once, so the last test needs the
// browser's variant.
jest.mock("@/platform/inputSize", () => jest.requireActual("@/platform/inputSize.web"));

// The maximum wins over the minimum: 50 with the minimum 120 is first raised to 120, then cut to
// 100.
test.each([
  [35.2, undefined, 36],
  [36.1, undefined, 37],
  [250, undefined, 100],
  [undefined, undefined, 36],
  ["tall", undefined, 36],
  [20, 42, 42],
  [130, 42, 100],
  [50, 120, 100],
])("a text that needs %s, with the minimum %s, gets %s", (content, min, height) =>
  expect(composerHeightFor(content, min)).toBe(height),
);

test("only a shorter text is measured anew", () => {
  expect([shouldRemeasure(undefined, "a"), shouldRemeasure("ab", "b")]).toEqual([false, true]);
});

test("a deletion that leaves as many lines gives the height back", async () => {
  jest.useFakeTimers();
  const { result } = await renderHook(() => useComposerHeight());
  const report = (height: number) =>
    result.current.onContentSizeChange({
      nativeEvent: { contentSize: { width: 300, height } },
    } as TextInputContentSizeChangeEvent);
  await act(() => report(70));
  // The height drops to 36, and as no new report comes, the 70 from before returns after 34 ms.
  await act(() => result.current.onChangeText("three lines", "three line"));
  expect(result.current.height).toBe(36);
  await act(() => jest.advanceTimersByTime(40));
  expect(result.current.height).toBe(70);
  await act(() => result.current.onChangeText("three line", "one"));
  // This report cancels the timer, so 70 must not return.
  await act(() => report(36));
  await act(() => jest.advanceTimersByTime(40));
  expect(result.current.height).toBe(36);
  jest.useRealTimers();
});
