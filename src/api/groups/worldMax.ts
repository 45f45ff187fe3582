/*
 * Sends the requests for a shared map of venues, the machines in them, and the comments, photos
 * and reports that players add. A search turns its filters into a query string first, and a photo
 * is packed into a form, while other input goes out as the caller built it. Machines are sent
 * along with a new venue, but later added or changed one by one. Those later changes answer with
 * the whole venue, so a caller can show the answer without another read.
 */
import { type Id, ifSet, path, withQuery } from "../address";
import type { ApiClient } from "../client";
import { appendFile, appendTexts, type Upload } from "../forms";
import type {
  WorldMaxCatalog,
  WorldMaxPlaceResult,
  WorldMaxVenueDetail,
  WorldMaxVenues,
} from "../records/worldMax";

export type VenueFilters = {
  /** West, south, east and north, in degrees. */
  bbox?: string | [number, number, number, number];
  q?: string;
  game?: string;
  cabinet?: string;
};

export type VenuePlace = {
  name: string;
  address: string;
  city: string;
  country: string;
  country_code: string;
  latitude: number;
  longitude: number;
  description: string;
  opening_hours: string;
  access_notes: string;
  website: string;
};

/** Machines of one kind at a venue. */
export type MachineSetup = {
  cabinet_code: string;
  game_version_code: string;
  status: string;
  quantity: number;
  /** With its currency, such as "EUR 1.30". */
  price_per_credit?: string;
  notes: string;
};

/**
 * Adds to the place where it was found and which machines stand there. The `provider_` fields are
 * optional, since a place that was typed in has none.
 */
export type NewVenue = VenuePlace & {
  /** The source of the location; "manual" if it was typed in. */
  provider: string;
  provider_place_id?: Id;
  provider_token?: unknown;
  provider_url?: string;
  provider_snapshot?: unknown;
  /**
   * Required, but the type allows an empty list for a venue whose machines aren't known.
   */
  installations: MachineSetup[];
};

export type VenuePhotoDetails = { caption?: string; kind?: string; installation_id?: Id | null };

/**
 * Gives only the query, as it starts from an empty path, and `venues` puts it behind the address.
 * A box given as numbers is joined with commas, so `[5, 50, 6, 51]` becomes "5,50,6,51", while a
 * box that is text already is passed on unchanged.
 */
export const venueQuery = ({ bbox, q, game, cabinet }: VenueFilters = {}) =>
  withQuery("", {
    bbox: ifSet(Array.isArray(bbox) ? bbox.join(",") : bbox),
    q: ifSet(q),
    game: ifSet(game),
    cabinet: ifSet(cabinet),
  });

/**
 * Builds the body for `addPhoto`, as a file can't travel with the plain objects that the other
 * calls send.
 */
export function photoFormData(photo: Upload, details: VenuePhotoDetails = {}) {
  const form = new FormData();
  appendFile(form, "photo", photo, "world-max-photo.jpg");
  // Only the fields listed here are handed over. A new one in `VenuePhotoDetails` has to be added
  // to this list, or it is never sent.
  appendTexts(form, details, ["caption", "kind", "installation_id"]);
  return form;
}

/** The players' world map of arcades. */
export const createWorldMaxApi = (client: ApiClient) => ({
  meta: () => client.request<WorldMaxCatalog>("/api/world-max/meta"),
  // A plain template, not `path`, because `venueQuery` returns a finished query whose separators
  // have to stay as they are.
  venues: (filters?: VenueFilters) =>
    client.request<WorldMaxVenues>(`/api/world-max/venues${venueQuery(filters)}`),
  venue: (venueId: Id) =>
    client.request<WorldMaxVenueDetail>(path`/api/world-max/venues/${venueId}`),
  searchPlaces: (text: string) =>
    client.request<{ candidates?: WorldMaxPlaceResult[] }>(
      path`/api/world-max/place-search?q=${text}`,
    ),

  createVenue: (venue: NewVenue) =>
    client.request<{ venue?: { id: Id } }>("/api/world-max/venues", {
      method: "POST",
      body: venue,
    }),
  // Takes any part of the place, and also a `phone`, which a new venue doesn't have. The machines
  // are changed by `updateInstallation` instead.
  updateVenue: (venueId: Id, changes: Partial<VenuePlace & { phone: string }>) =>
    client.request<WorldMaxVenueDetail>(path`/api/world-max/venues/${venueId}`, {
      method: "PATCH",
      body: changes,
    }),
  // Needs the venue's id as well as the machine's, since the address is nested.
  updateInstallation: (venueId: Id, installationId: Id, changes: Partial<MachineSetup>) =>
    client.request<WorldMaxVenueDetail>(
      path`/api/world-max/venues/${venueId}/installations/${installationId}`,
      {
        method: "PATCH",
        body: changes,
      },
    ),
  addInstallation: (venueId: Id, setup: MachineSetup) =>
    client.request<WorldMaxVenueDetail>(path`/api/world-max/venues/${venueId}/installations`, {
      method: "POST",
      body: setup,
    }),

  addComment: (venueId: Id, content: string, parentId: Id | null = null) =>
    client.request(path`/api/world-max/venues/${venueId}/comments`, {
      method: "POST",
      body: { content, parent_id: parentId },
    }),
  // Allows the upload 30 seconds by a time limit of its own, as a photo may be slow to send over a
  // phone's connection.
  addPhoto: (venueId: Id, photo: Upload, details?: VenuePhotoDetails) =>
    client.request(path`/api/world-max/venues/${venueId}/photos`, {
      method: "POST",
      body: photoFormData(photo, details),
      timeoutMs: 30_000,
    }),
  verify: (venueId: Id, report: { status: "confirmed" | "needs_update" | "closed" }) =>
    client.request(path`/api/world-max/venues/${venueId}/verify`, { method: "POST", body: report }),
});
