/** In the order of the picker. The keys are the service's. */
export const REACTION_OPTIONS = [
  { key: "pump", emoji: "💪", label: "Zevo" },
  { key: "fire", emoji: "🔥", label: "Fire" },
  { key: "love", emoji: "❤️", label: "Love" },
  { key: "laugh", emoji: "😂", label: "Laugh" },
  { key: "wow", emoji: "😮", label: "Wow" },
  { key: "sad", emoji: "😢", label: "Sad" },
] as const;

const optionOf = (key: string) => REACTION_OPTIONS.find((option) => option.key === key);

/** A reaction that this app doesn't know is shown as its text. */
export const getReactionEmoji = (key: string) => optionOf(key)?.emoji ?? key;

export const getReactionLabel = (key: string) => optionOf(key)?.label ?? key;
