/*
 * Plays through the conversation page as the member mina, against a demo service whose world the
 * tests can reach directly. Some helpers put messages straight into that world, others open the
 * page and press or type as a user would. A hold keeps the answer to a route back until the
 * function it returned is called, so that a test can fit other events between a request and its
 * answer. What is put into the world behind an open page shows only after another read. Checks
 * look at the screen, at the requests that were sent and at the world itself.
 */
import { onlineManager } from "@tanstack/react-query";
import { act, cleanup, screen, userEvent, waitFor } from "@testing-library/react-native";
import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from "expo-image-picker";
import { router } from "expo-router";
import { AccessibilityInfo } from "react-native";
import { getConversationQueryKey } from "@/api/messageKeys";
import { queryClient } from "@/api/queryClient";
import { forgetDrafts } from "@/shell/keptDrafts";
import { createAsk } from "../../../../demo/ask";
import {
  type StoredMessage,
  startTyping,
  unsend,
} from "../../../../demo/world/messages/conversations";
import { asMember } from "../../../../demo/world/messages/members";
import { conversationsOf } from "../../../../demo/world/messages/messages";
import { openApp, press, sent, service } from "../../../../test/openApp";

// Jest lifts this above the imports, so the app's own code gets the mocked picker as well.
// choosePhoto sets what it answers.
jest.mock("expo-image-picker");

// Drafts live outside the page and the query cache, so words left by one test would otherwise
// stand in the next one's field.
beforeEach(forgetDrafts);

/**
 * A mistyped name ends the test here, instead of passing undefined on as an account.
 */
const someone = (name: string) => {
  const account = service.world.byName(name);
  if (!account) throw new Error(`Nobody is called ${name}`);
  return account;
};
/**
 * Looked up anew on each call. Tests rely on getting the same conversation back, as they set its
 * pins or messages through one call and read them through another.
 */
const talkWith = (name: string) =>
  conversationsOf(service.world).direct(someone("mina"), someone(name));
/**
 * Goes past the app, so no request is recorded for it. `facts` is spread last and can add a type,
 * a card or the message that is answered.
 */
const say = (name: string, content: string, facts: Partial<StoredMessage> = {}) =>
  conversationsOf(service.world).send(talkWith(name), someone(name), { content, ...facts });
/**
 * The author is the viewer here, which is what makes the message one that can be edited or unsent
 * on the page.
 */
const answerTo = (name: string, content: string) =>
  conversationsOf(service.world).send(talkWith(name), someone("mina"), { content });

const open = async (name: string) => {
  await openApp(`/conversation/${talkWith(name).id}`, "mina");
  await screen.findByRole("button", { name: "Conversation options" });
};
const field = () => screen.getByPlaceholderText("Message…");
/**
 * With `exact`, queries whose longer keys merely begin with this one are left alone.
 */
const refresh = (name: string) =>
  act(() =>
    queryClient.refetchQueries({
      queryKey: getConversationQueryKey(talkWith(name).id),
      exact: true,
    }),
  );
/**
 * Without an answer of its own, the hold only delays what the service would have said. messagesOf
 * is declared below, which works because this body runs only when a test calls it.
 */
const holdSend = (answer = {}) => service.hold(`POST ${messagesOf("newcomer")}`, answer);
const messagesOf = (name: string) => `/api/messages/conversations/${talkWith(name).id}/messages`;
const hold = async (text: string) => userEvent.longPress(await screen.findByText(text));

test("a message shows at once and once, whatever the service answers meanwhile", async () => {
  say("newcomer", "Hi!");
  await open("newcomer");
  await hold("Hi!");
  await press("Reply");
  expect(screen.getByText("Replying to newcomer")).toBeOnTheScreen();
  const release = holdSend();
  await userEvent.type(field(), " Hello ", { submitEditing: true });
  expect(screen.getByText("Hello")).toBeOnTheScreen();
  expect(field()).toHaveDisplayValue("");
  // The first send is still held, and send() returns early while one is pending. The words
  // therefore stay in the field.
  await userEvent.type(field(), "Next", { submitEditing: true });
  say("newcomer", "Are you there?");
  // This read lands while the post is unanswered, and must not wipe out the line that is shown for
  // it.
  await refresh("newcomer");
  expect(await screen.findByText("Are you there?")).toBeOnTheScreen();
  expect(screen.getByText("Hello")).toBeOnTheScreen();
  await act(async () => release());
  await refresh("newcomer");
  expect(screen.getAllByText("Hello")).toHaveLength(1);
  expect(field()).toHaveDisplayValue("Next");
  // One post in all: "Next" never left, " Hello " was trimmed, and the reply points at "Hi!", the
  // first message.
  expect(sent(/messages$/).map(([, body]) => body)).toEqual([
    { content: "Hello", reply_to_message_id: talkWith("newcomer").messages[0]?.id },
  ]);
});

