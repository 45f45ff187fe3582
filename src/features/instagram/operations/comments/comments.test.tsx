/*
 * Runs the comments tab through the whole app and checks what becomes of a typed reply when a
 * comment is deleted, a request fails or odd data comes back. The tests open the app first and
 * then a post by `openPost`, which leaves a comment chosen, so some of them type at once without
 * picking a row. `fetchPost` and `ask` talk to the service directly, past the app, to learn ids,
 * to change things behind its back or to see what was really stored. After such a change the app
 * has to be told by `refresh`.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import type { InstagramComment, InstagramMedia } from "@/api/records/instagram";
import { forgetDrafts } from "@/shell/keptDrafts";
import { createAsk } from "../../../../../demo/ask";
import { pace } from "../../../../../demo/world/pace";
import { loseAnswers } from "../../../../../test/lostAnswers/loseAnswers";
import { openApp, press, sent, service, type } from "../../../../../test/openApp";

// The reply drafts are made once for the module and not by the screen, so without `forgetDrafts` a
// text typed in one test could turn up in the next.
beforeEach(() => {
  pace.factor = 0;
  forgetDrafts();
});

/**
 * Bound to the same service that the app under test talks to, so a deletion made here is what the
 * app finds at its next refetch.
 */
const ask = createAsk(service);
const at = () => "/control-panel?section=instagram";
const publicly = "Reply publicly as @corvane…";
const privately = /^Send one private message/;

/** A post with a dozen comments. */
async function openPost() {
  // The order follows the screen: the tab, then the post picker, then the post within it. Waiting
  // for the count of 12 at the end makes sure the comments have been read before a test types or
  // picks.
  await press("Comments", "tab");
  await press(/^Instagram post/);
  await press(/^IMAGE · New panels.*in!$/);
  await screen.findByText("Comments · 12");
}

/**
 * The answers come from the service and not from the query cache, so they also show whether a
 * change was stored. The comments are in the service's order, and the tests take `comments[n]` for
 * the row that `pick(n)` presses.
 */
async function fetchPost() {
  const { answer } = await ask<{ media: InstagramMedia[] }>("/api/instagram/media", "frontdesk");
  const post = answer.media.find(({ caption }) => caption?.startsWith("New panels"));
  const path = `/api/instagram/media/${post?.id}/comments`;
  const { comments } = (await ask<{ comments: InstagramComment[] }>(path, "frontdesk")).answer;
  return { post, comments };
}

/**
 * Wrapped in `act` so that the renders which follow the new data are done before the next
 * expectation looks at the screen.
 */
const refresh = () => act(() => queryClient.refetchQueries({ type: "active" }));
const rows = () => screen.findAllByRole("button", { name: /^@/ });
/**
 * Null if no row is selected. More than one selected row makes the query throw, so this also
 * checks that at most one comment is chosen.
 */
const chosen = () => screen.queryByRole("button", { name: /^@/, selected: true });

/**
 * Counts from 0. An index beyond the last row presses nothing and raises no error.
 */
async function pick(index: number) {
  const row = (await rows())[index];
  if (row) await userEvent.press(row);
}

test("a private reply whose comment is deleted goes to nobody until somebody is chosen", async () => {
  await openApp(at(), "admin");
  await openPost();
  // Has to come before the deletion, as the id of the first comment can't be read from the service
  // afterwards.
  const { comments } = await fetchPost();
  await type(privately, "Your voucher is");
  await ask(`/api/instagram/comments/${comments[0]?.id}`, "frontdesk", "DELETE");
  await refresh();
  expect(await screen.findByText(/^Your reply is kept/)).toBeOnTheScreen();
  expect(chosen()).toBeNull();
  expect(screen.queryByRole("button", { name: "Send private reply" })).toBeNull();

  // Leaving the tab and coming back shows that opening it anew doesn't choose somebody either
  // while a private text is waiting.
  await press("Overview", "tab");
  await press("Comments", "tab");
  await rows();
  expect(chosen()).toBeNull();
  // Only a person's own choice brings the fields back, and the private text is still there beside
  // the new public one.
  await pick(1);
  await type(publicly, "Thanks");
  expect(screen.getByDisplayValue("Your voucher is")).toBeOnTheScreen();
});

