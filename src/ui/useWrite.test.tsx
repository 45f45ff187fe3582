/*
 * Presses writes in sheets that are opened, closed and opened again, and checks what is sent, what
 * the sheet shows and which notices appear. The write function answers nothing by itself: it adds
 * a promise to `sent`, and a test settles it by its index, which is the order of sending. The
 * sheets share one query client, so a lock, an error or a lost answer reaches the next sheet with
 * the same `name` and `item`. Presses and answers go through `happen`, as the screen follows them
 * only some timers later.
 */
import { onlineManager, QueryClientProvider, QueryObserver } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { ApiError, TimedOut } from "@/api/client";
import { CannotTell } from "@/api/lostAnswers";
import { queryClient } from "@/api/queryClient";
import { changeSession, SessionOver } from "@/api/session";
import { wait } from "@/lib/wait";
import { openDialogs } from "./dialogs";
import { markRefusalsSeen } from "./unseenRefusals";
import { startWrite, useWrite } from "./useWrite";

const wrapper = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
);
type Options = Partial<Parameters<typeof useWrite<string, string>>[0]>;

/** What was sent, in its order. The test answers it. */
let sent: (PromiseWithResolvers<string> & { input: string })[];
beforeEach(() => {
  sent = [];
});
afterEach(() => {
  onlineManager.setOnline(true);
  // Lost answers are noted outside the client, under the write's key, and most tests use the same
  // name. The end of the session empties those notes, so that a press doesn't count as the repeat
  // of one in an earlier test.
  changeSession();
});

const optionsOf = (options: Options) => ({
  name: "save",
  mutationFn(input: string) {
    const answer = Promise.withResolvers<string>();
    sent.push({ ...answer, input });
    return answer.promise;
  },
  ...options,
});

/** A sheet that writes; another one with the same options is the same sheet, opened again. */
async function openSheet(options: Options = {}) {
  const { result, unmount } = await renderHook(() => useWrite(optionsOf(options)), { wrapper });
  return {
    press: (input: string, onDone?: () => void) =>
      happen(() => result.current.write(input, onDone)),
    state: () => result.current,
    close: unmount,
  };
}

/**
 * Lets something happen, and waits until it is drawn. The cache tells its watchers by timers, one after another: on a
 * busy machine they are outrun by one longer wait, but not by as many short ones.
 */
const happen = (what: () => unknown) =>
  act(async () => {
    what();
    for (let turn = 0; turn < 5; turn++) await wait(0);
  });
const answer = (index: number, text = "done") => happen(() => sent[index]?.resolve(text));
const refuse = (index: number) => happen(() => sent[index]?.reject(new Error("Too long")));
const inputs = () => sent.map(({ input }) => input);

test("a second press does nothing while the first is on its way, on whatever screen", async () => {
  const [sheet, other] = [await openSheet({ item: 5 }), await openSheet({ item: 6 })];
  await sheet.press("a");
  await sheet.close();
  // The first sheet is gone, but its write is still in the cache under the same key. The new sheet
  // finds it there, and with it the lock and the input.
  const again = await openSheet({ item: 5 });
  expect(again.state()).toMatchObject({ isPending: true, input: "a" });
  await again.press("b");
  await other.press("c");
  // "b" was dropped, not put off: it doesn't go out after the answer either. "c" has another item,
  // and so a lock of its own.
  expect(inputs()).toEqual(["a", "c"]);
  await answer(0);
  await again.press("d");
  expect(inputs()).toEqual(["a", "c", "d"]);
});

test("queued presses go out one after the other, whatever became of the one before", async () => {
  const { press, state } = await openSheet({ queued: true });
  for (const vote of ["up", "none", "down"]) await press(vote);
  // All three are in the cache by now. They share a scope, which lets one run at a time.
  expect(inputs()).toEqual(["up"]);
  await refuse(0);
  expect(inputs()).toEqual(["up", "none"]);
  await answer(1);
  await answer(2);
  expect(inputs()).toEqual(["up", "none", "down"]);
  // The refusal of "up" doesn't show, since the hook reads only the latest write, which is "down".
  expect(state()).toMatchObject({ isPending: false, input: "down", error: undefined });
});

test("a failure is told where its writer then is", async () => {
  const options = { failureTitle: "Could not save" };
  const sheet = await openSheet(options);
  await sheet.press("a");
  await refuse(0);
  expect(sheet.state().error?.message).toBe("Too long");
  // The sheet is still mounted and shows the error itself, so no notice is needed.
  expect(openDialogs.get()).toEqual([]);

  const onDone = jest.fn();
  await sheet.press("b", onDone);
  expect(sheet.state().error).toBeUndefined();
  await sheet.close();
  // Nobody views this write any more, so its failure becomes a notice. It also stays in the cache
  // for the next opening.
  await refuse(1);
  expect(openDialogs.get()).toMatchObject([{ title: "Could not save", message: "Too long" }]);
  const again = await openSheet(options);
  expect(again.state().error?.message).toBe("Too long");
  // Once it has been seen, it belongs to a try that is over.
  await again.close();
  const anew = await openSheet(options);
  expect(anew.state().error).toBeUndefined();

  await anew.press("c", onDone);
  await anew.close();
  await answer(2);
  // "b" failed, and "c" was answered when its sheet had already gone.
  expect(onDone).not.toHaveBeenCalled();
});

