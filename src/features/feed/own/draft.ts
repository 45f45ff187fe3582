import { parseYouTubeUrl } from "@/kit/replay/youTube";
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

/** As it is sent. The address of no video shows nowhere, so without any words it is the text. */
export const asSent = (post: PostDraft): PostDraft =>
  post.text.trim() || parseYouTubeUrl(post.link).videoId
    ? post
    : { ...post, text: post.link, link: "" };

/** Keeps the words typed since "Post" was pressed, and photos that the phone has handed over only then. */
export const withoutSentPost = (draft: PostDraft, sent: PostDraft): PostDraft => ({
  ...emptyDraft,
  text: withoutSent(draft.text, sent.text),
  photos: draft.photos.filter((photo) => !sent.photos.includes(photo)),
});
