/*
 * Runs the feed as a whole app against a simulated service, from the empty state to paging,
 * comments, deletion, pumps and opening charts. Tests plan single responses with `service.next`,
 * or keep one waiting with `service.hold` to look at the screen in between. Other requests are
 * answered from the simulated world, and some tests add posts to it first. All of them share the
 * app's own `queryClient`, which lets them trigger refetches and read the cache.
 */
import { act, fireEvent, userEvent, waitFor } from "@testing-library/react-native";
import { screen } from "expo-router/testing-library";
import { queryClient } from "@/api/queryClient";
import type { FeedItem, UpscoreEntry } from "@/api/records/social";
import { feedOf } from "../../../demo/world/feed/feed";
import { openApp, press, service } from "../../../test/openApp";
import { planError } from "../../../test/planned";

const { queries } = queryClient.getDefaultOptions();
// With retries a planned failure would be followed by a second request, which could succeed before
// the error is shown. The other query defaults are kept.
beforeEach(() => queryClient.setDefaultOptions({ queries: { ...queries, retry: false } }));

/**
 * Sends a scroll event far down the first native scroll view, so that the list gets to its end,
 * where "Load more" is.
 */
async function scrollToEnd() {
  const [list] = screen.container.queryAll(({ type }) => type === "RCTScrollView");
  if (list) await fireEvent.scroll(list, { nativeEvent: { contentOffset: { x: 0, y: 9000 } } });
}

test("a newcomer's feed says how to fill it", async () => {
  await openApp("/feed", "newcomer");
  expect(await screen.findByText(/^Your feed is empty/)).toBeOnTheScreen();
  expect(screen.queryByText("Load more")).toBeNull();
  expect(screen.queryByRole("tab", { name: "Replays feed" })).toBeNull();
});

// Both bodies come with status 200, so the failure has to be recognised by the shape of the body.
test.each([null, {}])("a response of %j is a failure, not an empty feed", async (body) => {
  service.next("/api/social/feed", { status: 200, body });
  await openApp("/feed", "mina");
  expect(await screen.findByText("Failed to load feed")).toBeOnTheScreen();
});

test("a feed that can't be loaded leaves the way to the others", async () => {
  // The planned failure is used up by the first feed, so the other tab loads normally.
  service.next("/api/social/feed", { status: 503, body: { error: "Back soon" } });
  await openApp("/feed", "mina");
  expect(await screen.findByText("Back soon")).toBeOnTheScreen();
  await userEvent.press(screen.getByRole("tab", { name: "You feed" }));
  expect(await screen.findAllByText("mina")).not.toHaveLength(0);
});

test("a page and a refresh that fail leave what is there", async () => {
  await openApp("/feed", "mina");
  expect(await screen.findAllByRole("button", { name: "Send to chat" })).not.toHaveLength(0);
  await scrollToEnd();
  // Planned after the first page has loaded, so it hits the request for the next one.
  service.next("/api/social/feed", { status: 503, body: { error: "Not yet" } });
  await press("Load more");
  expect(await screen.findByText("Not yet")).toBeOnTheScreen();
  await press("Try again");
  expect(await screen.findByText("Load more")).toBeOnTheScreen();

  service.next("/api/social/feed", { status: 503, body: { error: "Not now" } });
  // Invalidating refetches the feed on screen. This time the page already loaded is what fails,
  // and its cards have to stay beside the error.
  await act(() => queryClient.invalidateQueries({ queryKey: ["social-feed"] }));
  expect(await screen.findByText("Not now")).toBeOnTheScreen();
  expect(screen.getAllByRole("button", { name: "Send to chat" })).not.toHaveLength(0);
  await press("Try again");
  expect(screen.queryByText("Not now")).toBeNull();
});

/** The feed as it comes from a service that also knows odd things. */
async function openFeed(...items: object[]) {
  // The planned body replaces just the next response of the feed. It has to be set before the app
  // opens and asks for it.
  service.next("/api/social/feed", { status: 200, body: items });
  await openApp("/feed", "mina");
}

/**
 * Builds a batch without chart ids, so opening one of its charts depends on the title, mode and
 * level.
 */
const upscore = (id: number, ...titles: string[]): FeedItem => ({
  type: "upscore",
  id,
  username: "kim",
  upscores_json: titles.map(
    (song_title): UpscoreEntry => ({ song_title, mode: "Single", level: 18, new_score: 985_000 }),
  ),
});

test("odd items leave the others alone, and one that comes twice shows once", async () => {
  // Part of React's message when an object is rendered as text, which the username given as an
  // object below brings about.
  planError("object with keys {name}");
  await openFeed(
    [],
    { type: "story", id: 1 },
    { type: "post", id: 2, username: { name: "kim" } },
    { type: "upscore", id: 3, username: "lee", upscores_json: "[" },
    upscore(4, "Ant", "Bee", "Cat", "Dog", "Eel", "Fox"),
    upscore(4, "Ant", "Bee", "Cat", "Dog", "Eel", "Fox"),
  );
  expect(await screen.findByText("kim")).toBeOnTheScreen();
  expect(screen.getByText("anonymous")).toBeOnTheScreen();
  expect(screen.getByText("lee")).toBeOnTheScreen();
  // Nothing can be done with an empty batch.
  expect(screen.getAllByRole("button", { name: "Send to chat" })).toHaveLength(2);
  // Five of the six charts show at first, so the sixth is behind "Show 1 more".
  expect(screen.queryByText("Fox")).toBeNull();
  await press("Show 1 more");
  expect(screen.getByText("Fox")).toBeOnTheScreen();
  await press("Show less");
  expect(screen.queryByText("Fox")).toBeNull();
});

