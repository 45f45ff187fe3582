import { readWebAddress } from "@/lib/webAddress";
import { browser } from "@/platform/browser";

/** Opens a link that a user typed. Only http(s): other schemes could call, mail or start apps. */
export async function openWebLink(address: string | null | undefined) {
  const text = String(address ?? "").trim();
  const url = /^https?:\/\//i.test(text) ? text : readWebAddress(text);
  if (url) await browser.openOutside(url).catch(() => undefined);
}
