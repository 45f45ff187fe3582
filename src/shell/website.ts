import { browser } from "@/platform/browser";
import { LEGAL_BASE_URL } from "./legal";

/** Where the venue sells on its website when in-app payments are off. */
export const WEBSITE_PATHS = {
  membership: "/dojo/membership",
  shop: "/shop",
  fridge: "/dojo/fridge",
} as const;

export type WebsiteKey = keyof typeof WEBSITE_PATHS;

/** The website's address without the scheme, for display. */
export const WEBSITE_HOST = LEGAL_BASE_URL.replace(/^https?:\/\//, "");

export const websiteUrl = (key: WebsiteKey) => LEGAL_BASE_URL + WEBSITE_PATHS[key];

export async function openOnWebsite(key: WebsiteKey) {
  await browser.openOutside(websiteUrl(key)).catch(() => undefined);
}
