import { appendPickedImage } from "@/api/forms";
import { instagramApi } from "@/api/registry";
import type { PickedImage } from "@/platform/images";

/** Stores a photo where Instagram can fetch it. Answers with its address. */
export const photoUpload = (threadId: string) => ({
  name: "upload-instagram-photo",
  item: threadId,
  nowOrNever: true,
  failureTitle: "Your photo was not sent",
  async mutationFn(photo: PickedImage) {
    const form = new FormData();
    appendPickedImage(form, "media", photo);
    return (await instagramApi.uploadContentAsset(form)).url;
  },
});
