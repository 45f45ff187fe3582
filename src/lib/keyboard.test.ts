/*
 * Checks how much of the window a keyboard covers, and what room bars and scrolling forms leave
 * for it.
 */
import { keyboardHeightFromEvent, keyboardLift, keyboardScrollPadding } from "./keyboard";

// A top edge at 450 of 800 leaves 350 covered, more than the reported 300, so the larger counts.
// At 1,300 the overlap is negative and the reported height stands.
test.each([
  [{ height: 300, screenY: 450 }, 350],
  [{ height: 300, screenY: 800 }, 300],
  // Another app has the upper half of the screen.
  [{ height: 300, screenY: 1_300 }, 300],
  [{ height: 300 }, 300],
  [{ height: Number.NaN, screenY: Number.NaN }, 0],
  [undefined, 0],
])("a keyboard with the frame %j covers %i of 800", (frame, height) => {
  expect(keyboardHeightFromEvent(800, frame)).toBe(height);
});

test("bars and forms stay clear of the keyboard, or of the phone's own edge", () => {
  // Without a keyboard the padding is the inset plus the default 12, so 46. With one, the inset
  // drops out.
  expect(keyboardLift(0, 34)).toEqual({ marginBottom: 0, paddingBottom: 46 });
  expect(keyboardLift(320, 34)).toEqual({ marginBottom: 320, paddingBottom: 12 });
  expect(keyboardLift(320, 34, 0)).toEqual({ marginBottom: 320, paddingBottom: 0 });
  expect(keyboardScrollPadding(0, 34, 16)).toBe(50);
  expect(keyboardScrollPadding(320, 34, 16)).toBe(336);
  expect(keyboardScrollPadding(320, 34, -9)).toBe(320);
});
