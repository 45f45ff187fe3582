/*
 * Fetches the picks of the week and their comments, describes them as cached queries, and corrects
 * that cache once a pick is saved. Answers run through record readers before they are stored, so
 * components get fields already read. The feed and the viewer's own pick are kept under a week
 * number, single picks and comment threads under a pick id. After a save, `showSavedPick` goes by
 * the second part of those keys to reach each stored copy of the pick.
 */
import { type QueryClient, queryOptions } from "@tanstack/react-query";
import { isSameId } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { CatalogueChart } from "@/api/records/catalogue";
import type { Comment } from "@/api/records/moderation";
import type { ChallengeStanding, LinkedPlay, SongOfWeekPick } from "@/api/records/songOfWeek";
import { socialApi, songsApi } from "@/api/registry";
import type { CommentThread } from "@/kit/comments/queries";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { asRecord, itemFrom, listFrom } from "@/lib/records";
import { utcDayKey, weekOf } from "@/lib/time/days";
import { readTime } from "@/lib/time/instants";
import { useAuth } from "@/shell/session";
import { useDailyQuery } from "@/ui/useDailyQuery";
import { useDay } from "@/ui/useDay";
import { usePageQuery } from "@/ui/usePageQuery";
import { type PickForm, pickAfter } from "./pickForm";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "song-of-week":
      | [part: "global" | "me", week: number]
      | [part: "detail" | "comments", pickId: string];
    songs: [list: "all-for-sow-composer"];
  }
}

const readPick = recordReader<SongOfWeekPick>({
  username: text,
  avatar: text,
  song_title_snapshot: text,
  artist_snapshot: text,
  jacket_url_snapshot: text,
  mode: text,
  caption: text,
  linked_play: recordOf(recordReader<LinkedPlay>({ grade: text, plate: text })),
  challenge_standings: listOf(recordReader<ChallengeStanding>({ username: text, avatar: text })),
});

/**
 * The request itself carries no week. The number serves only to give each week a cache entry of
 * its own, so a new week finds nothing stored and has to read.
 */
const feedQuery = (week: number) =>
  queryOptions({
    queryKey: ["song-of-week", "global", week],
    queryFn: async () => listFrom(await socialApi.songOfWeekFeed("global")).map(readPick),
    retry: false,
  });

export async function fetchOwnPick() {
  const pick = asRecord(await socialApi.songOfWeekMe());
  // An answer without an id means there is no pick. It becomes null and not undefined, because a
  // query function may not resolve to undefined, and `showSavedPick` looks for exactly this null.
  return pick?.id ? readPick(pick) : null;
}

const ownPickQuery = (week: number) =>
  queryOptions({
    queryKey: ["song-of-week", "me", week],
    queryFn: fetchOwnPick,
    retry: false,
  });

/** A new week asks anew, so that nobody takes last week's picks for this one's. */
const useWeek = () => weekOf(readTime(useDay(utcDayKey)));

export const useWeeksPicks = () => useDailyQuery(feedQuery(useWeek()));

/** The viewer's pick of this week; null when there is none. */
export function useOwnPick() {
  const { user } = useAuth();
  return usePageQuery({ ...ownPickQuery(useWeek()), enabled: !!user });
}

export const pickQuery = (id: string) =>
  queryOptions({
    queryKey: ["song-of-week", "detail", id],
    queryFn: async () => readPick(itemFrom(await socialApi.songOfWeekDetail(id))),
  });

/**
 * Copies just the fields the composer needs, as this list is long and stays in memory. A level
 * that isn't a number becomes 0: "18" gives 18, "x" gives NaN and so 0.
 */
const readChart = (chart: CatalogueChart): CatalogueChart => ({
  id: chart.id,
  title: text(chart.title) as string | undefined,
  artist: text(chart.artist) as string | undefined,
  mode: text(chart.mode) as string | undefined,
  level: Number(chart.level) || 0,
  jacket_url: text(chart.jacket_url) as string | undefined,
});

/** Every chart there is. */
export const catalogueQuery = () =>
  queryOptions({
    queryKey: ["songs", "all-for-sow-composer"],
    queryFn: async () => listFrom(await songsApi.list({ limit: 5000 })).map(readChart),
    staleTime: 300_000,
    gcTime: Number.POSITIVE_INFINITY,
    meta: { follows: "nothing" },
  });

/**
 * Writes the saved form into the cached picks without waiting for a read. Picks with another id
 * than `own` come back unchanged, so the feed keeps everybody else's.
 */
export function showSavedPick(client: QueryClient, own: SongOfWeekPick | null, form: PickForm) {
  const update = (known: SongOfWeekPick) =>
    isSameId(known.id, own?.id) ? pickAfter(known, form) : known;
  for (const part of ["me", "detail"] as const) {
    changeCached(client, { queryKey: ["song-of-week", part] }, update);
  }
  // The feed holds a list under its key, where the two parts above hold a single pick, so the
  // update is mapped over it.
  changeCached(client, { queryKey: ["song-of-week", "global"] }, (known: SongOfWeekPick[]) =>
    known.map(update),
  );
  // "None yet" is wrong from now on, and only a read knows the new pick's id.
  for (const none of client.getQueryCache().findAll({ queryKey: ["song-of-week", "me"] })) {
    // Strictly null: undefined would be a query that hasn't been answered yet, and there is
    // nothing wrong to throw away.
    if (none.state.data === null) none.reset();
  }
}

const readComment = recordReader<Comment>({ username: text, avatar: text, content: text });

export const pickThread = (id: string): CommentThread => ({
  kind: "song_of_week",
  queryKey: ["song-of-week", "comments", id],
  staleTime: 30_000,
  known: !!id,
  fetch: async () => listFrom(await socialApi.songOfWeekComments(id)).map(readComment),
  post: (content, parentId) => socialApi.addSongOfWeekComment(id, content, parentId ?? null),
  remove: socialApi.deleteSongOfWeekComment,
});
