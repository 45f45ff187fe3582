import type { Id } from "../address";
import type { Figure } from "./plays";

type Text = string | null;

export type StoryPerson = { id?: Text; username?: Text; avatar?: Text };

/** A short text that stands above a player's circle for a day. */
export type StatusNote = {
  content?: Text;
  /** Older notes have their words here. */
  text?: Text;
};

/** One player in the strip of stories. */
export type HighlightCircle = {
  user?: StoryPerson | null;
  has_story?: boolean;
  /** Means something only with a story. */
  has_unseen?: boolean;
  is_self?: boolean;
  note?: StatusNote | null;
};

export type StoryHighlights = {
  me?: HighlightCircle | null;
  /** May name the viewer once more. */
  circles?: HighlightCircle[] | null;
};

export type StoryScore = {
  song_title?: Text;
  mode?: Text;
  level?: Figure;
  score?: Figure;
  grade?: Text;
  plate?: Text;
  jacket_url?: Text;
};

export type StoryComment = {
  id?: Id;
  user?: StoryPerson | null;
  content?: Text;
  created_at?: Text;
};

export type StoryEngagement = {
  view_count?: number;
  pump_count?: number;
  comment_count?: number;
  user_pumped?: boolean;
  /** A few that are shown beside the story. */
  preview_comments?: StoryComment[] | null;
};

export type StoryItem = {
  id: string;
  /** "image" for an uploaded photo. The service makes all other kinds itself. */
  type?: Text;
  /** The kind, if there is no `type`. */
  story_type?: Text;
  media_url?: Text;
  /** The web address and the app's path of what the story is about. */
  fallback_url?: Text;
  fallback_path?: Text;
  link?: { path?: Text; url?: Text; label?: Text } | null;
  title?: Text;
  subtitle?: Text;
  caption?: Text;
  created_at?: Text;
  snapshot?: StoryScore | null;
  scores?: StoryScore[] | null;
  /** `scores` may hold fewer. */
  total_count?: Figure;
  engagement?: StoryEngagement | null;
  source?: { kind?: Text } | null;
  source_kind?: Text;
  /** Stands in for what the reel doesn't tell of its owner. */
  user?: StoryPerson | null;
};

/** A player's stories of the last day. */
export type StoryReel = {
  user?: StoryPerson | null;
  stories?: StoryItem[] | null;
  is_owner?: boolean;
  /** Counts no views and takes no pumps. */
  readonly?: boolean;
};

export type StoryStats = {
  view_count?: number;
  pump_count?: number;
  comment_count?: number;
  viewers?: { user?: StoryPerson | null; viewed_at?: Text }[] | null;
};

export type StoryCounted = { engagement?: StoryEngagement | null };
export type StoryTalk = { comments?: StoryComment[] | null };
