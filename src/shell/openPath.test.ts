import { pathInApp } from "./openPath";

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
