import { type Href, router } from "expo-router";
import { isLanding } from "./routes";

/**
 * Turns any text into a path inside the app, or nothing. Paths also come from notifications and messages, and one that
 * starts with a scheme or two slashes would leave the app, or run a script in the browser.
 */
export function pathInApp(text: unknown) {
  if (typeof text !== "string") return undefined;
  const path = text.trim();
  // Browsers drop control characters and treat a backslash as a slash, which can add up to two slashes.
  if (/^[a-z][a-z\d+.-]*:|[\\\p{Cc}]/iu.test(path)) return undefined;
  return `/${path.replace(/^\/+/, "")}`;
}

/** Past the pages that only lead on to another one: these would open it again where it is open already. */
export const leadOn = (address: string) =>
  address
    .replace(/^(https?:\/\/[^/]+)?\/(?=(?:@|%40).)/i, "$1/profile/")
    .replace(/^(https?:\/\/[^/]+)?\/songs\/chart\//i, "$1/song/");

/** Opens a page above the present one, so that going back leads here. A double tap finds it open. */
export function openPath(text: unknown) {
  const path = pathInApp(text);
  if (path) router.navigate(leadOn(path) as Href);
}

/** Opens a page in the place of the present one, which only led to it. */
export const replacePath = (path: string) => router.replace(path as Href);

/** Goes back to a page that lies somewhere below. If it doesn't, it takes the place of the present one. */
export const returnTo = (path: string) => router.dismissTo(path as Href);

/** Goes back. If a link opened this page there is nothing to go back to, and the fallback opens instead. */
export function goBack(fallback = "/") {
  if (isLanding()) returnTo(fallback);
  else if (router.canGoBack()) router.back();
  else openPath(fallback);
}
