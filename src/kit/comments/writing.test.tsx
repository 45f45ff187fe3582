/*
 * Drives the comment sheets and threads as a viewer would, against a demo service, and checks both
 * what the screen shows and which requests went out. Where timing matters, a test queues an answer
 * before the request that will meet it, holds it with a promise, changes something meanwhile and
 * then releases it inside `act`. Expected ids are either fixed ones of the demo world or looked up
 * there.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { commentsOf } from "../../../demo/world/comments";
import { eventsOf, eventTopic } from "../../../demo/world/events";
import { feedOf } from "../../../demo/world/feed/feed";
import { press, service } from "../../../test/openApp";
import { renderFor } from "../../../test/renderFor";
import { CommentsSheet } from "./CommentsSheet";
import { CommentsThread } from "./CommentsThread";
import { ScoreCommentsSheet } from "./ScoreCommentsSheet";

const sheet = (itemId: number) => (
  <CommentsSheet visible itemType="post" itemId={itemId} onClose={() => {}} />
);
const field = () => screen.getByPlaceholderText("Add a comment…");
/**
 * A negative index counts from the end. If there is no such element nothing is pressed, so the
 * test has to notice by what it expects next.
 */
const pressNth = async (index: number, found: Parameters<typeof userEvent.press>[0][]) => {
  const wanted = found.at(index);
  if (wanted) await userEvent.press(wanted);
};
/**
 * The end of the path keeps other POST requests out, such as those for blocks.
 */
const posted = () =>
  service.requests
    .filter(({ method, path }) => method === "POST" && path.endsWith("/comments"))
    .map(({ path, body }) => [path, JSON.parse(body)]);

// Declining must leave the text as typed, spaces included, and send nothing. After agreeing, two
// presses make one request, with the text trimmed.
test("the first words wait for the guidelines, and go out once", async () => {
  await renderFor("juno", sheet(6911591));
  await userEvent.type(field(), " Hello ");
  await press("Send");
  await press("Send");
  await userEvent.press(await screen.findByText("Not now"));
  expect(field()).toHaveDisplayValue(" Hello ");
  expect(posted()).toEqual([]);

  await press("Send");
  await press("Send");
  await press("I agree to the Community Guidelines");
  expect(await screen.findByText("Hello")).toBeOnTheScreen();
  expect(field()).toHaveDisplayValue("");
  expect(posted()).toEqual([
    ["/api/social/posts/6911591/comments", { content: "Hello", parent_id: null }],
  ]);
});

test("what is typed during a send stays, and a failure is told wherever its writer then is", async () => {
  const { show } = await renderFor("mina", sheet(6911591));
  // Runs `during` while the send is still unanswered. `weather` turns the answer into a failure;
  // without it just the delay is added.
  const answerTo = async (during: () => Promise<unknown>, weather = {}) => {
    const { promise: until, resolve: answer } = Promise.withResolvers<void>();
    service.next("/api/social/posts/6911591", { ...weather, until });
    await press("Send");
    await during();
    await act(async () => answer());
  };

  await userEvent.type(field(), "One");
  await answerTo(() => userEvent.type(field(), "and a half"));
  expect(await screen.findByText("One")).toBeOnTheScreen();
  expect(field()).toHaveDisplayValue("and a half");

  // The failure arrives while another post's sheet is open. That sheet has a draft of its own, so
  // its field is empty and the error comes as a dialog. Back at the first post, both the text and
  // the error are there again.
  await answerTo(() => show(sheet(7211591)), { status: 500, body: { error: "Lost" } });
  expect(field()).toHaveDisplayValue("");
  expect(screen.getByText("Lost")).toBeOnTheScreen();
  await press("OK");
  expect(screen.queryByText("Lost")).toBeNull();
  await show(sheet(6911591));
  expect(field()).toHaveDisplayValue("and a half");
  expect(screen.getByText("Lost")).toBeOnTheScreen();
});

test("a refusal is told until the next press", async () => {
  await renderFor("mina", sheet(6911591));
  await userEvent.type(field(), "Hello");
  service.next("/api/social/posts/6911591", { status: 400, body: { error: "Too long" } });
  await press("Send");
  await screen.findByText("Too long");
  // Typing alone must not clear the error; the next press of Send does.
  await userEvent.type(field(), "!");
  expect(screen.getByText("Too long")).toBeOnTheScreen();
  await press("Send");
  await waitFor(() => expect(screen.queryByText("Too long")).toBeNull());
});