test("a screen reader gets the lines in their order", async () => {
  jest.mocked(AccessibilityInfo.isScreenReaderEnabled).mockResolvedValueOnce(true);
  say("newcomer", "Line 1");
  say("newcomer", "Line 2");
  await open("newcomer");
  await screen.findByText("Line 1");
  expect(screen.getAllByText(/^Line/).map(({ children }) => children[0])).toEqual([
    "Line 1",
    "Line 2",
  ]);
});

test("words that could not be sent wait in their own conversation", async () => {
  await open("newcomer");
  const release = holdSend({ status: 500, body: { error: "Full" } });
  await userEvent.type(await screen.findByPlaceholderText("Message…"), "Hello", {
    submitEditing: true,
  });
  // Leaves while the post is still held, so the failure arrives when another conversation is in
  // front. It is told in a dialog there, and must not put "Hello" into that conversation's field.
  await act(async () => router.replace(`/conversation/${talkWith("mossy").id}`));
  await screen.findByText("Look who is up early");
  expect(field()).toHaveDisplayValue("");
  await act(async () => release());
  await press("OK");
  expect(field()).toHaveDisplayValue("");
  await act(async () => router.replace(`/conversation/${talkWith("newcomer").id}`));
  expect(await screen.findByDisplayValue("Hello")).toBeOnTheScreen();
  expect(screen.getByText("Full")).toBeOnTheScreen();
  expect(screen.getByText("No messages yet")).toBeOnTheScreen();
});

test("a text that was on its way when the app ended is told once, and comes back", async () => {
  // Ends the page and empties the query cache, but doesn't forget the drafts. They are all that
  // can carry the text over to the next start.
  const restart = async () => {
    await cleanup();
    queryClient.clear();
    await openApp("/blocked-users", "mina");
  };
  await open("newcomer");
  // Never released, so the app ends without learning what became of the post.
  holdSend();
  await userEvent.type(field(), "Hello", { submitEditing: true });
  await restart();
  await press("Open conversation");
  expect(await screen.findByPlaceholderText("Message…")).toHaveDisplayValue("Hello");
  // Still the one post from before: bringing the words back doesn't send them again.
  expect(sent(/messages$/)).toHaveLength(1);

  holdSend();
  await press("Send");
  await restart();
  await press("Not now");
  await restart();
  expect(screen.queryByText("Was this sent?")).toBeNull();
});

test("a failed change takes back nothing but itself", async () => {
  answerTo("newcomer", "Frist");
  say("newcomer", "Congratulations");
  await open("newcomer");
  const failEdit = service.hold("PUT /api/messages/conversations", { status: 500 });
  // This half-typed text steps aside when the edit begins, and has to survive both the edit and
  // its failure.
  await userEvent.type(await screen.findByPlaceholderText("Message…"), "Half");
  await hold("Frist");
  await press("Edit message");
  const edited = screen.getByPlaceholderText("Edit message…");
  await userEvent.clear(edited);
  await userEvent.type(edited, "First", { submitEditing: true });
  expect(screen.getByText(/^First/)).toBeOnTheScreen();
  expect(field()).toHaveDisplayValue("Half");
  await hold("Congratulations");
  await press("Fire");
  // The edit fails only after the reaction was pressed. Undoing it by restoring an older thread
  // would lose the 🔥 too.
  await act(async () => failEdit());
  // In the thread and above the composer.
  expect(screen.getAllByText("Frist")).toHaveLength(2);
  expect(screen.getByPlaceholderText("Edit message…")).toHaveDisplayValue("First");
  expect(screen.getByText("🔥")).toBeOnTheScreen();
  await press("Stop editing");
  expect(field()).toHaveDisplayValue("Half");
});

test("a reaction that could not be given isn't given by taking it back", async () => {
  const message = say("newcomer", "Hi!");
  await open("newcomer");
  // No method is named, so the hold is for whichever request goes to this message.
  const fail = service.hold(`${messagesOf("newcomer")}/${message.id}`, { status: 500 });
  await hold("Hi!");
  await press("Fire");
  await hold("Hi!");
  // The second press wants no reaction. Its request looks at what the thread holds once the first
  // has failed, finds none, and sends nothing. Sending "Fire" again would give the reaction, as
  // the service toggles it.
  await press("Fire");
  await act(async () => fail());
  // Without waiting for reads and writes to settle, the missing 🔥 could be seen too early to prove
  // anything.
  await waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0));
  expect(screen.queryByText("🔥")).toBeNull();
  expect(message.reactions).toEqual(new Map());
});

