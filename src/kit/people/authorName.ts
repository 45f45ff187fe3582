import { displayUsername, isSystemUsername } from "./systemAccount";

/** Such as "@mina". The app's own account has no "@". `nobody` stands for a missing name. */
export const authorName = (username: string | null | undefined, nobody = "anonymous") =>
  isSystemUsername(username) ? displayUsername(username) : `@${username || nobody}`;
