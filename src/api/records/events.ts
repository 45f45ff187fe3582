import type { Id } from "../address";

type Text = string | null;

/** A community event as listed, with the viewer's answer. */
export type CommunityEvent = {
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
