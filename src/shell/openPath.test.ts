import { router } from "expo-router";
import { openPath, pathInApp } from "./openPath";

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

test.each([
  ["/song/5?from=a:b", "/song/5?from=a:b"],
  [" feed ", "/feed"],
  ["//evil.example", "/evil.example"],
  ["https://evil.example", undefined],
  [" JavaScript://%0aalert(1)", undefined],
  ["tel:999", undefined],
  ["/\\evil.example", undefined],
  ["/\t/evil.example", undefined],
  [null, undefined],
  [{ path: "/feed" }, undefined],
])("the text %j names the path %j", (text, path) => {
  expect(pathInApp(text)).toBe(path);
});
