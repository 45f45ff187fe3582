import { createURL } from "expo-linking";
import { openAuthSessionAsync } from "expo-web-browser";
import { wait } from "@/lib/wait";
import { untilInFront } from "./whileInFront";

/** Pages of other services on which the user links an account. They end with a link back into the app. */
export const consent = {
  linkTo: (page: string) => createURL(page),
  /** Waits for the link back, and returns it with its query. Nothing if the user closes the page. */
  async ask(url: string, linkBack: string) {
    await untilInFront();
    // As in `browser.web.ts`.
    await wait(0);
    const result = await openAuthSessionAsync(url, linkBack);
    return result.type === "success" ? result.url : undefined;
  },
};
