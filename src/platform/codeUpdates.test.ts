/*
 * Gives the running code a fixed id, time and runtime version, then checks which offered manifests
 * count as available and which downloads as new.
 */
import { checkForUpdateAsync, fetchUpdateAsync } from "expo-updates";
import { codeUpdates } from "./codeUpdates";

jest.mock("expo-updates", () => ({
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
  createdAt: new Date("2027-01-02T00:00:00.000Z"),
  runtimeVersion: "0.1.0(1)",
  updateId: "6f1e-b",
}));

test.each([
  ["none", undefined, false],
  ["one for this package", { runtimeVersion: "0.1.0(1)" }, true],
  ["one for the next package", { runtimeVersion: "0.2.0(2)" }, false],
])("an update is there: %s", async (_, manifest, isAvailable) => {
  jest.mocked(checkForUpdateAsync).mockResolvedValue({ manifest } as never);
  expect(await codeUpdates.isAvailable()).toBe(isAvailable);
});

// The second case has the very time of the running code, and equal isn't later. The third is a day
// later and would pass by time alone: it is false because its id, in lower case, equals the
// running `6f1e-b`.
test.each([
  ["is new", { id: "6F1E-C", createdAt: "2027-01-03T00:00:00.000Z" }, true],
  ["ran before", { id: "6F1E-A", createdAt: "2027-01-02T00:00:00.000Z" }, false],
  [
    "runs, with a time that wasn't read",
    { id: "6F1E-B", createdAt: "2027-01-03T00:00:00Z" },
    false,
  ],
])("code that %s", async (_, manifest, isNew) => {
  // The library's own `isNew` is true in every case, so a false result can only come from the
  // comparisons in `fetch`.
  jest.mocked(fetchUpdateAsync).mockResolvedValue({ isNew: true, manifest } as never);
  expect(await codeUpdates.fetch()).toBe(isNew);
});
