/*
 * Covers a known type, a word inside an unknown type, also against a differing category, the
 * category alone, and the dot for neither.
 */
import { activityIcon } from "./activityIcon";

test.each([
  ["tournament_join", "", "🏟️"],
  ["Post_Reply", "scores", "💬"],
  ["team_duel", "", "⚔️"],
  ["", "posts", "📝"],
  [null, undefined, "•"],
])("%p in %p: %s", (type, category, icon) => {
  expect(activityIcon(type, category)).toBe(icon);
});
