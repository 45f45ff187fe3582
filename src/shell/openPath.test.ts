import { router } from "expo-router";
import { openPath } from "./openPath";

jest.mock("expo-router", () => ({ router: { push: jest.fn() } }));

test("a double tap opens its page once", () => {
  jest.useFakeTimers();
  openPath("/song/5");
  openPath("/song/5");
  expect(router.push).toHaveBeenCalledTimes(1);
  openPath("/song/6");
  jest.advanceTimersByTime(1000);
  openPath("/song/6");
  expect(router.push).toHaveBeenCalledTimes(3);
});
