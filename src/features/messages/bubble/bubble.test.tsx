/*
 * Renders message bubbles and their action sheet as the user "mina" and checks what can be seen,
 * pressed and heard. The bubble tests go through `show`, which completes partial messages and
 * groups them with `groupMessages` before drawing. The sheet's test records every callback in one
 * list, so that the order between different callbacks counts too.
 */
import { screen, userEvent } from "@testing-library/react-native";
import type { Message } from "@/api/records/messages";
import { themes } from "@/ui/themes";
import { planError } from "../../../../test/planned";
import { renderFor } from "../../../../test/renderFor";
import { getChatThemePalette } from "../themes";
import { groupMessages } from "./layout";
import { MessageActionSheet, type MessageActionTarget } from "./MessageActionSheet";
import { MessageBubble } from "./MessageBubble";

/**
 * Receives the id of each message whose long press gets through to `onLongPress`.
 */
const hold = jest.fn();

async function show(...messages: Partial<Message>[]) {
  // The given fields are spread last and win over the defaults. The index serves as id, so
  // messages without one still get distinct keys.
  const thread = messages.map((message, index) => ({
    id: String(index),
    message_type: "text",
    sender: { id: "2", username: "theo" },
    reactions: [],
    viewer_reaction: "",
    ...message,
  }));
  const rows = groupMessages(thread).map((message) => (
    <MessageBubble
      key={message.id}
      message={message}
      isSquad
      chatTheme={getChatThemePalette("", themes.dark)}
      onLongPress={() => hold(message.id)}
      onReactionToggle={() => {}}
      onImagePress={() => {}}
    />
  ));
  await renderFor("mina", rows);
}

test("only what the service holds can be pressed for its actions", async () => {
  await show(
    { id: "5", content: "Stored" },
    { id: "optimistic-1", content: "On its way" },
    {
      id: "6",
      is_unsent: true,
      content: "Secret",
      reply_to: { previewText: "Question" },
      reactions: [{ key: "fire", count: 1 }],
    },
  );
  // All three rows are held, but only "5" may arrive: an optimistic id and an unsent message must
  // both ignore the press.
  for (const text of ["Stored", "On its way", "Message unsent"]) {
    await userEvent.longPress(screen.getByText(text));
  }
  expect(hold.mock.calls).toEqual([["5"]]);
  // An unsent message must show neither its content, nor its quote, nor its reactions. The flame
  // is the emoji for the key "fire".
  expect(screen.queryByText(/Secret|Question|🔥/)).toBeNull();
});

test("odd messages take at most their own row", async () => {
  // Part of React's error for an object used as a child, which the content { text: "x" } below
  // brings about.
  planError("object with keys {text}");
  await show(
    { content: "Plain", link_share: { title: "Hidden" } },
    { message_type: "hologram" },
    { message_type: "link_share", link_share: { title: { en: "x" }, path: 5 } as never },
    { content: { text: "x" } as never },
    { message_type: "stomp", content: "theo stomped you" },
  );
  // The message with the object as content has no text here, while the one after it must still
  // appear. "🔗 Link" is the label of a link share without a known kind, and a plain text message
  // ignores its `link_share`.
  const shown = ["Plain", "Shared content", "🔗 Link", "theo stomped you"];
  for (const text of shown) expect(screen.getByText(text)).toBeVisible();
  expect(screen.queryByText("Hidden")).toBeNull();
});

test("a screen reader hears who writes before who is quoted", async () => {
  const reply_to = { senderUsername: "theo", previewText: "Sunday?" };
  // `quotedWords` looks at the type "unsent" first, so the empty preview doesn't turn into "Shared
  // content".
  const withdrawn = { senderUsername: "theo", previewText: "", messageType: "unsent" };
  await show(
    { is_own: true, content: "Gladly", reply_to, updated_at: "2024-05-01 10:00:00" },
    { is_own: true, content: "Why not?", reply_to: withdrawn },
    { is_unsent: true },
  );
  // The viewer is "You", anybody else goes by username. Only the first message has an
  // `updated_at`, and only its sentence ends in "(edited)".
  for (const sentence of [
    "You in reply to “Sunday?”: Gladly (edited)",
    "You in reply to “Message unsent”: Why not?",
    "theo: Message unsent",
  ]) {
    expect(screen.getByLabelText(sentence)).toBeVisible();
  }
});

const own = { messageId: "5", pinned: false, own: true, body: "Hi", messageType: "text" };
/**
 * Differs from `own` in two fields, so one case covers both "Unpin" and "Report".
 */
const theirs = { ...own, own: false, pinned: true };

test.each<[string, MessageActionTarget, string[]]>([
  ["own text", own, ["Reply", "Pin message", "Edit message", "Unsend message"]],
  ["own photo", { ...own, messageType: "image" }, ["Reply", "Pin message", "Unsend message"]],
  ["somebody's pinned text", theirs, ["Reply", "Unpin message", "Report message"]],
])("the actions for %s", async (_, target, actions) => {
  const calls: unknown[][] = [];
  // Makes a callback that logs its name and arguments. Logging "close" doesn't remove the sheet,
  // which is why three buttons can be pressed in a row.
  const note =
    (name: string) =>
    (...given: unknown[]) =>
      calls.push([name, ...given]);
  await renderFor(
    "mina",
    <MessageActionSheet
      target={target}
      onClose={note("close")}
      onReact={note("react")}
      onReply={note("reply")}
      onEdit={note("edit")}
      onPin={note("pin")}
      onReport={note("report")}
      onUnsend={note("unsend")}
    />,
  );
  const buttons = screen.getAllByRole("button").map((button) => button.props.accessibilityLabel);
  // Other buttons, such as the reactions, come first, so only the end of the list is compared: for
  // four actions, the last five labels including "Cancel".
  expect(buttons.slice(-actions.length - 1)).toEqual([...actions, "Cancel"]);
  // Ignoring case lets the pattern match "Unpin message" as well as "Pin message".
  await userEvent.press(screen.getByRole("button", { name: /pin message/i }));
  await userEvent.press(screen.getByRole("button", { name: "Fire" }));
  // Each target offers just one of the two, so the pattern finds a single button.
  await userEvent.press(screen.getByRole("button", { name: /Report|Unsend/ }));
  // Pinning passes the state to change to: false for a pinned message. Unsending needs only the
  // id, a report the whole target.
  expect(calls).toEqual([
    ["pin", "5", !target.pinned],
    ["close"],
    ["react", "5", "fire"],
    ["close"],
    // The report must not open below this sheet.
    ...(target.own ? [["unsend", "5"], ["close"]] : [["close"], ["report", target]]),
  ]);
});
