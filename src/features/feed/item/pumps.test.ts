/*
 * Follows a pump from the press to the server's answer, through every place where the item is
 * cached. The tests hold each request open and answer it by hand, which lets them look at the
 * cache in between, press again or replace the feed meanwhile. A press changes the cached copies
 * at once; the answer then settles them, or a failure undoes the change.
 */
import {
  type InfiniteData,
  InfiniteQueryObserver,
  QueryClient,
  QueryClientProvider,
} from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { createElement, type ReactNode } from "react";
import type { FeedScope } from "@/api/groups/social";
import type { FeedItem } from "@/api/records/social";
import { openDialogs } from "@/ui/dialogs";
import { togglePumpFields } from "./pumpFields";
import { useIsPumping, usePumpFeedItem } from "./pumps";

jest.mock("@/shell/session", () => ({ useAuth: () => ({ user: { id: "5" } }) }));

const client = new QueryClient();
const wrapper = ({ children }: { children: ReactNode }) =>
  createElement(QueryClientProvider, { client }, children);

/**
 * In the order they were sent, so `requests[0]` is the first. Each waits until its `answer` is
 * called.
 */
let requests: { url: string; answer: (body: object, status?: number) => Promise<void> }[];

beforeEach(() => {
  requests = [];
  globalThis.fetch = (url) =>
    new Promise((resolve) => {
      const answer = (body: object, status = 200) =>
        act(async () => {
          resolve(Response.json(body, { status }));
          // Lets the promise steps that follow the response run while `act` is still open.
          await new Promise(setImmediate);
        });
      requests.push({ url: String(url), answer });
    });
});
afterEach(() => {
  client.clear();
  // Dialogs are kept outside the query client, so clearing that one doesn't remove them.
  openDialogs.set(() => []);
});

const post = (id: number | string, pump_count: number, user_pumped = 0): FeedItem => ({
  type: "post",
  id,
  pump_count,
  user_pumped,
});
/**
 * Shares id 12 with the post but not its type, so pumping the post must leave it at 8.
 */
const clear = { ...post(12, 8), type: "clear" };

/**
 * Page numbers start at 1: two pages get the params 1 and 2.
 */
const showFeed = (scope: FeedScope, ...pages: FeedItem[][]) =>
  client.setQueryData(["social-feed", scope], { pages, pageParams: pages.map((_, at) => at + 1) });
const feed = (scope: FeedScope) =>
  client.getQueryData<InfiniteData<FeedItem[]>>(["social-feed", scope])?.pages;

/**
 * `isPumping` is asked about a record with a count of 0, so it has to recognise the item without
 * comparing counts.
 */
const openPump = () =>
  renderHook(() => ({ pump: usePumpFeedItem(), isPumping: useIsPumping(post(12, 0)) }), {
    wrapper,
  });
type Screen = Awaited<ReturnType<typeof openPump>>;
/**
 * Passes the item as the button showed it at that moment; a second press therefore takes the
 * already pumped record.
 */
const press = ({ result }: Screen, item: FeedItem) => act(async () => result.current.pump(item));

test("pumping never counts below 0, and reads what is missing as none", () => {
  expect(togglePumpFields({ user_pumped: true, pump_count: 0 })).toEqual({
    user_pumped: 0,
    pump_count: 0,
  });
  expect(togglePumpFields({})).toEqual({ user_pumped: 1, pump_count: 1 });
});

test("a pump shows at once wherever the item is, and settles on the answer", async () => {
  showFeed("global", [post(11, 1)], [post(12, 3), clear]);
  showFeed("me", [post(12, 2)]);
  // The id is text here and a number in the lists, and both copies have to change.
  client.setQueryData(["post", "12"], post("12", 3));
  client.setQueryData(["my-posts", "5"], [post(12, 3), post(13, 6)]);
  client.setQueryData(["user-posts", "7"], [post(12, 3)]);
  // Marks one scope stale beforehand. Writing to a query normally clears that mark, so the check
  // after the answer shows that it has been kept.
  await client.invalidateQueries({ queryKey: ["social-feed", "me"] });
  const screen = await openPump();
  await press(screen, post(12, 3));
  // Each copy goes up from its own count: 3 becomes 4 here, and 2 becomes 3 in the other scope.
  expect(feed("global")).toEqual([[post(11, 1)], [post(12, 4, 1), clear]]);
  expect(feed("me")).toEqual([[post(12, 3, 1)]]);
  expect(client.getQueryData(["post", "12"])).toEqual(post("12", 4, 1));
  expect(client.getQueryData(["my-posts", "5"])).toEqual([post(12, 4, 1), post(13, 6)]);
  expect(client.getQueryData(["user-posts", "7"])).toEqual([post(12, 4, 1)]);
  await waitFor(() => expect(screen.result.current.isPumping).toBe(true));
  expect(requests.map(({ url }) => url)).toEqual([
    expect.stringMatching(/\/api\/social\/posts\/12\/pump$/),
  ]);

  // The server's 9 replaces the guesses of 4 and 3 alike.
  await requests[0]?.answer({ pumped: true, pump_count: 9 });
  await waitFor(() => expect(feed("global")).toEqual([[post(11, 1)], [post(12, 9, 1), clear]]));
  expect(feed("me")).toEqual([[post(12, 9, 1)]]);
  expect(client.getQueryState(["social-feed", "me"])?.isInvalidated).toBe(true);
  expect(client.getQueryData(["post", "12"])).toEqual(post("12", 9, 1));
  await waitFor(() => expect(screen.result.current.isPumping).toBe(false));
});