test("a comment counts on the card that it was written from", async () => {
  const author = service.world.byName("dax");
  // The post is really created in the world, so that comments on its id are accepted. The feed
  // response below is written by hand and has no count, which the card shows as 0.
  const post = author && feedOf(service.world).post(author, { content: "Hello", images: [] });
  await openFeed({ type: "post", id: post?.id, username: "dax", content: "Hello" });
  await press("Comments, 0");
  await userEvent.type(await screen.findByPlaceholderText("Add a comment…"), "Likewise");
  await press("Send");
  expect(await screen.findByText("Likewise")).toBeOnTheScreen();
  await press("Close");
  expect(await screen.findByRole("button", { name: "Comments, 1" })).toBeOnTheScreen();

  // Also if the sheet is closed before the service responds.
  await press("Comments, 1");
  await userEvent.type(await screen.findByPlaceholderText("Add a comment…"), "And good night");
  // Holds back the response to the comment, so the sheet is closed while it is still being sent.
  // Calling `answer` lets it through, and the card has to count it although the sheet is gone.
  const answer = service.hold(`/api/social/posts/${post?.id}/comments`);
  await press("Send");
  await press("Close");
  await act(answer);
  expect(await screen.findByRole("button", { name: "Comments, 2" })).toBeOnTheScreen();
});

test("after a deletion, the next page follows without a gap", async () => {
  const author = service.world.byName("newcomer");
  // Creates "Post 0" to "Post 21", enough for the feed to need a second page.
  for (let count = 0; count < 22 && author; count++) {
    feedOf(service.world).post(author, { content: `Post ${count}`, images: [] });
  }
  await openApp("/feed", "newcomer");
  await userEvent.press(await screen.findByRole("tab", { name: "You feed" }));
  const [menu] = await screen.findAllByRole("button", { name: "More options for this post" });
  if (menu) await userEvent.press(menu);
  await press("Delete post");
  await press("Delete post");
  // Lets the deletion and any refetch after it finish, so that the next page is requested from a
  // settled list.
  await waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0));
  await scrollToEnd();
  await press("Load more");
  // Reads the cache instead of the screen, as the list needn't render all its rows at once.
  const shown = () => JSON.stringify(queryClient.getQueryData(["social-feed", "me"]));
  // "Post 0" is the oldest and so comes last. No other post contains this text, since none of
  // their numbers starts with 0.
  await waitFor(() => expect(shown()).toContain("Post 0"));
  // 22 posts less the deleted one make 21. A next page that started one place too far would skip a
  // post and give 20, and one that overlapped would give more.
  expect(shown().match(/Post \d+/g)).toHaveLength(21);
});

test("a post that its author has deleted leaves the page, unlike one that only can't be refreshed", async () => {
  const author = service.world.byName("dax");
  const post = author && feedOf(service.world).post(author, { content: "Hello", images: [] });
  await openApp(`/post/${post?.id}`, "mina");
  expect(await screen.findByText("Hello")).toBeOnTheScreen();
  // The order matters: the 503 must leave the post on screen for the 404 to have something to
  // remove.
  for (const [status, error, shown] of [
    [503, "Not now", 1],
    [404, "It is gone", 0],
  ] as const) {
    // The method is part of the key here, so the failure is meant for reading the post and not for
    // another kind of request to its address.
    service.next(`GET /api/social/posts/${post?.id}`, { status, body: { error } });
    await act(() => queryClient.invalidateQueries({ queryKey: ["post"] }));
    expect(await screen.findByText(error)).toBeOnTheScreen();
    expect(screen.queryAllByText("Hello")).toHaveLength(shown);
  }
});

test("a pump that is still on its way doesn't let a press through to the post", async () => {
  await openFeed({ type: "post", id: 1, username: "kim", content: "Hello" });
  // Held until the end, so the presses below happen while the pump is unanswered.
  const answer = service.hold("/api/social/posts/1/pump");
  const [glyph] = await screen.findAllByRole("button", { name: "Zevo this" });
  if (glyph) await userEvent.press(glyph);
  // The count already reads 1 before the service has answered. This press must not reach the card
  // behind it, which would open the post and change the path.
  await press("See who pumped this, 1 pump");
  expect(screen).toHavePathname("/feed");
  await act(answer);
});

test("a chart without an id is looked for in the library, else by the name of its song", async () => {
  // The same mode and level that `upscore` gives its entries, so the lookup by title, mode and
  // level can find this chart.
  const known = service.world.songs.charts.find(
    ({ mode, level }) => mode === "Single" && level === 18,
  );
  const id = known?.id;
  await openFeed(upscore(1, String(known?.song.title)), upscore(2, "Never heard of"));
  // Each card shows one chart of level 18, so the texts found are in the order of the two items.
  const [first, second] = await screen.findAllByText("18");
  // The song library loads after the feed. A press before it arrives would find no chart and
  // search for the known song as well.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  if (second) await userEvent.press(second);
  expect(screen).toHavePathname("/songs");
  expect(await screen.findByDisplayValue("Never heard of")).toBeOnTheScreen();
  await userEvent.press(screen.getByRole("tab", { name: "Feed" }));
  if (first) await userEvent.press(first);
  expect(screen).toHavePathname(`/song/${id}`);
});
