import { filePart } from "@/platform/filePart";
import { type PickedImage, pickImages } from "@/platform/images";
import { notify } from "@/ui/dialogs";

/** More arguments at once would overflow the phone's stack. */
const chunk = 8_192;

/** The picture as text, which is how the service takes an avatar. */
async function toDataUrl({ upload }: PickedImage) {
  const bytes =
    upload instanceof Blob
      ? new Uint8Array(await upload.arrayBuffer())
      : await filePart(upload).bytes();
  if (!bytes.length) throw new Error("An empty file");
  let binary = "";
  for (let at = 0; at < bytes.length; at += chunk) {
    binary += String.fromCharCode(...bytes.subarray(at, at + chunk));
  }
  return `data:${upload.type || "image/jpeg"};base64,${btoa(binary)}`;
}

/** Lets the player choose a photo and crop it to a square. Says so if that isn't possible. */
export async function pickAvatarPhoto() {
  try {
    const picked = await pickImages({ limit: 1, quality: 0.85, crop: [1, 1] });
    if (picked) return picked[0] && (await toDataUrl(picked[0]));
    notify("Photo permission needed", "Allow photo access in Settings to pick an avatar.");
  } catch {
    notify("Avatar", "Could not read the selected image.");
  }
  return undefined;
}
