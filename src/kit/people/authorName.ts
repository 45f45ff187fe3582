import { displayUsername, isSystemUsername } from "./systemAccount";

/** Such as "@mina". The app's own account has no "@". */
export const authorName = (username: string | null | undefined) =>
  isSystemUsername(username) ? displayUsername(username) : `@${username || "anonymous"}`;
