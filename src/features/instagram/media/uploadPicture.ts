import { appendPickedImage } from "@/api/forms";
import { instagramApi } from "@/api/registry";
import { recordFrom } from "@/lib/records";
import type { PickedImage } from "@/platform/images";

const uploaded = new WeakMap<PickedImage, string>();

/**
 * Stores a picture where Instagram can fetch it, and answers with its address. That stays the same when it is sent again:
 * a message or post whose answer was lost is known by it.
 */
export async function uploadPicture(picture: PickedImage) {
  const known = uploaded.get(picture);
  if (known) return known;
  const form = new FormData();
  appendPickedImage(form, "media", picture);
  const { url } = recordFrom(await instagramApi.uploadContentAsset(form));
  if (url) uploaded.set(picture, url);
  return url;
}