test("an edit ends once its message has been unsent, and its words can be sent anew", async () => {
  const message = answerTo("newcomer", "Frist");
  await open("newcomer");
  await hold("Frist");
  await press("Edit message");
  await userEvent.type(screen.getByPlaceholderText("Edit message…"), "!");
  unsend(talkWith("newcomer"), message);
  await refresh("newcomer");
  // The fresh read shows the message as unsent, which ends the edit. "Frist!" differs from the old
  // "Frist", so the words stay as a plain message.
  expect(await screen.findByPlaceholderText("Message…")).toHaveDisplayValue("Frist!");
  await press("Send");
  // The unsent message keeps its place in the list, so the new one makes two.
  await waitFor(() => expect(talkWith("newcomer").messages).toHaveLength(2));
});

test("an answer from before takes back nothing that was done since", async () => {
  say("newcomer", "Hi!");
  answerTo("newcomer", "Oops");
  await open("newcomer");
  const address = `/api/messages/conversations/${talkWith("newcomer").id}`;
  // Taken before anything is changed, this is the thread as it stood. The held read will answer
  // with it later.
  const { answer: body } = await createAsk(service)<object>(address, "mina");
  const release = service.hold(`GET ${address}`, { status: 200, body });
  void queryClient.refetchQueries({ queryKey: getConversationQueryKey(talkWith("newcomer").id) });
  // The read has to be under way before the changes below, or its answer wouldn't be older than
  // they are.
  await waitFor(() => expect(queryClient.isFetching()).toBeGreaterThan(0));

  await userEvent.type(field(), "Hello", { submitEditing: true });
  await hold("Hi!");
  await press("Fire");
  await hold("Oops");
  await press("Unsend message");
  // Checked three times: before the old answer, right after it, and once all reads and writes have
  // settled.
  const isDone = () => {
    expect(screen.getByText("Hello")).toBeOnTheScreen();
    expect(screen.getByText("🔥")).toBeOnTheScreen();
    expect(screen.queryByText("Oops")).toBeNull();
  };
  await waitFor(isDone);
  await act(async () => release());
  isDone();
  await waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0));
  isDone();
});

test("a new message during the first load reaches the service and then the screen", async () => {
  const address = `/api/messages/conversations/${talkWith("newcomer").id}`;
  // The typing address begins with the thread's own, so it is given a separate answer ahead of the
  // hold.
  service.next(`GET ${address}/typing`, {});
  const body = { conversation: {}, messages: [] };
  const release = service.hold(`GET ${address}`, { status: 200, body });
  await openApp(`/conversation/${talkWith("newcomer").id}`, "mina");
  // There is no thread yet, so the press goes through the read that useSending does before it
  // sends.
  await userEvent.type(field(), "Early", { submitEditing: true });
  expect(await screen.findByText("Early")).toBeOnTheScreen();
  // The late answer has no messages at all, and still must not remove "Early".
  await act(async () => release());
  expect(screen.getByText("Early")).toBeOnTheScreen();
});

test("words for a squad that the writer isn't in come back, until somebody lets them in", async () => {
  const conversations = conversationsOf(service.world);
  const squad = conversations.start([someone("theo.pads")], { title: "Pads" });
  const comesBack = async () => {
    await waitFor(() => expect(queryClient.isMutating()).toBe(0));
    expect(field()).toHaveDisplayValue("Hi all");
    // In place of the messages or above them, and above the words.
    expect(await screen.findAllByText("You aren't in this conversation")).toHaveLength(2);
  };
  await openApp(`/conversation/${squad.id}`, "mina");
  await userEvent.type(await screen.findByPlaceholderText("Message…"), "Hi all");
  await press("Send");
  // Moves Jest's fake clock, so that timers due within five seconds run before the outcome is
  // checked.
  await act(async () => jest.advanceTimersByTimeAsync(5_000));
  await comesBack();

  // Nothing tells the page that the viewer was let in. One of its repeated reads has to find out.
  squad.members.set(someone("mina"), asMember());
  await act(async () => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.getByText("No messages yet")).toBeOnTheScreen();
  conversations.leave(squad, someone("mina"));
  // This time the page has a thread, so the text is sent directly, without the read that came
  // before the first attempt.
  await press("Send");
  await act(async () => jest.advanceTimersByTimeAsync(5_000));
  await comesBack();
  expect(squad.messages).toHaveLength(0);
});

/** What the phone's picker answers, and what happens behind it. */
function choosePhoto(meanwhile = () => {}) {
  const file = new File(["pixels"], "steps.png", { type: "image/png" });
  jest.mocked(requestMediaLibraryPermissionsAsync).mockResolvedValue({ granted: true } as never);
  // `meanwhile` runs while the picker is open, before it answers, which is when the connection is
  // lost in the tests.
  jest.mocked(launchImageLibraryAsync).mockImplementation(async () => {
    meanwhile();
    return { canceled: false, assets: [{ uri: "blob:steps", file }] } as never;
  });
}