test("where only a read tells the new state, the button comes back with it", async () => {
  const reads: PromiseWithResolvers<string>[] = [];
  const queryKey = ["user-lists"] as const;
  const queryFn = () => {
    reads.push(Promise.withResolvers<string>());
    return reads.at(-1)?.promise;
  };
  // Keeps the query active, so that there is something to refetch. Its own first read is
  // `reads[0]`; the one that follows the write is `reads[1]`.
  const page = new QueryObserver(queryClient, { queryKey, queryFn, retry: false });
  const leave = page.subscribe(() => {});
  const onSuccess = jest.fn();
  const { press, state } = await openSheet({ settledBy: { queryKey }, onSuccess });
  await press("deal");
  await answer(0);
  expect(onSuccess).toHaveBeenCalled();
  // The write has been answered, but the read after it fails. So the new state is still unknown,
  // and the lock stays on until `reads[2]` brings it.
  await happen(() => reads[1]?.reject(new Error("Back soon")));
  await press("deal");
  expect(state().isPending).toBe(true);
  await happen(() => void queryClient.refetchQueries({ queryKey }));
  await happen(() => reads[2]?.resolve("dealt"));
  expect(state().isPending).toBe(false);
  expect(inputs()).toEqual(["deal"]);
  leave();
});

test("a write ends with the session of its press", async () => {
  const onSuccess = jest.fn();
  const onError = jest.fn();
  const options = optionsOf({ onSuccess, onError, queued: true, failureTitle: "Could not save" });
  // Both have the same key, so "b" waits in the queue behind "a". The pause after this lets "a" go
  // out before the phone is offline.
  const [first, second] = ["a", "b"].map((input) => startWrite(queryClient, options, input));
  await wait(0);
  onlineManager.setOnline(false);
  const offline = startWrite(queryClient, { ...options, name: "offline" }, "c");

  // The handlers are attached before the session changes, or the rejections would come with nobody
  // listening.
  const over = [first, second, offline].map((write) => expect(write).rejects.toThrow(SessionOver));
  changeSession("of somebody else");
  await Promise.all(over);
  onlineManager.setOnline(true);
  await answer(0);
  // Neither the one in the queue nor the one that waited for the network is sent for the next
  // user. The late answer to "a" calls nothing.
  expect(inputs()).toEqual(["a"]);
  expect([onSuccess, onError].flatMap(({ mock }) => mock.calls)).toEqual([]);
  expect(openDialogs.get()).toEqual([]);
});

test("offline, a write waits, and one that is now or never fails at once", async () => {
  onlineManager.setOnline(false);
  const later = await openSheet();
  // This one runs even while offline, only to fail before its write function is called. The other
  // is paused by the cache.
  const never = await openSheet({ name: "pay", nowOrNever: true });
  await later.press("a");
  await never.press("b");
  expect(never.state().error?.message).toMatch("nothing was sent");
  await happen(() => onlineManager.setOnline(true));
  // "b" has failed for good and isn't sent later.
  expect(inputs()).toEqual(["a"]);
});

test("after a lost answer or a refusal the screen shows the truth", async () => {
  const read = jest.fn(async () => "list");
  const queryKey = ["user-lists"] as const;
  const leave = new QueryObserver(queryClient, { queryKey, queryFn: read }).subscribe(() => {});
  // The outer function is called at the press, the inner one only when the answer is lost.
  const { press, state } = await openSheet({ recover: () => async () => "found" });
  await press("a");
  await happen(() => sent[0]?.reject(new ApiError(502, null)));
  expect(state().error).toBeUndefined();
  expect(read).toHaveBeenCalledTimes(1);

  const other = await openSheet({ name: "other" });
  await other.press("b");
  // A refusal may come from a change by somebody else, so it makes the list be read once more,
  // just as the lost answer without `recover` does below.
  await happen(() => sent[1]?.reject(new ApiError(409, null)));
  expect(read).toHaveBeenCalledTimes(2);
  await other.press("b");
  await happen(() => sent[2]?.reject(new ApiError(502, null)));
  expect(read).toHaveBeenCalledTimes(3);
  leave();
});

