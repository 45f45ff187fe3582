import { withoutSent } from "@/lib/drafts";
import type { PickedImage } from "@/platform/images";

/** A post that isn't sent yet. */
export type PostDraft = {
  text: string;
  photos: readonly PickedImage[];
  link: string;
  /** Whether the link's field is shown. A link that was typed there counts without it. */
  linkOpen: boolean;
};

export const MAX_PHOTOS = 9;

export const emptyDraft: PostDraft = { text: "", photos: [], link: "", linkOpen: false };

export const hasContent = ({ text, photos, link }: PostDraft) =>
  photos.length > 0 || !!(text + link).trim();

/** What has been written since the press on "Post" stays. */
export function withoutSentPost(draft: PostDraft, sent: PostDraft): PostDraft {
  const sameLink = draft.link === sent.link;
  return {
    text: withoutSent(draft.text, sent.text),
    photos: draft.photos.filter((photo) => !sent.photos.includes(photo)),
    link: sameLink ? "" : draft.link,
    linkOpen: draft.linkOpen && !sameLink,
  };
}
