import { changeDraft, createDrafts, draftOf, sentMarks } from "@/lib/drafts";
import { type PickedImage, type PickOptions, takeImage } from "@/platform/images";
import { findLostPhoto } from "@/platform/lostPhoto";

/** What the camera is open for. Android may end the app behind it, and with it whatever waits for the photo. */
const awaited = createDrafts<{ item: string; since: number } | undefined>("camera", undefined);

/** Photos that were taken and haven't been sent, by what they are for. */
export const takenPhotos = createDrafts<PickedImage | undefined>("taken-photo", undefined);

const jpeg = (uri: string) => ({ uri, upload: { uri, name: "photo.jpg", type: "image/jpeg" } });

/** The item is the name and the item of the `useMake` that sends the photo: "practice 5". */
export type PhotoDraft = readonly [author: unknown, item: string];

/** In place of an earlier one, which may have been sent. */
function keepPhoto(by: PhotoDraft, photo: PickedImage) {
  changeDraft(takenPhotos, by, () => photo);
  changeDraft(sentMarks, by, () => false);
}

/** `takeImage` for an item, whose draft the photo becomes. */
export async function takePhotoFor(by: PhotoDraft, options: Pick<PickOptions, "quality" | "name">) {
  const [author, item] = by;
  changeDraft(awaited, [author], () => ({ item, since: Date.now() }));
  try {
    const taken = await takeImage(options);
    if (taken?.[0]) keepPhoto(by, taken[0]);
    return taken;
  } finally {
    changeDraft(awaited, [author], () => undefined);
  }
}

/** At the start of the app: gives the photo to the draft that it was taken for. */
export async function keepLostPhoto(author: unknown) {
  const asked = draftOf(awaited, author);
  if (!asked) return;
  changeDraft(awaited, [author], () => undefined);
  const uri = await findLostPhoto(asked.since).catch(() => undefined);
  if (uri) keepPhoto([author, asked.item], jpeg(uri));
}
