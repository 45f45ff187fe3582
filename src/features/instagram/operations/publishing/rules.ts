import type { InstagramPublishRequest } from "@/api/groups/instagram";
import type { InstagramMedia } from "@/api/records/instagram";
import type { PickedImage } from "@/platform/images";

export type Format = InstagramPublishRequest["media_type"];

/** What is to be published. A picture wins over an address. */
export type NewPost = { format: Format; image?: PickedImage; address: string; caption: string };

export const emptyPost: NewPost = { format: "IMAGE", address: "", caption: "" };

type FormatTexts = {
  label: string;
  /** In "Publish post now". */
  noun: string;
  /** None for formats that take no picture. */
  picker?: { label: string; aspect: [number, number] };
  address: string;
  hasCaption: boolean;
  note: string;
  question: string;
};

const uploadNote = "Uploaded images are served to Meta over Tavoro’s public HTTPS media path.";
const postQuestion =
  "This content will become public immediately. Check the media and caption before continuing.";

export const formats: Record<Format, FormatTexts> = {
  IMAGE: {
    label: "Image post",
    noun: "post",
    picker: { label: "Choose post image", aspect: [4, 5] },
    address: "Public media URL (alternative)",
    hasCaption: true,
    note: uploadNote,
    question: postQuestion,
  },
  REELS: {
    label: "Reel",
    noun: "Reel",
    address: "Public video URL",
    hasCaption: true,
    note: "Instagram must be able to fetch the public video URL.",
    question: postQuestion,
  },
  STORIES: {
    label: "Story",
    noun: "Story",
    picker: { label: "Choose Story image", aspect: [9, 16] },
    address: "Public media URL (alternative)",
    hasCaption: false,
    note: uploadNote,
    question: "This Story will become public immediately.",
  },
};

export const isReady = ({ image, address }: NewPost) =>
  !!image || /^https:\/\//i.test(address.trim());

/** What is left of the form once a post is out: all that has been changed since. */
export const withoutPublished = (now: NewPost, sent: NewPost): NewPost => ({
  format: now.format,
  image: now.image === sent.image ? undefined : now.image,
  address: now.address === sent.address ? "" : now.address,
  caption: now.caption === sent.caption ? "" : now.caption,
});

function formatOf({ media_type, media_product_type }: InstagramMedia): Format | undefined {
  const kinds = [media_type, media_product_type].map((kind) => kind?.toUpperCase());
  if (kinds.includes("STORY")) return "STORIES";
  if (kinds.includes("REELS")) return "REELS";
  return kinds.includes("IMAGE") ? "IMAGE" : undefined;
}

/** Whether one of the account's posts may be what was sent. Stories show no caption. */
export const isPublished = (media: InstagramMedia, sent: InstagramPublishRequest) =>
  formatOf(media) === sent.media_type &&
  (sent.media_type === "STORIES" || (media.caption ?? "").trim() === sent.caption);
