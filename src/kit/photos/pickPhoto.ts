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
  return picked?.[0];
}
