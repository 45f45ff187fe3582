/*
 * Runs the cache helpers on a real `QueryClient` and plays out races between reads and writes.
 * `openPage` mounts a query and collects its fetches. A test then writes or refreshes, ends the
 * fetches in the order it wants, calls `settle` so that callbacks run, and looks at the cached
 * data or at whether a wait is over. The client is shared, so it is emptied after each test.
 */
import { QueryClient, QueryObserver } from "@tanstack/react-query";
import { changeCached, readAnew, refreshAll } from "./cache";

/**
 * With retries, a rejected read would be tried again after a delay instead of failing at once.
 */
const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
afterEach(() => client.clear());

const queryKey = ["user-lists"] as const;

/** A mounted query whose fetches the test resolves one by one. */
function openPage(key: readonly ["user-lists"] | readonly ["play", string] = queryKey) {
  // In the order of the fetches: `reads[0]` is the one that mounting starts.
  const reads: PromiseWithResolvers<string>[] = [];
  const queryFn = () => {
    const read = Promise.withResolvers<string>();
    reads.push(read);
    return read.promise;
  };
  const observer = new QueryObserver(client, { queryKey: key, queryFn });
  // The observer stays subscribed, so the query is still there but disabled, which is one of the
  // reasons for `readAnew` to stop waiting.
  const pause = () => observer.setOptions({ ...observer.options, enabled: false });
  return { reads, pause, close: observer.subscribe(() => {}) };
}

/**
 * Promise callbacks run before `setImmediate`, including those that they queue themselves.
 */
const settle = () => new Promise(setImmediate);
const shown = () => client.getQueryData(queryKey);

/**
 * Returns a question, not the promise: an async function that returned `work` would wait for it.
 * By then, `readAnew` has got past its cancelling and has started its own fetches.
 */
async function outcome(work: Promise<unknown>) {
  let ended = false;
  void work.then(() => {
    ended = true;
  });
  await settle();
  return () => ended;
}

test("a read that began before a write doesn't undo it, and the next one counts", async () => {
  const { reads } = openPage();
  reads[0]?.resolve("old");
  await settle();
  void client.refetchQueries({ queryKey });
  changeCached(client, { queryKey }, () => "new");
  expect(shown()).toBe("new");
  reads[1]?.resolve("old");
  await settle();
  expect(shown()).toBe("new");

  void client.refetchQueries({ queryKey });
  reads[2]?.resolve("newest");
  await settle();
  expect(shown()).toBe("newest");
});

test("of two changes during a read, one is taken back alone", async () => {
  const { reads } = openPage();
  reads[0]?.resolve("pinned: no, muted: no");
  await settle();
  void client.refetchQueries({ queryKey });
  const change = (from: string, to: string) =>
    changeCached(client, { queryKey }, (now: string) => now.replace(from, to));
  change("pinned: no", "pinned: yes");
  change("muted: no", "muted: yes");
  // All three changes run again on the answer below, in this order: there, too, muted goes from no
  // to yes and back, while pinned stays yes.
  change("muted: yes", "muted: no");
  expect(shown()).toBe("pinned: yes, muted: no");
  reads[1]?.resolve("pinned: no, muted: no");
  await settle();
  expect(shown()).toBe("pinned: yes, muted: no");
});

test("a first answer that is still on its way takes the change in", async () => {
  const { reads } = openPage();
  // There is no data to change yet, so the change runs once, on the answer.
  changeCached(client, { queryKey }, (answer: string) => `${answer}, changed`);
  reads[0]?.resolve("first");
  await settle();
  expect(shown()).toBe("first, changed");
});

test("the new state is there when all pages that show it have read it", async () => {
  const [list, play] = [openPage(), openPage(["play", "5"])];
  const isDone = await outcome(readAnew(client, {}));
  // These fetches started before the write.
  list.reads[0]?.resolve("old");
  play.reads[0]?.resolve("old");
  await settle();
  list.reads[1]?.resolve("new");
  await settle();
  expect(isDone()).toBe(false);
  // A failure on an open page doesn't end the wait; the later fetch that succeeds does.
  play.reads[1]?.reject(new Error("Back soon"));
  await settle();
  expect(isDone()).toBe(false);

  void client.refetchQueries({ queryKey: ["play", "5"] });
  play.reads[2]?.resolve("new");
  await settle();
  expect(isDone()).toBe(true);
});

test("only a new answer ends the wait, or a query that isn't read any more", async () => {
  const play = ["play", "5"] as const;
  const [list, { reads, pause }] = [openPage(), openPage(play)];
  for (const [read] of [list.reads, reads]) read?.resolve("old");
  await settle();
  const [listIsDone, playIsDone] = [
    await outcome(readAnew(client, { queryKey })),
    await outcome(readAnew(client, { queryKey: play })),
  ];
  // Data that is set by hand is a success marked `manual`, which `isDone` passes over.
  client.setQueryData(queryKey, "written meanwhile");
  await settle();
  expect([listIsDone(), playIsDone()]).toEqual([false, false]);
  client.removeQueries({ queryKey });
  pause();
  await settle();
  expect([listIsDone(), playIsDone()]).toEqual([true, true]);
});

test("a page that was left is read as well, but its failure holds nothing up", async () => {
  expect((await outcome(readAnew(client, { queryKey })))()).toBe(true);
  const { reads, close } = openPage();
  reads[0]?.resolve("old");
  await settle();
  close();
  const isDone = await outcome(readAnew(client, { queryKey }));
  expect(isDone()).toBe(false);
  reads[1]?.reject(new Error("Back soon"));
  await settle();
  expect(isDone()).toBe(true);
});

test("after a deed, pages read what may have changed", async () => {
  const read: string[] = [];
  const kinds = [undefined, "scores", "visits", "nothing"] as const;
  const open = () =>
    kinds.map((follows) =>
      new QueryObserver(client, {
        queryKey: ["play", String(follows)],
        queryFn: async () => read.push(String(follows)),
        // An observer's timer for less would keep the test run open.
        staleTime: Number.POSITIVE_INFINITY,
        meta: { follows },
      }).subscribe(() => {}),
    );
  const readBy = async (deed: () => unknown) => {
    read.length = 0;
    deed();
    await settle();
    return [...read];
  };
  const pages = open();
  await settle();
  expect(await readBy(() => refreshAll(client))).toEqual(["undefined"]);
  expect(await readBy(() => refreshAll(client, { scores: true }))).toEqual(["undefined", "scores"]);
  for (const leave of pages) leave();
  // `refreshAll` has marked it as old twice without reading it. The others are fresh or were never
  // marked.
  expect(await readBy(open)).toEqual(["visits"]);
});

test("a page that is being read for the first time during deeds is read once more", async () => {
  const { reads } = openPage();
  refreshAll(client);
  refreshAll(client);
  // Both deeds wait for this answer. The first starts `reads[1]`, and the second joins it rather
  // than starting a third.
  reads[0]?.resolve("from before");
  await settle();
  reads[1]?.resolve("with it");
  await settle();
  expect(shown()).toBe("with it");
  expect(reads).toHaveLength(2);
});
