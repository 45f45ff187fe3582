/*
 * Checks that chat messages, edits and photos are neither lost nor sent twice when an answer fails
 * to arrive or the thread hasn't loaded yet. Tests either replace `fetch`, so that the service
 * acts but the app hears nothing, or plan and hold single answers at the service. Then they
 * compare the field, the thread on the screen, the requests sent and the messages stored. Pages
 * are opened and loaded before answers get lost, because reads are lost along with writes.
 */
import { act, cleanup, screen, userEvent, waitFor } from "@testing-library/react-native";
import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from "expo-image-picker";
import { type Href, router } from "expo-router";
import { queryClient } from "@/api/queryClient";
import { allDrafts } from "@/lib/drafts";
import { forgetDrafts } from "@/shell/keptDrafts";
import { instagramOf } from "../../demo/world/instagram";
import type { StoredMessage } from "../../demo/world/messages/conversations";
import { conversationsOf } from "../../demo/world/messages/messages";
import { pace } from "../../demo/world/pace";
import { account, openApp, press, sent, service } from "../openApp";

jest.mock("expo-image-picker");

beforeEach(() => {
  pace.factor = 0;
  // Drafts are kept outside the pages, so text left over from one test would turn up in the field
  // of the next.
  forgetDrafts();
});

/**
 * Waits until no read or write is under way. A request that is held back would keep this from
 * ending.
 */
const settle = () =>
  waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0));
/**
 * Gives an open thread the time to be read again by itself, then waits for what that set off.
 */
const poll = async () => {
  await act(() => jest.advanceTimersByTimeAsync(8_000));
  await settle();
};

/** Until the returned function is called, the service does what it is asked, but nothing that it says arrives. */
function loseAnswers() {
  const ask = globalThis.fetch;
  globalThis.fetch = async (...request) => {
    // Waiting for the service first means that the message is already stored when the error is
    // thrown.
    await ask(...request);
    throw new TypeError("Network request failed");
  };
  return () => {
    globalThis.fetch = ask;
  };
}

const hold = async (text: string, action: string) => {
  await userEvent.longPress(await screen.findByText(text));
  await press(action);
};

type Chat = {
  as: string;
  at: () => string;
  /** What stands there. */
  last: string;
  field: string;
  send: string;
  begin?: () => unknown;
};

/**
 * Asked anew at each use. The same two people lead to the same thread, so its messages can be
 * counted after the app has sent some.
 */
const withNewcomer = () =>
  conversationsOf(service.world).direct(account("mina"), account("newcomer"));

const talk: Chat = {
  as: "mina",
  at: () => `/conversation/${withNewcomer().id}`,
  last: "Where?",
  field: "Message…",
  send: "Send",
};
const chats: [string, Chat][] = [
  ["a message", talk],
  ["a reply", { ...talk, begin: () => hold("Where?", "Reply") }],
  [
    "an answer to a customer",
    {
      as: "admin",
      at: () => `/instagram/${instagramOf(service.world).connection?.threads[0]?.id}`,
      last: "And until when?",
      field: "Instagram reply",
      send: "Send Instagram message",
    },
  ],
];

describe.each(chats)("%s of which nobody knows whether it has arrived", (_, chat) => {
  const field = () => screen.getByLabelText(chat.field);
  // Only the end of the address counts, which fits both kinds of thread.
  const posts = () => sent(/^POST .*messages$/);
  const say = async (text: string) => {
    await userEvent.type(field(), text);
    await press(chat.send);
  };
  // Leaves a test with "OK" stored by the service, a note that no answer came, and the text back
  // in the field. The connection stays cut until the returned function is called.
  const lose = async () => {
    conversationsOf(service.world).send(withNewcomer(), account("newcomer"), { content: "Where?" });
    await openApp(chat.at(), chat.as);
    await screen.findByText(chat.last);
    await chat.begin?.();
    const find = loseAnswers();
    await say("OK");
    expect(await screen.findByText(/^No answer came/)).toBeOnTheScreen();
    expect(field()).toHaveDisplayValue("OK");
    return find;
  };
  // The screen and the requests must agree: a second request would show a message sent twice, a
  // second "OK" one drawn twice.
  const expectSent = (times: number) => {
    expect(screen.queryByText(/^No answer came/)).toBeNull();
    expect(screen.getAllByText("OK")).toHaveLength(times);
    expect(posts()).toHaveLength(times);
  };

  test("is looked for when it is sent again", async () => {
    const find = await lose();
    find();
    // This press has to find the first message in the thread, so the number of requests stays at
    // one.
    await press(chat.send);
    await settle();
    expectSent(1);
    expect(field()).toHaveDisplayValue("");
  });

  test("has been sent once the thread shows it, and then the same can be said again", async () => {
    const find = await lose();
    // The field now holds "OK then". Once the thread shows "OK", that part is taken away and
    // "then" stays.
    await userEvent.type(field(), " then");
    find();
    await poll();
    expectSent(1);
    expect(field()).toHaveDisplayValue("then");
    await userEvent.clear(field());
    // The first "OK" is settled by now, so this one is new and must go out, although it says the
    // same.
    await say("OK");
    await settle();
    expectSent(2);
  });

  test("doesn't wait for somebody who comes back", async () => {
    const find = await lose();
    // Leaving takes the page down while the message is still in doubt. The page opened afterwards
    // has to settle it from the draft.
    await act(async () => router.replace("/songs"));
    find();
    await act(async () => router.replace(chat.at() as Href));
    await poll();
    expectSent(1);
    expect(field()).toHaveDisplayValue("");
  });
});

