import { withoutSent } from "@/lib/drafts";
import type { PickedImage } from "@/platform/images";

/** An unsent post. */
export type PostDraft = {
  text: string;
  photos: readonly PickedImage[];
  link: string;
  /** Whether the link's field is shown. The link is sent even if it isn't. */
  linkOpen: boolean;
};

export const MAX_PHOTOS = 9;

export const emptyDraft: PostDraft = { text: "", photos: [], link: "", linkOpen: false };

export const hasContent = ({ text, photos, link }: PostDraft) =>
  photos.length > 0 || !!(text + link).trim();

/** Keeps whatever was added since "Post" was pressed. */
export function withoutSentPost(draft: PostDraft, sent: PostDraft): PostDraft {
  const sameLink = draft.link === sent.link;
  return {
    text: withoutSent(draft.text, sent.text),
    photos: draft.photos.filter((photo) => !sent.photos.includes(photo)),
    link: sameLink ? "" : draft.link,
    linkOpen: draft.linkOpen && !sameLink,
  };
}
