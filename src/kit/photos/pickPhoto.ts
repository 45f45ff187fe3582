import { onlineManager } from "@tanstack/react-query";
import { wait } from "@/lib/wait";
import { type PickOptions, pickImages } from "@/platform/images";
import { notify } from "@/ui/dialogs";

/** Lets the user choose one photo. Says so if the app may not see them. */
export async function pickPhoto(options: Omit<PickOptions, "limit">) {
  const picked = await pickImages({ ...options, limit: 1 });
  if (!picked) {
    notify(
      "Photo access needed",
      "Allow photo library access in Settings to choose a picture. Nothing else in Tavoro needs it.",
    );
  }
  // Some photos are sent at once, and Android gives the connection back a moment after the picker has closed.
  if (picked?.length && !onlineManager.isOnline()) await wait(1_500);
  return picked?.[0];
}
