import { displayUsername, isSystemUsername } from "@/kit/people/systemAccount";

/** "@mina"; the app's own account goes without the sign. */
export const authorName = (username: string | null | undefined) =>
  isSystemUsername(username) ? displayUsername(username) : `@${username || "anonymous"}`;
