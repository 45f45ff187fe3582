import { pickImages } from "@/platform/images";
import { notify } from "@/ui/dialogs";

/** Lets the player choose a picture and crop it to the shape in which pairs are shown. */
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
