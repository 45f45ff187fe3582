import type { Id } from "../address";

type Text = string | null;

/** A community event as listed, with the viewer's answer. */
export type CommunityEventSummary = {
  id: Id;
  title?: Text;
  starts_at?: Text;
  ends_at?: Text;
  location_name?: Text;
  /** A full address. */
  cover_thumb?: Text;
  rsvp_enabled?: boolean | null;
  is_cancelled?: boolean | null;
  /** "going", "interested" or "declined". */
  viewer_status?: Text;
  /** Going, with everything signed. */
  viewer_confirmed?: boolean | null;
  going_count?: number | null;
};

/** What guests watch, read or sign before they come. */
export type EventRequirement = {
  id: number;
  /** "video", "waiver", "rules" or "document". */
  kind: string;
  title: string;
  body?: Text;
  video_url?: Text;
  poster_url?: Text;
  needs_signature?: boolean;
  /** "waiver" for the whole form, "ack" for a name and a tick. */
  signature_kind?: string;
  sort_order?: number;
};

/** Somebody's answer. */
export type EventAttendee = {
  user_id: string;
  username: string;
  avatar?: Text;
  status: string;
  confirmed?: boolean;
  /** The days on which they come, if there are several. */
  days?: readonly string[];
  name?: Text;
  skill_title?: Text;
  pumbility?: number | null;
};

/** The viewer's own answer. */
export type EventViewer = {
  /** Empty without one. */
  status?: Text;
  confirmed?: boolean;
  days?: readonly string[];
  signed_requirement_ids?: readonly number[];
  required_requirement_ids?: readonly number[];
};

/** A community event with everything that belongs to it. */
export type CommunityEvent = Pick<
  CommunityEventSummary,
  "id" | "title" | "starts_at" | "ends_at" | "location_name"
> & {
  description?: Text;
  location_address?: Text;
  location_url?: Text;
  /** 0 for any number. */
  capacity?: number;
  /** A full address. */
  cover_image?: Text;
  /** Only false seals the line-up. */
  rsvp_enabled?: boolean;
  /** While it runs, members can't book a cabinet. */
  blocks_bookings?: boolean;
  is_cancelled?: boolean;
  is_featured?: boolean;
  /** Whether the viewer may change and delete it. */
  can_manage?: boolean;
  created_by?: Id | null;
  creator_username?: Text;
  creator_avatar?: Text;
  tournament_id?: Id | null;
  comment_count?: number;
  going_count?: number;
  interested_count?: number;
  confirmed_count?: number;
  /** Several for an event that lasts longer than a day. */
  day_keys?: readonly string[];
  requirements?: readonly EventRequirement[];
  attendees?: readonly EventAttendee[];
  viewer?: EventViewer;
};
