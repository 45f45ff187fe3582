import { readWebAddress } from "@/lib/webAddress";
import { browser } from "@/platform/browser";
import { openPath } from "./openPath";

/**
 * Only http(s): other schemes could call, mail or start apps. Words behind an address would break it, but for those that
 * may belong to its search.
 */
function webAddress(address: string | null | undefined) {
  const text = String(address ?? "").trim();
  return /^https?:\/\/(\S+$|\S*\?)/i.test(text) ? text : readWebAddress(text);
}

/** Opens a link that a user typed. */
export async function openWebLink(address: string | null | undefined) {
  const url = webAddress(address);
  if (url) await browser.openOutside(url).catch(() => undefined);
}

/** Opens what may be either: a web address outside of the app, everything else as a path in it. */
export function openLink(link: string | null | undefined) {
  const address = (link ?? "").trim();
  if (/^https?:\/\//i.test(address)) void openWebLink(address);
  else if (address) openPath(address);
}

/** Whether such a link leads anywhere. */
export const isWebLink = (address: string | null | undefined) => !!webAddress(address);
