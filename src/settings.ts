/**
 * What a build can set. Expo puts the values into the code when it is built, so a change needs a new build.
 * README.md lists them in one table, and app.config.ts fits the native project to them.
 */
const setting = (value: string | undefined, otherwise: string) => value?.trim() || otherwise;

/** Where the backend service lives. */
export const SERVICE_ORIGIN = setting(
  process.env.EXPO_PUBLIC_SERVICE_ORIGIN,
  "https://tavoro.example",
);

/** Where the public web pages live that the app opens and shares. The preview's own server has them all. */
export const WEB_ORIGIN =
  process.env.EXPO_OS === "web"
    ? location.origin
    : setting(process.env.EXPO_PUBLIC_WEB_ORIGIN, SERVICE_ORIGIN).replace(/\/+$/, "");

export const SUPPORT_EMAIL = setting(
  process.env.EXPO_PUBLIC_SUPPORT_EMAIL,
  "support@tavoro.example",
);

/** An older address of the website, under which some jackets are still named. */
export const OLDER_WEB_DOMAIN = setting(
  process.env.EXPO_PUBLIC_OLDER_WEB_DOMAIN,
  "old.tavoro.example",
);

/** Where players look up their scores of the game's earlier version. Only shown. */
export const EARLIER_SCORE_SITE = setting(
  process.env.EXPO_PUBLIC_EARLIER_SCORE_SITE,
  "phoenix.scores.example",
);

/** Off for builds that a shop keeps up to date. */
export const PACKAGE_UPDATES = setting(process.env.EXPO_PUBLIC_PACKAGE_UPDATES, "on") !== "off";
