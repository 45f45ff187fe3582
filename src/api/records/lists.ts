import type { Id } from "../address";
import type { Figure } from "./plays";

type Text = string | null;

/** A chart to add to a list. Adding in bulk leaves out the player's own score. */
export type NewListItem = {
  chartId: number;
  songTitle: string;
  artist: string;
  mode: string;
  level: number;
  jacketUrl: string;
  originalScore?: Figure;
  originalGrade?: string;
  hadPass?: boolean;
  /** A grade or "PASS". */
  target: string;
  /** Milliseconds since the epoch, by the phone's clock. */
  addedAt: number;
};

export type SongListItem = NewListItem & {
  id: Id;
  /** The place in the player's own order. */
  sortOrder?: number;
  /** Passes and plays since the chart was added. */
  passesSinceAdded?: number;
  attempts?: number;
  /** Whether the target has been reached. If it is missing, the plays tell. */
  isComplete?: boolean;
};

/** One of the player's own lists of charts. */
export type SongList = { id: Id; name: string; items: SongListItem[]; createdAt?: string };

type Owner = { username?: Text; avatar?: Text };

/** A list that was shared with a conversation. */
export type SharedList = {
  id: Id;
  name?: Text;
  owner?: Owner | null;
  itemCount?: number | null;
  memberCount?: number | null;
  isMember?: boolean;
};

export type SharedListItem = Pick<
  SongListItem,
  "id" | "chartId" | "songTitle" | "mode" | "level" | "jacketUrl" | "target"
>;

/** How far one of those who joined has come. */
export type SharedListMember = {
  userId: string;
  username?: Text;
  avatar?: Text;
  completed?: number;
  total?: number;
  items?: { itemId: Id; isComplete?: boolean; attempts?: number }[] | null;
};

export type SharedListDetail = {
  name?: Text;
  owner?: Owner | null;
  isMember?: boolean;
  members?: SharedListMember[] | null;
  items?: SharedListItem[] | null;
};
