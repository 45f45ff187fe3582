/*
 * Checks with tables of examples which texts become paths in the app, and which addresses are
 * replaced by the page they lead on to.
 */
import { leadOn, pathInApp } from "./openPath";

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

// A full web address keeps its origin. "/@" stays as it is because the pattern wants at least one
// character after the "@".
test.each([
  ["/@juno", "/profile/@juno"],
  ["https://tavoro.example/@juno", "https://tavoro.example/profile/@juno"],
  ["/%40juno", "/profile/%40juno"],
  ["/songs/chart/6", "/song/6"],
  ["/profile/@juno", "/profile/@juno"],
  ["/@", "/@"],
])("%s leads on to %s", (address, page) => {
  expect(leadOn(address)).toBe(page);
});