test("a photo is sent now or never, also if Android has cut the app off behind the picker", async () => {
  const turn = (isOnline: boolean) => onlineManager.setOnline(isOnline);
  choosePhoto(() => turn(false));
  await open("newcomer");
  await press("Send a photo");
  await screen.findByText("You’re offline, so nothing was sent.");
  await press("OK");
  await act(async () => turn(true));
  await refresh("newcomer");
  // A write that merely waited for the connection would have left by now.
  expect(talkWith("newcomer").messages).toHaveLength(0);

  // Offline for one second only: the photo must get through such a short gap, unlike the lasting
  // one above.
  choosePhoto(() => {
    turn(false);
    setTimeout(() => turn(true), 1_000);
  });
  await press("Send a photo");
  await waitFor(() => expect(talkWith("newcomer").messages).toHaveLength(1));
});

test("a photo answers what was chosen for it, and leaves a later choice alone", async () => {
  choosePhoto();
  const question = say("newcomer", "Show me!");
  say("newcomer", "And the song?");
  await open("newcomer");
  await hold("Show me!");
  await press("Reply");
  const release = service.hold(`POST ${messagesOf("newcomer")}/image`);
  await press("Send a photo");
  // Chosen while the upload is held, so it must neither change what the photo answers nor be
  // cleared when the photo arrives.
  await hold("And the song?");
  await press("Reply");
  await act(async () => release());
  await waitFor(() => expect(talkWith("newcomer").messages).toHaveLength(3));
  expect(talkWith("newcomer").messages[2]).toMatchObject({ type: "image", answered: question });
  await waitFor(() => expect(screen.getByLabelText("Send a photo")).toBeEnabled());
  // Once in the thread and once above the composer, where the later choice still stands.
  expect(screen.getAllByText("And the song?")).toHaveLength(2);
});

test("the first pin can be taken off, and the next one follows", async () => {
  await open("theo.pads");
  await screen.findByText(/3 pinned$/);
  await press("Unpin");
  await screen.findByText(/2 pinned$/);
});

test("the words of a pinned message go with it when it is unsent, not only with the next read", async () => {
  const message = answerTo("newcomer", "Oops");
  talkWith("newcomer").pins = [message];
  await open("newcomer");
  expect(await screen.findAllByText("Oops")).toHaveLength(2);
  // The pin comes first in the tree, so the second match is the message itself.
  const [, bubble] = screen.getAllByText("Oops");
  // With the deletion unanswered, only the change shown at the press can have removed the words
  // from both places.
  const release = service.hold(`DELETE ${messagesOf("newcomer")}`);
  await userEvent.longPress(bubble as NonNullable<typeof bubble>);
  await press("Unsend message");
  expect(screen.queryByText("Oops")).toBeNull();
  await act(async () => release());
});

test("nothing shows of what somebody says who was blocked: neither their pin nor a quote", async () => {
  // The test blocks nobody itself: it counts on grumble being blocked by mina in the demo world.
  const spam = conversationsOf(service.world).send(talkWith("newcomer"), someone("grumble"), {
    content: "Buy now",
  });
  talkWith("newcomer").pins = [spam];
  say("newcomer", "Stop that", { answered: spam });
  await open("newcomer");
  expect(await screen.findByText("Hidden message")).toBeOnTheScreen();
  expect(screen.queryByText(/Buy now|grumble/)).toBeNull();
});

test("who else is typing is shown, and the others are told that the viewer is", async () => {
  startTyping(talkWith("newcomer"), someone("mina"));
  startTyping(talkWith("newcomer"), someone("newcomer"));
  await open("newcomer");
  expect(await screen.findByText(/newcomer is typing…/)).toBeOnTheScreen();
  await userEvent.type(field(), "Hey");
  // Three letters make one signal, since the later ones fall within the throttle.
  await waitFor(() => expect(sent(/^POST .*typing$/)).toHaveLength(1));
});

test("a story that was sent opens above the conversation, and ends there", async () => {
  const storyOwnerId = someone("theo.pads").id;
  const card = () => ({ link_share: { kind: "story", path: "/messages", storyOwnerId } });
  say("newcomer", "", { type: "link_share", card });
  await open("newcomer");
  await press(/Story/);
  await press("Next story");
  // One press on "Next story" ends the viewer, and the conversation is still there beneath it.
  await waitFor(() => expect(screen.queryByRole("button", { name: "Next story" })).toBeNull());
  expect(field()).toBeOnTheScreen();
});
