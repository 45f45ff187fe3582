import { browser } from "@/platform/browser";

/** Opens a payment page over the app. Fails if nothing has opened; what is paid there, only the service tells. */
export async function openPaymentPage(url: string | null | undefined) {
  if (!url) throw new Error("Could not open the payment page. Try again.");
  await browser.openInApp(url);
}
