import type { Id } from "../address";

type Text = string | null;

/** A slide at the top of the home page. */
export type HeroSlide = {
  id: Id;
  title?: Text;
  subtitle?: Text;
  /** A full address, as is `image_mobile`. */
  image?: Text;
  /** Made for phones. */
  image_mobile?: Text;
  /** A web address, or a path of the app. */
  link?: Text;
  cta_label?: Text;
  /** The lowest comes first. */
  sort_order?: number;
  active?: 0 | 1 | boolean;
};

/** A line on the home page's notice board. */
export type Notice = {
  id: Id;
  title?: Text;
  content?: Text;
  /** In place of `content`, in some old ones. */
  body?: Text;
  pinned?: boolean | number | null;
  created_at?: Text;
};

/** What has changed in the product. */
export type ReleaseNote = {
  id: Id;
  title: string;
  /** Markdown. */
  content: string;
  pinned?: boolean | number | null;
  created_at?: Text;
  updated_at?: Text;
};
