import { checkForUpdateAsync, fetchUpdateAsync } from "expo-updates";
import { codeUpdates } from "./codeUpdates";

jest.mock("expo-updates", () => ({
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
  createdAt: new Date("2027-01-02T00:00:00.000Z"),
  runtimeVersion: "0.1.0(1)",
}));

test.each([
  ["none", undefined, false],
  ["one for this package", { runtimeVersion: "0.1.0(1)" }, true],
  ["one for the next package", { runtimeVersion: "0.2.0(2)" }, false],
])("an update is there: %s", async (_, manifest, isAvailable) => {
  jest.mocked(checkForUpdateAsync).mockResolvedValue({ manifest } as never);
  expect(await codeUpdates.isAvailable()).toBe(isAvailable);
});

test.each([
  ["is new", "2027-01-03T00:00:00.000Z", true],
  ["runs already, or ran before it", "2027-01-02T00:00:00.000Z", false],
])("code that %s", async (_, createdAt, isNew) => {
  jest
    .mocked(fetchUpdateAsync)
    .mockResolvedValue({ isNew: true, manifest: { createdAt } } as never);
  expect(await codeUpdates.fetch()).toBe(isNew);
});
