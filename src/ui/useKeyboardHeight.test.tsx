/*
 * Gives the hook window sizes and keyboard events by hand, and checks the height it returns while
 * the bar below the keys is fixed at 48.
 */
import { act, renderHook } from "@testing-library/react-native";
import { DeviceEventEmitter, Dimensions } from "react-native";
import { useKeyboardHeight } from "./useKeyboardHeight";

jest.mock("./scrollIntoView");
jest.mock("react-native-safe-area-context", () => ({ useSafeAreaInsets: () => ({ bottom: 48 }) }));

const size = (height: number) => {
  const window = { width: 400, height, scale: 1, fontScale: 1 };
  return act(() => Dimensions.set({ window, screen: window }));
};
const open = (height: number, screenY: number) =>
  act(() => DeviceEventEmitter.emit("keyboardDidShow", { endCoordinates: { height, screenY } }));

test("a turned phone tells of its keyboard first, and then of its window's new size", async () => {
  await size(800);
  const { result } = await renderHook(useKeyboardHeight);
  await open(252, 500);
  expect(result.current).toBe(300);
  // The window still counts as 800 high here, which would leave 640 below a top at 160. With its
  // new height it is 360 - 160 = 200, the same as 152 + 48.
  await open(152, 160);
  await size(360);
  expect(result.current).toBe(200);
});

test("in the lower half of a split screen it counts with the bar below its keys", async () => {
  await size(400);
  const { result } = await renderHook(useKeyboardHeight);
  // The keys begin at 500, beyond the window's 400, so the 300 can only come from 252 + 48.
  await open(252, 500);
  expect(result.current).toBe(300);
});
