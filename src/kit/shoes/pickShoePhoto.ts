import { pickImages } from "@/platform/images";
import { notify } from "@/ui/dialogs";

/** Lets the player choose a photo and crop it to 4:3. */
export async function pickShoePhoto() {
  const picked = await pickImages({ limit: 1, quality: 0.85, crop: [4, 3] });
  if (!picked) {
    notify(
      "Photo access needed",
      "Allow photo library access in Settings to choose a picture. Nothing else in Tavoro needs it.",
    );
  }
  return picked?.[0];
}
