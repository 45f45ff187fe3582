import { queryClient } from "@/api/queryClient";
import { isAppInFront } from "@/platform/appFocus";
import { codeUpdates } from "@/platform/codeUpdates";
import { isAtWork } from "@/platform/unbroken";
import { saveDrafts } from "../keptDrafts";

/** Whether nothing is lost by it: neither what is being sent, or waits for that, nor photos that are being taken or read. */
export const mayRestart = () => isAppInFront() && !isAtWork() && !queryClient.isMutating();

/** Starts the app anew, with all that people have typed, and with the newest code that is there. */
export async function restart() {
  saveDrafts();
  await codeUpdates.reload();
}
