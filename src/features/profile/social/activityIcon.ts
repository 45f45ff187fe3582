/**
 * Picks an emoji for an activity entry, going from the most exact clue to the vaguest: the full
 * type, then a word inside it, then the category, and a dot if nothing fits. Null and undefined
 * are looked up as empty strings, which match no entry.
 */
const PROFILE_ACTIVITY_ICONS = new Map([
  ["new_user", "👤"],
  ["upscore", "📈"],
  ["new_clear", "🎯"],
  ["new_post", "📝"],
  ["post_created", "📝"],
  ["new_tournament", "🏆"],
  ["tournament_join", "🏟️"],
  ["tournament_win", "🥇"],
  ["new_duel", "⚔️"],
  ["duel_win", "🏅"],
  ["duel_participation", "⚔️"],
  ["new_online_duel", "🌐"],
  ["online_duel_win", "🏅"],
  ["online_duel_participation", "🌐"],
  ["community_created", "🌱"],
  ["community_joined", "🤝"],
  ["community_moderator", "🛡️"],
]);

const byCategory = new Map([
  ["comments", "💬"],
  ["posts", "📝"],
  ["scores", "📈"],
  ["competitions", "🏆"],
]);

export function activityIcon(type: string | null | undefined, category: string | null | undefined) {
  const known = PROFILE_ACTIVITY_ICONS.get(type ?? "");
  if (known) return known;
  // The order settles types with several of these words: "duel_comment" gets the speech bubble,
  // not the swords. Unlike the exact lookup above, the patterns ignore case.
  if (/comment|reply/i.test(type ?? "")) return "💬";
  if (/duel/i.test(type ?? "")) return "⚔️";
  if (/tournament/i.test(type ?? "")) return "🏆";
  return byCategory.get(category ?? "") ?? "•";
}