const address = () => `/api/messages/conversations/${withNewcomer().id}`;
const field = () => screen.getByLabelText("Message…");
const say = (text: string) => userEvent.type(field(), text, { submitEditing: true });

/** By the clock of the service, which may be ahead of the phone's. */
const sayEarlier = (facts: Partial<StoredMessage>) =>
  conversationsOf(service.world).send(withNewcomer(), account("mina"), {
    at: Date.now() + 120_000,
    ...facts,
  });

/**
 * Holds back a read of the thread until the returned function is called.
 */
function holdThread() {
  // Who is typing is asked for below its address.
  service.next(`GET ${address()}/typing`, {});
  return service.hold(`GET ${address()}`);
}

test("a message is found among as many that say the same as the thread holds", async () => {
  const talks = conversationsOf(service.world);
  for (let count = 0; count < 40; count++) {
    talks.send(withNewcomer(), account("mina"), { content: "OK" });
  }
  await openApp(talk.at(), talk.as);
  await screen.findAllByText("OK");
  const find = loseAnswers();
  await say("OK");
  expect(await screen.findByText(/^No answer came/)).toBeOnTheScreen();
  find();
  // It stays lost, whatever becomes of another press.
  service.next(`GET ${address()}`, { status: 429 });
  // The thread can't be read for this press, so it settles nothing. The message has to be found by
  // the later poll.
  await press("Send");
  await poll();
  expect(field()).toHaveDisplayValue("");
  // The 40 from before and the lost one, which was found and not sent again. The next "OK" makes
  // 42.
  expect(withNewcomer().messages).toHaveLength(41);
  await say("OK");
  await settle();
  expect(withNewcomer().messages).toHaveLength(42);
});

test("a message on its way outlives the app, and is looked for before it goes out again", async () => {
  const ask = globalThis.fetch;
  await openApp(talk.at(), talk.as);
  await screen.findByText("No messages yet");
  // The service gets the message, but the app hears neither an answer nor an error, as if it were
  // closed in between.
  globalThis.fetch = async (...request) => {
    await ask(...request);
    return new Promise(() => {});
  };
  await say("OK");
  expect(field()).toHaveDisplayValue("");
  // Taken while the field is empty, so the draft has to contain the message that is on its way.
  const written = allDrafts.get();
  await cleanup();
  globalThis.fetch = ask;
  const load = holdThread();
  await openApp(talk.at(), talk.as);
  // Puts back what was kept, as the app would find it after a new start.
  await act(async () => allDrafts.set(() => written));
  expect(field()).toHaveDisplayValue("OK");
  await press("Send");
  await act(async () => load());
  await settle();
  expect(field()).toHaveDisplayValue("");
  // Sending again found the stored message, so there is still just one.
  expect(withNewcomer().messages).toHaveLength(1);
});

test("an edit ends once the thread shows it", async () => {
  const talks = conversationsOf(service.world);
  talks.send(withNewcomer(), account("mina"), { content: "Yse" });
  await openApp(talk.at(), talk.as);
  await hold("Yse", "Edit message");
  const find = loseAnswers();
  await userEvent.clear(screen.getByLabelText("Edit message…"));
  await userEvent.type(screen.getByLabelText("Edit message…"), "Yes", { submitEditing: true });
  expect(await screen.findByText(/^No answer came/)).toBeOnTheScreen();
  expect(screen.getByLabelText("Edit message…")).toHaveDisplayValue("Yes");
  find();
  await poll();
  // With the edit over, the field for new messages is back, and the edited text must not be left
  // in it.
  expect(screen.getByLabelText("Message…")).toHaveDisplayValue("");
  expect(screen.queryByText(/^No answer came/)).toBeNull();
});

