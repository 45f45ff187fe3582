/*
 * Checks which links `openLink` gives to the browser and which to `openPath`; both are mocks, so
 * nothing really opens.
 */
import { browser } from "@/platform/browser";
import { openPath } from "./openPath";
import { openLink } from "./openWebLink";

jest.mock("./openPath", () => ({ openPath: jest.fn() }));
jest.mock("@/platform/browser", () => ({ browser: { openOutside: jest.fn(async () => {}) } }));

test.each([
  [" HTTPS://Dojo.example/Open ", ["HTTPS://Dojo.example/Open"], []],
  ["https://maps.example/x Corvane Dojo", ["https://maps.example/x"], []],
  ["https://maps.example/?q=1 Pier Road", ["https://maps.example/?q=1 Pier Road"], []],
  ["/events/3", [], ["/events/3"]],
  ["dojo.example", [], ["dojo.example"]],
  ["  ", [], []],
  [null, [], []],
])("the link %j", (link, outside, inside) => {
  // All rows share the mocks, so calls from an earlier row would count in this one.
  jest.clearAllMocks();
  openLink(link);
  // No waiting is needed: `openWebLink` calls the browser before its first pause.
  expect(jest.mocked(browser.openOutside).mock.calls.flat()).toEqual(outside);
  expect(jest.mocked(openPath).mock.calls.flat()).toEqual(inside);
});