test("each text is emptied only by its own success, and both by a deletion", async () => {
  await openApp(at(), "admin");
  await openPost();
  const { comments } = await fetchPost();
  await pick(2);
  // The spaces around the text are there on purpose: the request below has to carry "See you
  // there" without them.
  await type(publicly, "  See you there ");
  await type(privately, "Ask for Jo");
  // Hiding is a success too, but it belongs to neither text. The reply posted next still has its
  // words, so hiding hasn't emptied them.
  await press("Hide comment");
  expect(await screen.findByText("Comment hidden.")).toBeOnTheScreen();
  await press("Post public reply");
  expect(await screen.findByText("Public reply posted.")).toBeOnTheScreen();
  expect(screen.getByPlaceholderText(publicly)).toHaveDisplayValue("");
  expect(screen.getByPlaceholderText(privately)).toHaveDisplayValue("Ask for Jo");
  // Compares the whole list, so a request sent twice or in another order fails the test as well.
  expect(sent(/^(POST|PATCH) .*comments/)).toEqual([
    [`PATCH /api/instagram/comments/${comments[2]?.id}`, { hidden: true }],
    [`POST /api/instagram/comments/${comments[2]?.id}/replies`, { message: "See you there" }],
  ]);

  await press("Delete permanently");
  await press("Confirm");
  expect(await screen.findByText("Comment permanently deleted.")).toBeOnTheScreen();
  expect(screen.getByPlaceholderText(privately)).toHaveDisplayValue("");
  // With both texts empty the first comment is selected again. In the test above the waiting
  // private text prevents just that.
  expect((await rows())[0]).toBeSelected();
});

test("a private reply without an answer may have arrived", async () => {
  await openApp(at(), "admin");
  await openPost();
  await type(privately, "Hello");
  // The service takes the reply and still answers 502. That is why the second press is refused
  // with the rule of one private reply to a comment, and why the text has to stay after both.
  service.next("POST /api/instagram/comments", { status: 502, afterwards: true });
  await press("Send private reply");
  expect(await screen.findByText(/this may have been done/)).toBeOnTheScreen();
  await press("Send private reply");
  expect(await screen.findByText(/one private reply to a comment/)).toBeOnTheScreen();
  expect(screen.getByDisplayValue("Hello")).toBeOnTheScreen();
});

test("odd posts and comments take nothing else with them", async () => {
  const media = [{ id: "1", caption: 2026, media_type: null }];
  const comments = [{ id: "2", text: {} }, null, { id: "3", username: 7, text: "Hi" }];
  // Both answers have to be lined up before the app opens, or its first requests would get the
  // usual data.
  service.next("GET /api/instagram/media", { status: 200, body: { media } });
  service.next("GET /api/instagram/media/1/comments", { status: 200, body: { comments } });
  await openApp(at(), "admin");
  await press("Comments", "tab");
  expect(await screen.findByRole("button", { name: "Instagram post: Post · 2026" })).toBeVisible();
  expect(await screen.findByText("Comments · 2")).toBeOnTheScreen();
  expect(screen.getByRole("button", { name: /^@7/ })).toBeOnTheScreen();
});

test("new comments are switched off for one post", async () => {
  await openApp(at(), "admin");
  await openPost();
  await userEvent.press(screen.getByRole("switch", { name: "Allow new comments" }));
  expect(await screen.findByText("New comments disabled for this post.")).toBeOnTheScreen();
  await waitFor(() => expect(screen.getByRole("switch")).not.toBeChecked());
  // The switch only tells what the app believes; this asks the service whether the change has
  // arrived.
  expect((await fetchPost()).post?.comment_enabled).toBe(false);
});

// Neither case picks a comment, as opening the post has chosen one. The deletion has no `typed`
// text and takes two presses, since it has to be confirmed.
loseAnswers(
  {
    "a public reply": {
      at,
      async first() {
        await openPost();
        await type(publicly, "Doors open at 9");
      },
      typed: "Doors open at 9",
      presses: ["Post public reply"],
      request: "POST /api/instagram/comments",
      shows: "Public reply posted.",
    },
    "a deletion": {
      at,
      first: openPost,
      presses: ["Delete permanently", "Confirm"],
      request: "DELETE /api/instagram/comments",
      shows: "Comment permanently deleted.",
    },
  },
  "admin",
);
