import { browser } from "@/platform/browser";

/** Opens a link that somebody has typed: a web page, and nothing else that the phone could do for an address. */
export async function openWebLink(address: string | null | undefined) {
  const url = String(address ?? "").trim();
  if (/^https?:\/\//i.test(url)) await browser.openOutside(url).catch(() => undefined);
}
