/*
 * Filters avatars by name and groups them into rows for a list.
 */
import type { PiugameAvatar } from "@/api/records/siteAccount";

/** The avatars whose name contains the search text. */
export function matchAvatars(avatars: readonly PiugameAvatar[], search: string) {
  // Blank search text matches every avatar, even those without a name.
  const words = search.trim().toLowerCase();
  return avatars.filter(({ name }) => (name ?? "").toLowerCase().includes(words));
}

export type AvatarRow = readonly PiugameAvatar[];

/**
 * Seven avatars start rows at 0, 3 and 6, giving three, three and one.
 */
export const inThrees = (avatars: readonly PiugameAvatar[]) =>
  avatars.flatMap((_, index): AvatarRow[] => (index % 3 ? [] : [avatars.slice(index, index + 3)]));
