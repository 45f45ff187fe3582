import { queryClient } from "@/api/queryClient";
import { isAppInFront } from "@/platform/appFocus";
import { codeUpdates } from "@/platform/codeUpdates";
import { saveDrafts } from "../keptDrafts";

/** Whether nothing is lost by it: neither what is being sent, nor the photo for which somebody is in the camera. */
export const mayRestart = () => isAppInFront() && !queryClient.isMutating();

/** Starts the app anew, with all that people have typed, and with the newest code that is there. */
export async function restart() {
  saveDrafts();
  await codeUpdates.reload();
}
