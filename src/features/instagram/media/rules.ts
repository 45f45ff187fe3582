import type { InstagramMedia } from "@/api/records/instagram";

/** What a post is called in lists: its caption, else its kind and id. */
export const mediaTitle = ({ id, caption, media_type }: InstagramMedia) =>
  caption?.trim() || `${media_type?.toLowerCase() || "media"} · ${id}`;

/** A still picture of a post; empty without one. */
export const mediaPreview = (media?: InstagramMedia | null) =>
  (media?.thumbnail_url || media?.media_url || "").trim();
