/*
 * Checks the pure functions behind the sheets, without a screen or a service. Tables pair what is
 * typed with the result, and the snooze gets a fixed clock.
 */
import {
  cleanPayload,
  emptyReply,
  matchingReplies,
  messageFrom,
  snoozeUntil,
  tagsFrom,
} from "./rules";

// A blank search is trimmed to "", which is part of any text, so both replies are found.
test.each([
  ["", ["1", "2"]],
  ["  ", ["1", "2"]],
  ["HELLO", ["1"]],
  ["bye", ["2"]],
  // The slash is only drawn.
  ["/bye", []],
])("a search for “%s” finds %j", (search, ids) => {
  const replies = [
    { id: "1", title: "Greeting", shortcut: "", content: "Hello there" },
    { id: "2", title: "End", shortcut: "bye", content: "See you" },
  ];
  expect(matchingReplies(replies, search).map(({ id }) => id)).toEqual(ids);
});

// “Sat / Sun!” becomes SAT_SUN_ and loses its outer underscore. Nothing is left of “토요일”, so its
// index 1 gives OPTION_2.
test.each([
  ["Thursday 7pm", "THURSDAY_7PM"],
  ["Sat / Sun!", "SAT_SUN"],
  ["Café", "CAF"],
  ["Straße", "STRASSE"],
  ["토요일", "OPTION_2"],
])("the choice “%s” has the payload %s", (title, payload) => {
  expect(cleanPayload(title, 1)).toBe(payload);
});

const link = { kind: "link", text: "Book", link: " HTTPS://tavoro.example " } as const;

// A string stands for what is still missing, an object for the finished message. Blank choices are
// dropped before they are numbered, so “?”, typed third, becomes OPTION_2.
test.each([
  [{ text: " A label " }, { type: "image", attachment_url: "photo", attachment_title: "A label" }],
  [{ text: "  " }, { type: "image", attachment_url: "photo" }],
  [{ kind: "quick", choices: ["Yes", "No"] }, "Add the question or prompt."],
  [{ kind: "quick", text: "When?", choices: ["Now", " "] }, "Add at least two choices."],
  [
    { kind: "quick", text: "When?", choices: ["Now", " ", "?"] },
    {
      type: "quick_replies",
      content: "When?",
      quick_replies: [
        { title: "Now", payload: "NOW" },
        { title: "?", payload: "OPTION_2" },
      ],
    },
  ],
  [{ ...link, text: "" }, "Add the message shown above the button."],
  [{ ...link, link: "http://tavoro.example" }, "Use a complete HTTPS link."],
  [{ ...link, buttonLabel: " " }, "Add a button label."],
  [
    link,
    {
      type: "button",
      content: "Book",
      buttons: [{ type: "web_url", title: "Open", url: "HTTPS://tavoro.example" }],
    },
  ],
  [{ kind: "post" }, "Choose a post to share."],
] as const)("%j makes %j", (typed, message) => {
  // The copy turns the read-only tuples of “as const” into the mutable array that a reply needs.
  const reply = {
    ...emptyReply,
    ...typed,
    choices: [...("choices" in typed ? typed.choices : [])],
  };
  expect(messageFrom(reply, "photo", undefined)).toEqual(message);
});

test("a snooze until tomorrow ends on the phone's next day, also shortly after midnight", () => {
  // Months count from 0, so this is 31 March, 00:05. Day 32 of March rolls over to 1 April.
  const midnight = new Date(2026, 2, 31, 0, 5);
  expect(snoozeUntil("tomorrow", midnight)).toBe(new Date(2026, 3, 1, 9).toISOString());
  expect(snoozeUntil("hour", midnight)).toBe(new Date(2026, 2, 31, 1, 5).toISOString());
});

test("tags keep their case and repeats", () => {
  expect(tagsFrom(" VIP,, booking , VIP,")).toEqual(["VIP", "booking", "VIP"]);
});
