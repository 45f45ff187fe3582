/*
 * Checks what a user is told after a write whose answer was lost, and how the looks behind it tell
 * new from old. Failures are made by hand and the network module is mocked, so no request is sent.
 * The last test uses a real query cache and the global online state, which it has to put back.
 */
import { onlineManager, QueryClient } from "@tanstack/react-query";
import { isCutOff, untilConnected } from "@/platform/network";
import { ApiError, TimedOut } from "./client";
import { lookForNew, NotSent, readPresent, sendOrLook, Unconfirmed } from "./lostAnswers";
import { SessionOver } from "./session";

jest.mock("@/platform/network");

/**
 * An `ApiError` other than 504, so the work isn't expected to come later: a look that finds
 * nothing leaves this very error standing.
 */
const lost = new ApiError(502, null);
/**
 * A refusal is an answer, so the look must not be used, even though it would find something.
 */
const refused = new ApiError(409, { error: "Ended already" });

test.each([
  ["the work was done", lost, async () => "found", "found"],
  ["it wasn't", lost, async () => undefined, lost],
  ["it may still come", new TimedOut(), async () => undefined, expect.any(Unconfirmed)],
  ["nobody can tell", lost, () => Promise.reject(new Error("Offline")), expect.any(Unconfirmed)],
  ["there is no look", lost, undefined, lost],
  ["the service has said no", refused, async () => "older", refused],
  ["nothing was sent", new NotSent(), async () => "older", expect.any(NotSent)],
  ["the user has left", new SessionOver(), async () => "another's", expect.any(SessionOver)],
])("a failed write where %s", async (_, failure, look, outcome) => {
  const result = sendOrLook<string>(() => Promise.reject(failure), look);
  // Turns a rejection into a value, so that answers and errors can be compared in the same way.
  expect(await result.catch((error) => error)).toEqual(outcome);
});

test("what breaks off behind another app is looked for on return, and may still come", async () => {
  const look = jest.fn(async () => undefined);
  const brokenOff = () => Promise.reject(new Error("You may be offline"));
  const back = Promise.withResolvers<void>();
  jest.mocked(isCutOff).mockReturnValue(true);
  jest.mocked(untilConnected).mockReturnValueOnce(back.promise);
  const result = sendOrLook(brokenOff, look).catch((error) => error);
  // Lets all waiting promise callbacks run. Without this pause the next check would pass even if
  // the look didn't wait for the connection.
  await new Promise(setImmediate);
  expect(look).not.toHaveBeenCalled();
  // The connection is back before the look runs. The result is still `Unconfirmed` only because
  // `sendOrLook` asks `isCutOff` before it waits; asked afterwards, it would throw the plain
  // error.
  jest.mocked(isCutOff).mockReturnValue(false);
  back.resolve();
  expect(await result).toBeInstanceOf(Unconfirmed);
});

test("a line is found by its id, since the same words may have stood there before", async () => {
  const line = (id: number | string, text: string) => ({ id, text });
  const isIt = ({ text }: { text: string }) => text === "Again!";
  const before = [line(1, "Again!")];
  const look = (after: ReturnType<typeof line>[], known?: typeof before) =>
    lookForNew<ReturnType<typeof line>>(known, async () => after, isIt)();
  // The id 1 has become "1", and must still count as known.
  expect(await look([line("1", "Again!"), line(2, "Hello")], before)).toBeUndefined();
  expect(await look([line("1", "Again!"), line(2, "Again!")], before)).toEqual(line(2, "Again!"));
  // Without a list from before, a match could be an old line, so the look throws. If nothing
  // matches, as below, it can still say so.
  await expect(look([line(2, "Again!")])).rejects.toThrow();
  expect(await look([line(2, "Hello")])).toBeUndefined();
});

test("a press reads by itself what the cache is still waiting for, and shows it", async () => {
  const client = new QueryClient();
  const queryKey = ["fridge-tab"] as const;
  client.setQueryData(queryKey, "£5");
  onlineManager.setOnline(false);
  // Stays paused while offline, so a read that joined it would never end.
  void client.prefetchQuery({ queryKey, queryFn: async () => "£6" });
  expect(await readPresent(client, { queryKey, queryFn: async () => "£7" })).toBe("£7");
  expect(client.getQueryData(queryKey)).toBe("£7");

  // The cache changes during the read: `setQueryData` returns "£9", which is truthy, so the read
  // itself gives "£8". The caller gets what was read, but the cache keeps the "£9" that came in
  // meanwhile.
  const overtaken = async () => client.setQueryData(queryKey, "£9") && "£8";
  expect(await readPresent(client, { queryKey, queryFn: overtaken })).toBe("£8");
  expect(client.getQueryData(queryKey)).toBe("£9");
  client.clear();
  // The online state is shared by all query clients, so it would stay offline for whatever runs
  // next.
  onlineManager.setOnline(true);
});
