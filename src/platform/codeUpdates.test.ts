import { checkForUpdateAsync } from "expo-updates";
import { codeUpdates } from "./codeUpdates";

jest.mock("expo-updates", () => ({
  checkForUpdateAsync: jest.fn(),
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
