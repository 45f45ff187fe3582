import { browser } from "@/platform/browser";
import { SUPPORT_EMAIL, WEB_ORIGIN } from "@/settings";

export { SUPPORT_EMAIL };
export const LEGAL_BASE_URL = WEB_ORIGIN;

export const LEGAL_LINKS = {
  privacy: { path: "/privacy", label: "Privacy Policy" },
  terms: { path: "/terms", label: "Terms of Use" },
  guidelines: { path: "/guidelines", label: "Community Guidelines" },
  support: { path: "/support", label: "Support & safety" },
} as const;

export type LegalKey = keyof typeof LEGAL_LINKS;

const legalUrl = (key: LegalKey) => LEGAL_BASE_URL + LEGAL_LINKS[key].path;

export async function openLegalPage(key: LegalKey) {
  const url = legalUrl(key);
  await browser
    .openInApp(url)
    .catch(() => browser.openOutside(url))
    .catch(() => undefined);
}

/** Starts an email to support, or opens the support page if the phone has no mail app. */
export async function openSupportEmail(subject = "Tavoro support") {
  const url = `mailto:${SUPPORT_EMAIL}?subject=${encodeURIComponent(subject)}`;
  try {
    if (await browser.canOpen(url)) return void (await browser.openOutside(url));
  } catch {
    // The support page opens instead.
  }
  await openLegalPage("support");
}