test("a pump that is taken back at once is sent after the first one, and shows all the while", async () => {
  showFeed("global", [post(12, 3)]);
  const screen = await openPump();
  await press(screen, post(12, 3));
  await press(screen, post(12, 4, 1));
  // The two presses cancel out, 3 to 4 and back to 3, while the second request waits for the
  // first.
  expect(feed("global")).toEqual([[post(12, 3)]]);
  expect(requests).toHaveLength(1);
  await requests[0]?.answer({ pumped: true, pump_count: 9 });
  await waitFor(() => expect(requests).toHaveLength(2));
  // The first answer said 9 and pumped, but the later press is still pending and must stay
  // visible.
  expect(feed("global")).toEqual([[post(12, 3)]]);
  await requests[1]?.answer({ pumped: false, pump_count: 8 });
  await waitFor(() => expect(feed("global")).toEqual([[post(12, 8)]]));
});

// The request toggles on the server. With the first pump refused, sending the second would give a
// pump instead of taking one back.
test("a pump that has failed isn't given by taking it back", async () => {
  showFeed("global", [post(12, 3)]);
  const screen = await openPump();
  await press(screen, post(12, 3));
  await press(screen, post(12, 4, 1));
  await requests[0]?.answer({ error: "Slow down" }, 429);
  await waitFor(() => expect(requests).toHaveLength(2));
  // The second request asks for the list of pumpers instead. It holds one player, who isn't the
  // viewer, so the post settles on a count of 1 and not pumped.
  await requests[1]?.answer([{ id: 1, username: "dax" }]);
  await waitFor(() => expect(screen.result.current.isPumping).toBe(false));
  expect(requests[1]?.url).toMatch(/\/12\/pumps$/);
  expect(feed("global")).toEqual([[post(12, 1)]]);
});

test("a failed pump takes back itself and nothing that came after it", async () => {
  showFeed("global", [post(11, 1), post(12, 3)]);
  await press(await openPump(), post(12, 3));
  // Replaces the feed while the pump is out: post 11 is gone, post 13 is new and post 12 has
  // comments.
  showFeed("global", [{ ...post(12, 4, 1), comment_count: 5 }], [post(13, 6, 1)]);
  await requests[0]?.answer({ error: "Slow down" }, 429);
  await waitFor(() => expect(openDialogs.get()).toHaveLength(1));
  expect(openDialogs.get()).toMatchObject([{ title: "Could not pump", message: "Slow down" }]);
  // Only the pump is undone, from 4 to 3. Putting back a snapshot from before the press would lose
  // the comments and post 13, and bring back post 11.
  expect(feed("global")).toEqual([[{ ...post(12, 3), comment_count: 5 }], [post(13, 6, 1)]]);
});

// A fetch of the next page takes the earlier pages as they were when it began, and writes them
// back with the new one. Without care, that would return post 12 to 3 and not pumped.
test("a page that was on its way before the answer doesn't take the pump back", async () => {
  const pages = new InfiniteQueryObserver(client, {
    queryKey: ["social-feed", "global"],
    queryFn: async () => (await fetch("/next")).json() as Promise<FeedItem[]>,
    initialPageParam: 1,
    // There is always a next page, so `fetchNextPage` does send a request.
    getNextPageParam: () => 2,
    staleTime: 60_000,
  });
  showFeed("global", [post(12, 3)]);
  // The feed set above is still fresh under `staleTime`, so subscribing fetches nothing and the
  // next page is the first request.
  const leave = pages.subscribe(() => {});
  void pages.fetchNextPage();
  await press(await openPump(), post(12, 3));
  // The page was asked for before the pump but is answered after it, which is the order under
  // test.
  const [page, pump] = requests;
  await pump?.answer({ pumped: true, pump_count: 4 });
  await page?.answer([post(13, 6)]);
  await waitFor(() => expect(feed("global")).toEqual([[post(12, 4, 1)], [post(13, 6)]]));
  leave();
});
