/*
 * Plays a faked app focus against `whileInFront`: `move` sets the state and tells the watchers,
 * while `reads` holds the resolver of each started work, so that the test decides when it ends.
 */
import { isAppInFront, watchAppFocus } from "./appFocus";
import { whileInFront } from "./whileInFront";

jest.mock("./appFocus");

test("work waits for the app to be in front, and begins anew if it is left meanwhile", async () => {
  const watchers = new Set<(inFront: boolean) => void>();
  jest.mocked(watchAppFocus).mockImplementation((watcher) => {
    watchers.add(watcher);
    return () => watchers.delete(watcher);
  });
  const move = async (inFront: boolean) => {
    jest.mocked(isAppInFront).mockReturnValue(inFront);
    // A copy, as a watcher may remove itself while it is called.
    for (const watcher of [...watchers]) watcher(inFront);
    await jest.advanceTimersByTimeAsync(0);
  };
  jest.useFakeTimers();
  const reads: ((found: string) => void)[] = [];
  const done = jest.fn();
  await move(false);
  void whileInFront(() => new Promise<string>((resolve) => reads.push(resolve))).then(done);
  expect(reads).toHaveLength(0);
  await move(true);
  await move(false);
  reads[0]?.("refused");
  await move(true);
  // "refused" came from a run during which the app was left, so it is dropped and the work started
  // a second time.
  expect([reads.length, done.mock.calls]).toEqual([2, []]);
  reads[1]?.("found");
  await move(true);
  expect(done).toHaveBeenCalledWith("found");
  expect(watchers.size).toBe(0);
});
