/*
 * Turns the server's World Max answers into typed records and offers them as query options for the
 * catalogue, the venue search and a single venue. Each query calls `worldMaxApi`, passes the
 * answer through `recordFrom` and then through readers built here, so screens work with the read
 * shape and not the raw one. Readers nest: the venue detail reader uses those for installations,
 * photos and comments.
 */
import { queryOptions } from "@tanstack/react-query";
import type {
  WorldMaxCabinet,
  WorldMaxCatalog,
  WorldMaxComment,
  WorldMaxGameVersion,
  WorldMaxInstallation,
  WorldMaxPhoto,
  WorldMaxPlace,
  WorldMaxVenue,
  WorldMaxVenueDetail,
} from "@/api/records/worldMax";
import { worldMaxApi } from "@/api/registry";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom, recordsIn } from "@/lib/records";

/** West, south, east and north. Over the 180° meridian, west is the greater number. */
export type SearchArea = [west: number, south: number, east: number, north: number];

/**
 * Declaration merging adds these keys to the shared interface. Each tuple lists what follows the
 * name in a `queryKey`, so the two must change together.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "world-max-meta": [];
    "world-max-venues": [text: string, game: string, area: SearchArea | null];
    "world-max-venue": [id: string];
  }
}

/** Without a code there is nothing to choose. */
const choicesOf =
  <T extends { code: string }>(read: (entry: T) => T) =>
  (entries: unknown) =>
    recordsIn(entries as T[])
      .map(read)
      .filter(({ code }) => code);

const readCatalog = recordReader<WorldMaxCatalog>({
  game_versions: choicesOf(
    recordReader<WorldMaxGameVersion>({
      code: text,
      name: text,
      short_name: text,
      release_date: text,
    }),
  ),
  cabinets: choicesOf(recordReader<WorldMaxCabinet>({ code: text, name: text })),
});

/**
 * Catalogue data counts as fresh for 3,600,000 ms, an hour; the search below allows 15 seconds and
 * a single venue 10.
 */
export const worldMaxCatalogQuery = queryOptions({
  queryKey: ["world-max-meta"],
  queryFn: async () => readCatalog(recordFrom(await worldMaxApi.meta())),
  staleTime: 3_600_000,
  meta: { follows: "nothing" },
});

const readInstallation = recordReader<WorldMaxInstallation>({
  game_version_code: text,
  game_version_name: text,
  cabinet_code: text,
  cabinet_name: text,
  price_per_credit: text,
  notes: text,
});

const readVenue = recordReader<WorldMaxVenue>({
  name: text,
  address: text,
  city: text,
  country: text,
  installations: listOf(readInstallation),
  last_verified_at: text,
});

export type VenueSearch = { text: string; game: string; area: SearchArea | null };

export const worldMaxVenuesQuery = ({ text: q, game, area }: VenueSearch) =>
  queryOptions({
    queryKey: ["world-max-venues", q, game, area],
    queryFn: async () => {
      // Without an area, the key holds null but the request gets undefined. A missing venue list
      // reads as empty, and missing pagination as not truncated.
      const answer = recordFrom(await worldMaxApi.venues({ q, game, bbox: area ?? undefined }));
      return {
        venues: listFrom(answer.venues ?? []).map(readVenue),
        isTruncated: !!answer.pagination?.truncated,
      };
    },
    staleTime: 15_000,
  });

const readWords = recordReader<WorldMaxComment>({
  username: text,
  avatar: text,
  content: text,
  body: text,
  // `readWords` and `readComment` call each other once per level of replies. `readComment` is a
  // function declaration, hence hoisted and usable here before its own line.
  replies: (replies) => recordsIn(replies as WorldMaxComment[]).map(readComment),
});

function readComment(sent: WorldMaxComment): WorldMaxComment {
  // The words may arrive as `content` or `body`. `content` wins unless it is empty: with no
  // content and a body of "Two pads", the result has "Two pads" as `content` and no `body`.
  const { body, ...comment } = readWords(sent);
  return { ...comment, content: comment.content || body };
}

const readPhoto = recordReader<WorldMaxPhoto>({ caption: text, username: text });

/** The answers to an administrator's edits are whole records as well. */
export const readVenueDetail = recordReader<WorldMaxVenueDetail>({
  venue: recordOf(
    recordReader<WorldMaxPlace>({
      name: text,
      address: text,
      city: text,
      country: text,
      country_code: text,
      description: text,
      website: text,
      phone: text,
      opening_hours: text,
      access_notes: text,
      added_by_username: text,
      added_by_avatar: text,
    }),
  ),
  installations: listOf(readInstallation),
  // Photos without image data are dropped, so a count of this list covers only those with
  // something to draw.
  photos: (photos) =>
    recordsIn(photos as WorldMaxPhoto[])
      .filter(({ image_data }) => !!image_data)
      .map(readPhoto),
  comments: listOf(readComment),
  verification_summary: recordOf(recordReader({})),
});

export async function fetchVenue(id: string) {
  const detail = readVenueDetail(recordFrom(await worldMaxApi.venue(id)));
  // The result is not used; the call matters only for what it may throw, which would fail the
  // query before `detail` is returned.
  recordFrom(detail.venue);
  return detail;
}

export const worldMaxVenueQuery = (id: string) =>
  queryOptions({
    queryKey: ["world-max-venue", id],
    queryFn: () => fetchVenue(id),
    staleTime: 10_000,
    enabled: id !== "",
  });
