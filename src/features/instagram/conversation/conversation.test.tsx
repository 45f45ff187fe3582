/*
 * Tests the conversation page through the running app, against a demo world that stands behind
 * `service`. The tests alter that world directly for what others do, such as a customer who
 * writes, and delay or replace single responses with `service.hold` and `service.next`. Timers are
 * advanced by hand, so a refresh happens when `poll` is called. All but the last test begin with
 * `open`, which signs in as an administrator.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import { queryClient } from "@/api/queryClient";
import type { InstagramMessage } from "@/api/records/instagram";
import { forgetDrafts } from "@/shell/keptDrafts";
import { openDialogs } from "@/ui/dialogs";
import { instagramOf } from "../../../../demo/world/instagram";
import { createMessage } from "../../../../demo/world/instagram/threads";
import { pace } from "../../../../demo/world/pace";
import { account, openApp, press, sent, service, type } from "../../../../test/openApp";

beforeEach(() => {
  // Drafts outlast the page, and would otherwise carry text from one test into the field of the
  // next.
  pace.factor = 0;
  forgetDrafts();
});

/** What the service holds of the venue's account. */
function connection() {
  // Looked up at each call, since a test may close or remove the connection midway.
  const known = instagramOf(service.world).connection;
  if (!known) throw new Error("No account is connected");
  return known;
}
/** The latest customer, who may be answered. */
function customer() {
  const thread = connection().threads.find((each) => each.customer.username === "harbour.steps");
  if (!thread) throw new Error("Nobody has written");
  return thread;
}
/**
 * Goes into the world without any request, so the page can learn of it only by its next refresh.
 */
const say = (text: string) =>
  customer().messages.push(createMessage(service.world, { text, at: Date.now(), isOurs: false }));
const address = () => `/api/instagram/threads/${customer().id}`;
/**
 * Waits for a message of the customer's, so that what follows acts on a loaded conversation.
 */
const open = async () => {
  await openApp(`/instagram/${customer().id}`, "admin");
  await screen.findByText("And until when?");
};
const field = () => screen.getByLabelText("Instagram reply");
/**
 * Doesn't clear the field first: the text is added to whatever stands there.
 */
const answer = async (text: string) => {
  await userEvent.type(field(), text);
  await press("Send Instagram message");
};
/**
 * Six seconds, the `refetchInterval` of `instagramThreadQuery`: just enough for one refresh.
 */
const poll = () => act(() => jest.advanceTimersByTimeAsync(6_000));
const posts = () => sent(/^POST .*messages$/).map(([, body]) => body);
/**
 * Counting messages makes sense only after this. A read or a write still under way could add one
 * or take one away.
 */
const settled = () =>
  waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0));

test("an answer stands there from the press on, and once, whatever is read meanwhile", async () => {
  await open();
  // Held until `release`, so that the typing, the customer's message and the refresh all happen
  // while the answer is on its way.
  const release = service.hold(`POST ${address()}/messages`);
  await answer(" Until eleven ");
  expect(screen.getByText("Sending…")).toBeOnTheScreen();
  await userEvent.type(field(), "Next");
  say("Hello?");
  await poll();
  expect(screen.getByText("Hello?")).toBeOnTheScreen();
  expect(screen.getByText("Until eleven")).toBeOnTheScreen();
  await act(async () => release());
  expect(await screen.findByText("by admin")).toBeOnTheScreen();
  await settled();
  // The pending message must give way to the stored one, not stand beside it. The body below also
  // shows that the spaces around the text were trimmed.
  expect(screen.getAllByText("Until eleven")).toHaveLength(1);
  expect(field()).toHaveDisplayValue("Next");
  expect(posts()).toEqual([{ type: "text", content: "Until eleven" }]);
});

test("a refused answer comes back in front of what was typed since, also to somebody who has left", async () => {
  await open();
  const refuse = () =>
    service.hold(`POST ${address()}/messages`, { status: 409, body: { error: "Too soon" } });
  let release = refuse();
  await answer("Until eleven");
  await userEvent.type(field(), "on Sundays");
  await act(async () => release());
  expect(await screen.findByText("Too soon")).toBeOnTheScreen();
  expect(screen.queryByText("Until eleven")).toBeNull();
  // The refused text goes in front, joined by a space, and nothing typed since is lost.
  expect(field()).toHaveDisplayValue("Until eleven on Sundays");

  // The same again, but the page is left before the refusal arrives. A dialog has to tell of it,
  // and the text waits as a draft.
  release = refuse();
  await press("Send Instagram message");
  await act(async () => router.replace("/messages"));
  await act(async () => release());
  await waitFor(() => expect(openDialogs.get()[0]?.title).toBe("Failed to send to @harbour.steps"));
  await press("OK");
  await act(async () => router.replace(`/instagram/${customer().id}`));
  expect(await screen.findByDisplayValue("Until eleven on Sundays")).toBeOnTheScreen();
});

