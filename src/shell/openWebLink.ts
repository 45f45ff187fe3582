import { browser } from "@/platform/browser";

/** Opens a link that a user typed. Only http(s): other schemes could call, mail or start apps. */
export async function openWebLink(address: string | null | undefined) {
  const url = String(address ?? "").trim();
  if (/^https?:\/\//i.test(url)) await browser.openOutside(url).catch(() => undefined);
}