test("a comment that fails after its sheet was closed is told, and stays in the sheet", async () => {
  const scoreSheet = (visible: boolean) => (
    <ScoreCommentsSheet playId={3} visible={visible} onClose={() => {}} />
  );
  const { show } = await renderFor("mina", scoreSheet(true));
  await userEvent.type(field(), "Well played");
  const { promise: until, resolve: respond } = Promise.withResolvers<void>();
  service.next("/api/social/plays/3", { status: 400, body: { error: "Lost" }, until });
  await press("Send");
  // Hiding the sheet unmounts its composer in the middle of the send, so the failure has to be
  // told from outside it. The text returns later because it is kept by the thread's key, not by
  // the component.
  await show(scoreSheet(false));
  await act(async () => respond());
  expect(await screen.findByText("Lost")).toBeOnTheScreen();
  await press("OK");
  await show(scoreSheet(true));
  expect(field()).toHaveDisplayValue("Well played");
});

test("blocking an author from the menu takes their comments away, whatever an older answer says", async () => {
  // This answer with an empty block list is asked for before the block but comes after it. If it
  // overwrote the newer state, the comments would reappear.
  const { promise: until, resolve: answer } = Promise.withResolvers<void>();
  service.next("/api/moderation/blocks", {
    status: 200,
    body: { hidden_user_ids: [], blocked: [] },
    until,
  });
  await renderFor("mina", sheet(7111591));
  const [name] = await screen.findAllByText("lemonade");
  expect(name).toBeOnTheScreen();
  await pressNth(0, screen.getAllByLabelText("More options for this comment"));
  await press("Block @lemonade");
  await press("Block");
  expect(await screen.findByText("@lemonade is now blocked.")).toBeOnTheScreen();
  await act(async () => answer());
  expect(screen.queryByText("lemonade")).toBeNull();
});

test("a pump stays, whatever was being read before it", async () => {
  await renderFor("mina", sheet(7111591));
  const pumps = await screen.findAllByLabelText(/^Zevo this comment/);
  const queryKey = ["comments", "post", "7111591"] as const;
  const { promise: until, resolve: answer } = Promise.withResolvers<void>();
  // The body is the cached list from before the pump, so this read brings back an unpumped
  // comment.
  service.next("/api/social/posts/7111591", {
    status: 200,
    body: queryClient.getQueryData(queryKey),
    until,
  });
  // Not awaited, since the read can't end before `answer` is called.
  void queryClient.invalidateQueries({ queryKey });
  await pressNth(0, pumps);
  await act(async () => answer());
  // Without this wait the last check could pass before the old answer had been dealt with.
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  expect(screen.getByLabelText(/^Remove pump/)).toBeOnTheScreen();
});

test("an answer to a reply hangs under the comment that began it, also after a look at something else", async () => {
  const thread = <CommentsThread itemType="upscore" itemId="415472" />;
  const { show } = await renderFor("mina", thread);
  expect(await screen.findByText("COMMENTS · 3")).toBeOnTheScreen();
  const leaveAndReturn = async () => {
    await show(null);
    await show(thread);
  };
  // Nothing is written yet, so leaving forgets whom to answer, and the plain field is back for the
  // next step. The second time there is text, and the target is kept with it.
  await pressNth(1, screen.getAllByText("Reply"));
  await leaveAndReturn();
  await userEvent.type(field(), "Me too");
  await pressNth(1, screen.getAllByText("Reply"));
  await leaveAndReturn();
  const reply = screen.getByPlaceholderText("Reply to @nine_lives…");
  expect(reply).toHaveDisplayValue("Me too");
  await press("Send");
  expect(await screen.findByText("COMMENTS · 4")).toBeOnTheScreen();
  const item = feedOf(service.world).find("upscore", 415472);
  // The button pressed belongs to a reply, but `parent_id` must be the id of the comment that
  // opened the conversation.
  const [opener] = item ? commentsOf(service.world).on(item) : [];
  expect(posted()).toEqual([
    ["/api/social/upscores/415472/comments", { content: "Me too", parent_id: String(opener?.id) }],
  ]);
});

