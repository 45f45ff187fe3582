import type { Id } from "../address";

type Text = string | null;

/** Machines of one kind at a venue. */
export type WorldMaxInstallation = {
  id: Id;
  game_version_code: string;
  game_version_name?: Text;
  game_version_release_year?: number | null;
  cabinet_code?: Text;
  cabinet_name?: Text;
  /** "active", "temporarily_offline", "removed" or "unknown". */
  status?: string;
  quantity?: number;
  price_per_credit?: Text;
  notes?: Text;
};

/** A venue as listed. */
export type WorldMaxVenue = {
  id: number;
  name: string;
  latitude: number;
  longitude: number;
  address?: Text;
  city?: Text;
  country?: Text;
  installation_count?: number;
  installations?: readonly WorldMaxInstallation[];
  closed_count?: number;
  needs_update_count?: number;
  last_verified_at?: Text;
};

export type WorldMaxVenues = {
  venues?: readonly WorldMaxVenue[];
  pagination?: { truncated?: boolean };
};

export type WorldMaxPlace = {
  id: number;
  name: string;
  address?: Text;
  city?: Text;
  country?: Text;
  country_code?: Text;
  latitude: number;
  longitude: number;
  description?: Text;
  website?: Text;
  phone?: Text;
  opening_hours?: Text;
  access_notes?: Text;
  added_by_user_id?: Id | null;
  added_by_username?: Text;
  added_by_avatar?: Text;
};

export type WorldMaxPhoto = {
  id: Id;
  /** An image address that loads as it is. */
  image_data: string;
  caption?: Text;
  username?: string;
};

export type WorldMaxComment = {
  id: Id;
  user_id?: Id | null;
  username?: string;
  avatar?: Text;
  created_at?: string;
  content?: Text;
  /** The same, for comments without the other. */
  body?: Text;
  replies?: readonly WorldMaxComment[];
};

/** How many players have reported what. */
export type WorldMaxVerificationSummary = {
  confirmed?: number;
  needs_update?: number;
  closed?: number;
  last_verified_at?: Text;
};

/** A venue with everything that belongs to it. */
export type WorldMaxVenueDetail = {
  venue: WorldMaxPlace;
  installations?: readonly WorldMaxInstallation[];
  photos?: readonly WorldMaxPhoto[];
  comments?: readonly WorldMaxComment[];
  verification_summary?: WorldMaxVerificationSummary;
};

export type WorldMaxGameVersion = {
  code: string;
  name: string;
  short_name?: Text;
  release_year?: number;
  release_date?: Text;
  region?: Text;
  /** Among the versions of one year. */
  sort_order?: number;
};

export type WorldMaxCabinet = { code: string; name: string };

export type WorldMaxCatalog = {
  game_versions?: readonly WorldMaxGameVersion[];
  cabinets?: readonly WorldMaxCabinet[];
};

/** A place found on the open map. The provider's fields go back as they came. */
export type WorldMaxPlaceResult = {
  provider: string;
  provider_place_id: Id;
  provider_token?: unknown;
  provider_url?: string;
  provider_snapshot?: unknown;
  name?: Text;
  display_name: string;
  address?: Text;
  city?: Text;
  country?: Text;
  country_code?: Text;
  latitude: number;
  longitude: number;
};