test("one that leaves no room for what was typed since comes back when the field is cleared", async () => {
  await open();
  // 749 characters. Put in front of the new text with a space, that would make 749 + 1 + 753 =
  // 1503, more than the field takes.
  const long = "word ".repeat(150).trim();
  const release = service.hold(`POST ${address()}/messages`, { status: 409, body: {} });
  await type("Reply as the business…", long);
  await press("Send Instagram message");
  await type("Reply as the business…", `${long} new`);
  await act(async () => release());
  expect(field()).toHaveDisplayValue(`${long} new`);
  // An empty field has room again, so the refused answer returns now.
  await userEvent.clear(field());
  expect(field()).toHaveDisplayValue(long);
});

test("an answer stands there as the service has stored it, and comes back if Instagram refused that", async () => {
  await open();
  const store = (facts: Partial<InstagramMessage>) => {
    const message = { id: "stored", direction: "outbound", ...facts };
    service.next(`POST ${address()}/messages`, { status: 200, body: { message } });
  };
  // The request succeeds, but the stored message says that it failed. The page has to show both
  // the message and its text back in the field.
  store({ text: "Yes", delivery_status: "failed", error_message: "Blocked" });
  await answer("Yes");
  expect(await screen.findByText("Blocked")).toBeOnTheScreen();
  expect(field()).toHaveDisplayValue("Yes");
  await settled();

  store({ text: "Yes (1/1)" });
  // With the read held back, the stored wording can only come from the response to the post.
  const release = service.hold(`GET ${address()}`);
  await press("Send Instagram message");
  expect(await screen.findByText("Yes (1/1)")).toBeOnTheScreen();
  expect(screen.queryByText("Sending…")).toBeNull();
  await act(async () => release());
});

test("an answer whose confirmation was lost has been sent", async () => {
  await open();
  // `afterwards` lets the message be stored before the error is returned. The page must find it
  // there and not give the text back.
  service.next(`POST ${address()}/messages`, { status: 502, afterwards: true });
  await answer("Until eleven");
  await settled();
  expect(screen.getAllByText("Until eleven")).toHaveLength(1);
  expect(field()).toHaveDisplayValue("");
  expect(posts()).toHaveLength(1);
});

test("one that may have been sent is looked for before it goes out again, unless it is in sight", async () => {
  await open();
  service.next(`POST ${address()}/messages`, { status: 504 });
  await answer("Yes");
  expect(await screen.findByText(/^No answer came/)).toBeOnTheScreen();
  expect(field()).toHaveDisplayValue("Yes");
  await settled();
  // The service was only slow.
  const facts = { text: "Yes", at: Date.now(), isOurs: true, by: account("admin") };
  // Now the first attempt does turn up. The second press has to find it and send nothing, so there
  // is still one post.
  customer().messages.push(createMessage(service.world, facts));
  await press("Send Instagram message");
  await settled();
  expect(screen.getAllByText("Yes")).toHaveLength(1);
  expect(posts()).toHaveLength(1);
  // That "Yes" is in sight by now, so the same word again is meant as another answer.
  await answer("Yes");
  await settled();
  expect(screen.getAllByText("Yes")).toHaveLength(2);
});

test("the window closes while somebody types, and opens again with the text", async () => {
  await open();
  await userEvent.type(field(), "Until");
  // Closing removes the field altogether, so the text has to be kept outside it to be there on
  // reopening.
  connection().closedAt = Date.now();
  await poll();
  expect(await screen.findByText("Reply window closed")).toBeOnTheScreen();
  expect(screen.queryByLabelText("Instagram reply")).toBeNull();
  connection().closedAt = 0;
  await poll();
  expect(await screen.findByDisplayValue("Until")).toBeOnTheScreen();
});

test("a covered page reads nothing, so that nothing counts as read", async () => {
  await open();
  await act(async () => router.push("/songs"));
  // A read counts as read for all administrators. A minute is ten refresh intervals, and none of
  // them may lead to a request.
  const before = sent(/threads\/\d/).length;
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(sent(/threads\/\d/)).toHaveLength(before);
});

test("a failed refresh leaves the messages, but nothing is left of a disconnected account", async () => {
  await open();
  service.next(`GET ${address()}`, { status: 400, body: { error: "Busy" } });
  await act(() => jest.advanceTimersByTimeAsync(6_000));
  expect(screen.getByText("And until when?")).toBeOnTheScreen();
  // Unlike the failed refresh above, this must also clear what was already loaded, down to the
  // name in the header.
  instagramOf(service.world).connection = undefined;
  await poll();
  expect(await screen.findByText("Couldn’t open this Instagram chat")).toBeOnTheScreen();
  expect(screen.queryByText("And until when?")).toBeNull();
  expect(screen.queryByText("@harbour.steps")).toBeNull();
});

test("a conversation that a link opened leads back to the Instagram inbox", async () => {
  await open();
  // The app was opened right on this page, yet going back must find an inbox below it.
  await act(async () => router.back());
  expect(await screen.findByLabelText("Sync inbox")).toBeOnTheScreen();
});

test("players are led to their own conversations", async () => {
  await openApp("/instagram/1", "mina");
  await waitFor(() => expect(screen).toHavePathname("/messages"));
  // Not even one request: the screen returns null before the view, and with it the query, is
  // mounted.
  expect(sent(/instagram/)).toEqual([]);
});