test("nobody can reply to a comment before the service has told its id", async () => {
  await renderFor("mina", <CommentsThread itemType="upscore" itemId="415472" />);
  expect(await screen.findByText("COMMENTS · 3")).toBeOnTheScreen();
  // An answer without an id leaves the comment its provisional one, for which no Reply button is
  // shown: four comments, three buttons.
  service.next("POST /api/social/upscores/415472", { status: 200, body: { ok: true } });
  // Must be in place before the press, because a successful send refreshes the queries and the
  // refetch would bring the real id.
  const release = service.hold("GET /api/social/upscores/415472");
  await userEvent.type(field(), "First!");
  await press("Send");
  expect(await screen.findByText("COMMENTS · 4")).toBeOnTheScreen();
  expect(screen.getAllByText("Reply")).toHaveLength(3);
  await act(async () => release());
});

/** An event with three comments that nobody has answered. */
async function openEvent() {
  const { world } = service;
  // Without replies each comment is a conversation of its own, and the tests can count on starting
  // from three.
  const event = eventsOf(world).find((each) => {
    const thread = commentsOf(world).on(eventTopic(each));
    return thread.length === 3 && !thread.some(({ parent }) => parent);
  });
  if (!event) throw new Error("No such event");
  await renderFor("admin", <CommentsThread itemType="event" itemId={event.id} />);
  expect(await screen.findByText("COMMENTS · 3")).toBeOnTheScreen();
  return { address: `/api/events/${event.id}/comments`, topic: eventTopic(event) };
}

const reply = () => screen.getByPlaceholderText(/^Reply to/);

// The first "GG!" is stored although its answer is lost. The second must go out as a new comment,
// not pass for a repeat of the first: 3 + 2 = 5.
test.each([
  ["to somebody else", () => pressNth(-1, screen.getAllByText("Reply"))],
  [
    "after the field was emptied",
    async () => {
      await userEvent.clear(reply());
      await userEvent.type(reply(), "GG!");
    },
  ],
])("the same words %s are another comment", async (_, writeAgain) => {
  const { address } = await openEvent();
  await pressNth(0, screen.getAllByText("Reply"));
  await userEvent.type(reply(), "GG!");
  // It arrives, but nobody can tell.
  service.next(`POST ${address}`, { status: 502, afterwards: true });
  // After a lost answer the thread is read again to look for the comment. This makes that read
  // fail too, so the outcome stays unknown.
  service.next(`GET ${address}`, { status: 503 });
  await press("Send");
  expect(await screen.findByText(/^No answer came/)).toBeOnTheScreen();
  await writeAgain();
  await press("Send");
  expect(await screen.findByText("COMMENTS · 5")).toBeOnTheScreen();
  expect(posted()).toHaveLength(2);
});

test("a reply stays one after its comment was deleted", async () => {
  const { address, topic } = await openEvent();
  await pressNth(0, screen.getAllByText("Reply"));
  await userEvent.type(reply(), "Me too");
  // Takes the comment out of the demo world itself, so the app learns of it only by the refetch
  // below.
  const answered = commentsOf(service.world).on(topic).shift();
  void queryClient.invalidateQueries();
  // Waiting for the lower count makes sure that the reply is sent after the app has seen the
  // deletion.
  await screen.findByText("COMMENTS · 2");
  expect(reply()).toHaveDisplayValue("Me too");
  await press("Send");
  expect(posted()).toEqual([[address, { content: "Me too", parent_id: String(answered?.id) }]]);
});

test("two quick presses delete a comment once", async () => {
  await openEvent();
  const [button] = await screen.findAllByRole("button", { name: "Delete comment" });
  // Both clicks happen within one `act`, before a new render could change the button. `userEvent`
  // would let the first press take effect in between.
  await act(async () => {
    for (const _ of [1, 2]) button?.props.onClick({ stopPropagation: () => {} });
  });
  expect(await screen.findByText("COMMENTS · 2")).toBeOnTheScreen();
  expect(service.requests.filter(({ method }) => method === "DELETE")).toHaveLength(1);
});
