/*
 * Plays downloads that break off and checks that each new try starts at the size reached, until
 * the package is complete or a try brings nothing. The mocked task sets the file's size and fails
 * below 100.
 */
import { DownloadTask } from "expo-file-system";
import { packageInstaller } from "./packageInstaller";
import { untilInFront } from "./whileInFront";

let mockSize: number;

jest.mock("./whileInFront");
jest.mock("expo-file-system", () => ({
  DownloadTask: { fromSavable: jest.fn() },
  File: class {
    uri = "file:///new.apk";
    size = mockSize;
  },
  Paths: {},
}));

// After 30 and 30 the second try has gained nothing, so there is no third.
test.each([
  [[30, 70, 100], "is done", ["0", "30", "70"]],
  [[30, 30], "fails", ["0", "30"]],
  [[0], "fails", ["0"]],
])("a download that reaches %j % of its package %s", async (reached, end, starts) => {
  jest.useFakeTimers();
  mockSize = 0;
  const asked: unknown[] = [];
  jest.mocked(DownloadTask.fromSavable).mockImplementation(({ resumeData }) => {
    // `push` returns the new length, so the first try reads index 0.
    const size = reached[asked.push(resumeData) - 1] ?? 0;
    async function resumeAsync() {
      mockSize = size;
      if (size < 100) throw new Error("Connection reset");
    }
    return { resumeAsync } as never;
  });
  jest.mocked(untilInFront).mockReset().mockResolvedValue();
  const outcome = packageInstaller
    .download("/a.apk", () => {})
    .then(
      () => "is done",
      () => "fails",
    );
  // Enough for the two pauses of 2 seconds in the longest row.
  await jest.advanceTimersByTimeAsync(10_000);
  expect([await outcome, asked]).toEqual([end, starts]);
  expect(untilInFront).toHaveBeenCalledTimes(starts.length - 1);
});
