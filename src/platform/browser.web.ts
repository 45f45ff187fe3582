import { maybeCompleteAuthSession } from "expo-web-browser";
import { wait } from "@/lib/wait";

async function open(url: string) {
  // After an answer, Safari opens pages from a timer alone, and within a second of the press.
  await wait(0);
  const page = window.open(url, "_blank");
  // Browsers do so once a press lies some seconds back.
  if (!page) throw new Error("Your browser has blocked the page. Please try again.");
  page.opener = null;
}

export const browser = {
  completeLogin: () => void maybeCompleteAuthSession(),
  openInApp: open,
  close: () => {},
  canOpen: async (_url: string) => true,
  openOutside: open,
};
