import { browser } from "@/platform/browser";
import { openPath } from "@/shell/openPath";
import { openSlideLink, slideHeight, wrapIndex } from "./slides";

jest.mock("@/shell/openPath", () => ({ openPath: jest.fn() }));
jest.mock("@/platform/browser", () => ({ browser: { openOutside: jest.fn(async () => {}) } }));

test.each([
  [" HTTPS://Dojo.example/Open ", ["HTTPS://Dojo.example/Open"], []],
  ["/events/3", [], ["/events/3"]],
  ["dojo.example", [], ["dojo.example"]],
  ["  ", [], []],
  [null, [], []],
])("the link %j", (link, outside, inside) => {
  jest.clearAllMocks();
  openSlideLink(link);
  expect(jest.mocked(browser.openOutside).mock.calls.flat()).toEqual(outside);
  expect(jest.mocked(openPath).mock.calls.flat()).toEqual(inside);
});

test("slides are as high as their width allows, and go round", () => {
  expect([300, 360, 480].map(slideHeight)).toEqual([180, 202, 260]);
  expect([-1, 1, 3].map((index) => wrapIndex(index, 3))).toEqual([2, 1, 0]);
});
