/*
 * Runs the delete action inside a small router with a real query cache, and answers its requests
 * by hand. The tests cover who is offered the action, what a deletion changes in the cache, and
 * which page is open afterwards. Each one opens a route, presses the label and then calls
 * `answer`, so it can move to another page while the request is still out.
 */
import { QueryClient, QueryClientProvider } from "@tanstack/react-query";
import { userEvent } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { act, renderRouter, screen } from "expo-router/testing-library";
import { Text } from "react-native";
import type { FeedItem } from "@/api/records/social";
import { openDialogs } from "@/ui/dialogs";
import { useDeleteFeedPost } from "./postDeletion";

// The viewer's id is text while the items mostly hold the number 5, so ownership has to be
// compared across both forms.
jest.mock("@/shell/session", () => ({ useAuth: () => ({ user: { id: "5" } }) }));

const client = new QueryClient();
// The client is shared by all tests here, and cached items would leak into the next one.
afterEach(() => client.clear());

/**
 * Set when a request is made, so it can be called only after the press that sends one.
 */
let answer: (status: number) => Promise<void>;
beforeEach(() => {
  globalThis.fetch = () =>
    new Promise((resolve) => {
      answer = (status) =>
        act(async () => {
          resolve(Response.json({ error: "Not now" }, { status }));
          // Lets the steps that wait on the response run before `act` ends, so the test sees their
          // effect.
          await jest.advanceTimersByTimeAsync(0);
        });
    });
});

const clear: FeedItem = { type: "clear", id: 12, user_id: 5 };
/**
 * Has the same id as `clear` but another type, so it shows whether deletion goes by both.
 */
const other: FeedItem = { ...clear, type: "post" };

function Menu({ item }: { item: FeedItem }) {
  // The hook returns an empty object when the viewer can't delete the item, and the label then
  // reads "Nothing".
  const { onDelete, deleteLabel = "Nothing" } = useDeleteFeedPost(item);
  return <Text onPress={onDelete}>{deleteLabel}</Text>;
}

/**
 * The route names matter: the hook compares the current one with `clear/[id]` to tell whether the
 * item's own page is open.
 */
const open = (initialUrl: string, item = clear) =>
  renderRouter(
    {
      _layout: () => (
        <QueryClientProvider client={client}>
          <Stack />
        </QueryClientProvider>
      ),
      feed: () => <Menu item={item} />,
      "clear/[id]": () => <Menu item={item} />,
      "song/[id]": () => null,
    },
    { initialUrl },
  );

const feed = () => client.getQueryData(["social-feed", "me"]);
const showFeed = () => {
  client.setQueryData(["social-feed", "me"], { pages: [[clear, other]], pageParams: [1] });
  client.setQueryData(["clear", "12"], clear);
  // Holds no copy to remove, so it shows that the list is marked stale even when its data doesn't
  // change.
  client.setQueryData(["my-posts", "5"], []);
};
const pressDelete = () => userEvent.press(screen.getByText("Delete post"));

// In turn: the viewer's own post, another player's, one without an owner, a recap in the viewer's
// name, and a type that has no delete request.
test.each([
  [other, true],
  [{ ...other, user_id: "6" }, false],
  [{ ...other, user_id: null }, false],
  [{ ...other, post_kind: "weekly_challenge_personal" }, false],
  [{ ...clear, type: "weekly_challenge" }, false],
])("%j can be deleted: %s", async (item, deletable) => {
  await open("/feed", item);
  expect(!!screen.queryByText("Delete post")).toBe(deletable);
});

test("a deleted item is gone from all that is cached, and its own page is left", async () => {
  showFeed();
  await open("/clear/12");
  await pressDelete();
  await answer(200);
  expect(feed()).toEqual({ pages: [[other]], pageParams: [1] });
  // The item's own query is kept with `null` as its data, unlike the feed, where the entry is
  // dropped.
  expect(client.getQueryData(["clear", "12"])).toBeNull();
  expect(client.getQueryState(["my-posts", "5"])?.isInvalidated).toBe(true);
  expect(screen).toHavePathname("/feed");
});

// The clear's page stays mounted under the song's, with its route name and id unchanged. Only the
// check for focus keeps the late answer from navigating away from the song.
test("whoever has gone on meanwhile stays where they are", async () => {
  await open("/feed");
  await act(async () => router.push("/clear/12"));
  await pressDelete();
  await act(async () => router.push("/song/3"));
  await answer(200);
  expect(screen).toHavePathname("/song/3");
});

// The item goes from the cache only on success, so there is nothing to restore here. The dialog's
// message is the `error` text of the response.
test("a failed deletion says so and changes nothing", async () => {
  showFeed();
  await open("/clear/12");
  await pressDelete();
  await answer(403);
  expect(feed()).toEqual({ pages: [[clear, other]], pageParams: [1] });
  expect(screen).toHavePathname("/clear/12");
  const [dialog] = openDialogs.get();
  expect(dialog).toMatchObject({ title: "Could not delete post", message: "Not now" });
});
