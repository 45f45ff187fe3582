/*
 * Checks how saved replies and inbox tools are trimmed and filtered on their way to the service.
 */
import { profileOf, replyBody, toolsOf } from "./rules";

// Spaces around the shortcut go first, then a single leading slash. That is why "//hours" keeps
// one slash and "/ hours" keeps its inner space.
test.each([
  ["/hours", "hours"],
  ["  /hours ", "hours"],
  ["//hours", "/hours"],
  ["/ hours", " hours"],
  ["", ""],
])("the shortcut %j is stored as %j", (shortcut, stored) => {
  const reply = replyBody({ title: " Open ", shortcut, content: " Daily\n" });
  expect(reply).toEqual({ title: "Open", shortcut: stored, content: "Daily" });
});

test("a tool that lacks a part is left out, and so is what belongs to its other kind", () => {
  const action = { title: "Book ", payload: " BOOK", url: "https://tavoro.example " };
  const tools = toolsOf({
    ice_breakers: [
      { question: " When? ", payload: "WHEN" },
      { question: "Where?", payload: " " },
      { payload: "WHO" },
    ],
    persistent_menu: [
      { ...action, type: "postback" },
      { ...action, type: "web_url" },
      { ...action, type: "web_url", url: null },
      { ...action, type: "phone" },
    ],
  });
  // Two of the four actions remain: the one with a null url counts as incomplete, and "phone" is
  // neither of the known types.
  expect(profileOf(tools)).toEqual({
    ice_breakers: [{ question: "When?", payload: "WHEN" }],
    persistent_menu: [
      { type: "postback", title: "Book", payload: "BOOK" },
      { type: "web_url", title: "Book", url: "https://tavoro.example" },
    ],
  });
  expect(profileOf(toolsOf({}))).toEqual({ ice_breakers: [], persistent_menu: [] });
});