// `left` is what stays in the field. With `afterwards` the message is stored before the 502, so
// "OK" goes and "then" stays. With the 503 nothing is stored, and "OK then" remains whole.
test.each([
  ["arrives", "then", { status: 502, afterwards: true }],
  ["doesn't arrive", "OK then", { status: 503 }],
])(
  "a message that is pressed before its thread has come leaves with it, and %s",
  async (_, left, answer) => {
    // The same text with a time two minutes ahead, so neither tells this message from the one
    // about to be sent.
    sayEarlier({ content: "OK" });
    const load = holdThread();
    await openApp(talk.at(), talk.as);
    // A further read is held, too, so that the thread comes through `load`.
    holdThread();
    service.next(`POST ${address()}/messages`, answer);
    await say("OK");
    await userEvent.type(field(), " then");
    expect(field()).toHaveDisplayValue("OK then");
    // Until the thread has been read, nobody knows which "OK" was there before, so nothing may go
    // out.
    expect(sent(/^POST .*messages$/)).toEqual([]);
    await act(async () => load());
    await waitFor(() => expect(sent(/^POST .*messages$/)).toHaveLength(1));
    await waitFor(() => expect(screen.getByLabelText("Send")).toBeEnabled());
    expect(field()).toHaveDisplayValue(left);
    // If the new one arrived, it stands beside the earlier "OK"; otherwise only the earlier one is
    // there.
    expect(withNewcomer().messages.map(({ content }) => content)).toEqual(
      left === "then" ? ["OK", "OK"] : ["OK"],
    );
  },
);

test("a message stays where it is if its thread can't be read", async () => {
  const load = holdThread();
  await openApp(talk.at(), talk.as);
  // The first read is still held, so this failure meets the one that the press causes.
  service.next(`GET ${address()}`, { status: 503 });
  await say("OK");
  expect(await screen.findByText(/^Nothing was done/)).toBeOnTheScreen();
  expect(field()).toHaveDisplayValue("OK");
  await act(async () => load());
  // The thread arriving late mustn't send a message whose failure has been reported. That takes
  // another press.
  expect(sent(/^POST .*messages$/)).toEqual([]);
  await press("Send");
  await settle();
  expect(screen.queryByText(/^Nothing was done/)).toBeNull();
  expect(withNewcomer().messages).toHaveLength(1);
});

test("a photo that didn't arrive isn't taken for one from before its thread had come", async () => {
  const assets = [{ uri: "blob:steps", file: new File(["pixels"], "steps.png") }];
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never);
  jest.mocked(requestMediaLibraryPermissionsAsync).mockResolvedValue({ granted: true } as never);
  // An image from the same sender, timed later than the one about to be sent, which could pass for
  // its arrival.
  sayEarlier({ type: "image", image: { url: "/steps.png" } });
  holdThread();
  await openApp(talk.at(), talk.as);
  // The photo is refused and not stored, so the app has to say so in spite of the image already
  // there.
  service.next(`POST ${address()}/messages`, { status: 503 });
  await press("Send a photo");
  expect(await screen.findByText("Could not send photo")).toBeOnTheScreen();
});

test("a photo of which nobody knows whether it has arrived is looked for when it is chosen again", async () => {
  const choose = () => {
    const file = new File(["pixels"], "steps.png", { type: "image/png" });
    // The same picture gets a new address each time, so the app can't recognise it by that.
    const assets = [{ uri: `blob:${Math.random()}`, file }];
    jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never);
    return press("Send a photo");
  };
  jest.mocked(requestMediaLibraryPermissionsAsync).mockResolvedValue({ granted: true } as never);
  await openApp(talk.at(), talk.as);
  await screen.findByText("No messages yet");
  const find = loseAnswers();
  await choose();
  await press("OK");
  find();
  await choose();
  await settle();
  // The second choice found the photo that had arrived, instead of adding another.
  expect(screen.getAllByLabelText("Open photo")).toHaveLength(1);
  // With the first photo settled, choosing the same picture again means a new message.
  await choose();
  await waitFor(() => expect(screen.getAllByLabelText("Open photo")).toHaveLength(2));
});
