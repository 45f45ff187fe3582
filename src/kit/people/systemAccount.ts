/** The account that speaks for the app itself. */
export const SYSTEM_USERNAME = "__tavoro__";
export const SYSTEM_DISPLAY_NAME = "Tavoro";

export const isSystemUsername = (name: string | null | undefined) => name === SYSTEM_USERNAME;

/** Without the "@" that goes before a player's name. */
export const displayUsername = (name: string | null | undefined) =>
  isSystemUsername(name) ? SYSTEM_DISPLAY_NAME : name || "";