test("what may have been done is looked for before it is done again", async () => {
  const list: string[] = [];
  // Finds nothing for as long as the list is empty, which leaves open what became of the write.
  const look = jest.fn(async () => list[0]);
  const { press, state } = await openSheet({ name: "order", recover: () => look });
  const lose = (index: number) => happen(() => sent[index]?.reject(new TimedOut()));
  await press("a");
  await lose(0);
  expect(state().isUnconfirmed).toBe(true);
  list.push("a");
  // The same input again: the earlier look is asked first, and now it finds "a". That counts as
  // the answer, and nothing is sent.
  await press("a");
  expect([inputs(), state().error]).toEqual([["a"], undefined]);

  // The lost answer is settled by now, so this is a new write and goes out. It is still running
  // when "b" is pressed, which is therefore ignored.
  await press("a");
  await press("b");
  expect(inputs()).toEqual(["a", "a"]);
});

test("whoever presses again after a look that could not tell has checked, and isn’t stopped", async () => {
  const { press, state } = await openSheet({
    name: "gift",
    recover: () => async () => {
      throw new CannotTell();
    },
  });
  await press("a");
  await happen(() => sent[0]?.reject(new TimedOut()));
  expect(state().isUnconfirmed).toBe(true);
  // A look that can't tell isn't kept for the next press, as it would fail in the same way and
  // block the write for good.
  await press("a");
  expect(inputs()).toEqual(["a", "a"]);
});

test("a refusal that goes before it can be read is told, unless somebody has closed it", async () => {
  for (const isClosed of [false, true]) {
    const { press, close } = await openSheet({ failureTitle: "Not sent" });
    await press("a");
    await happen(() => sent.at(-1)?.reject(new ApiError(404, null)));
    // Stands for somebody who closes the sheet after reading the refusal; without it, closing
    // within two seconds counts as not having read it.
    if (isClosed) markRefusalsSeen();
    await close();
    // One in both rounds: the first adds a notice, which is still open when the second adds none.
    expect(openDialogs.get()).toHaveLength(1);
  }
});

test("a list that shows the failures of its items isn't told them again", async () => {
  // With a function as `item` each press has a key of its own, while the sheet watches all writes
  // of that name.
  const { press, state } = await openSheet({ item: (input: string) => input, failureTitle: "Oh" });
  await press("a");
  await refuse(0);
  expect(state().error?.message).toBe("Too long");
  expect(openDialogs.get()).toEqual([]);
});

test("a failure that nobody would see, as another press has come, is told", async () => {
  const { press, state } = await openSheet({ item: (input: string) => input, failureTitle: "Oh" });
  await press("a");
  await press("b");
  // Two items, so both writes run. The sheet shows the later one, "b", and the refusal of "a"
  // would go unseen there.
  await refuse(0);
  expect(openDialogs.get()).toMatchObject([{ title: "Oh", message: "Too long" }]);
  await refuse(1);
  expect(state().error?.message).toBe("Too long");
  expect(openDialogs.get()).toHaveLength(1);
});

test("what may have been done isn't called a failure", async () => {
  const { press, close } = await openSheet({
    failureTitle: "Not sent",
    recover: () => async () => undefined,
  });
  await press("a");
  await close();
  await happen(() => sent[0]?.reject(new TimedOut()));
  // The look found nothing, which doesn't prove that nothing was done. So the notice has a title
  // of its own instead of `failureTitle`.
  expect(openDialogs.get()).toMatchObject([{ title: "Perhaps done" }]);
});

test("whoever empties what was sent has seen how it went, and means another one", async () => {
  const { press, state } = await openSheet({ name: "chat", recover: () => async () => undefined });
  await press("GG!");
  await happen(() => sent[0]?.reject(new TimedOut()));
  // Nothing is drawn from the note that this removes, so there is nothing to wait for.
  state().forgetPress();
  const look = jest.fn(async () => "the first one");
  const again = await openSheet({ name: "chat", recover: () => look });
  await again.press("GG!");
  expect([inputs(), look.mock.calls]).toEqual([["GG!", "GG!"], []]);
});

test("a secret leaves nothing behind", async () => {
  const { press } = await openSheet({ secret: true });
  await press("my password");
  await answer(0, "my token");
  const left = queryClient.getMutationCache().getAll();
  // The write itself stays in the cache. Without this line the check below would also pass on an
  // empty list.
  expect(left).toHaveLength(1);
  // JSON leaves functions out, so the options are listed by name: a `mutationFn` that is still
  // there would hold the input.
  const texts = left.map(({ state, options }) => [state, Object.keys(options)]);
  expect(JSON.stringify(texts)).not.toMatch(/my |Fn/);
});

test("a failure stays for as long as it is shown, and never comes back after a success", async () => {
  // The clock also runs on by itself, as `happen` waits for timers that nobody here advances.
  jest.useFakeTimers({ advanceTimers: true });
  const { press, state } = await openSheet();
  // Well over the five minutes after which the cache drops a write that nobody observes.
  const later = () => act(() => jest.advanceTimersByTimeAsync(11 * 60_000));
  await press("a");
  await refuse(0);
  await later();
  expect(state().error).toBeDefined();
  await press("a");
  await answer(1);
  await later();
  // By now the successful write has been dropped. Had the failed one been left in the cache, it
  // would be the latest again and its error would return.
  expect(state().error).toBeUndefined();
});
