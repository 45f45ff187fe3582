/*
 * Fetches the people search, the feed of day cards and a single player's day, and turns the loose
 * answers of the service into typed records. Small readers for one field are combined into readers
 * for plays, cards and days, so every answer passes through a reader before a screen sees it. The
 * two lists share one way of paging: each page keeps its items and whether more follow, the next
 * offset is counted from the pages, and select joins them for the screen.
 */
import { queryOptions } from "@tanstack/react-query";
import type { PeopleSort } from "@/api/groups/explore";
import type {
  DayClear,
  DayDigest,
  DayPlay,
  DayUpscore,
  DigestPlay,
  ExplorePerson,
  LadderEntry,
  PlayerDay,
} from "@/api/records/explore";
import { exploreApi } from "@/api/registry";
import { readNumber } from "@/lib/numbers";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { asRecord, listFrom, recordFrom } from "@/lib/records";
import { joinPages, usePages } from "@/ui/usePages";

/**
 * Ties each key to the types of its parts, so the arrays used as query keys below must keep this
 * order.
 */
declare module "@/api/queryKeys" {
  interface QueryKeys {
    "explore-people": [term: string, sort: PeopleSort];
    "explore-activity": [whose: "all"];
    "explore-day": [userId: string, date: string];
  }
}

const figure = readNumber;
/** The service may send 0 and 1, which a row would print. */
const flag = Boolean;
/** A part that is missing is one without figures. */
const partOf =
  <T extends object>(read: (part: T) => object) =>
  (value: unknown) =>
    read(asRecord(value as T) ?? ({} as T));
/**
 * Reads every entry as a number whatever its name, so a further figure needs no change here. A
 * missing part becomes an empty object.
 */
const figures = partOf((part) =>
  Object.fromEntries(Object.entries(part).map(([name, value]) => [name, figure(value)])),
);

const readPerson = recordReader<ExplorePerson>({
  id: text,
  username: text,
  avatar: text,
  is_viewer: flag,
  last_played_day: text,
  location: text,
  pumbility: figure,
});

/**
 * The shape that the offset and the joining rely on. The people pages add a total to it.
 */
type Page<Item> = { items: readonly Item[]; hasMore: boolean };

const itemsOf = <Item>({ items }: Page<Item>) => items;

/** The service counts what it has sent, also what the list shows only once. */
const nextOffset = <Item>({ hasMore }: Page<Item>, pages: readonly Page<Item>[]) =>
  hasMore ? pages.reduce((sum, { items }) => sum + items.length, 0) : undefined;

/**
 * Stands in the query key and in the request alike; the two must agree, or results of one order
 * would be cached under another.
 */
const sort: PeopleSort = "active";

/** The players whose names hold the term. */
export const usePeople = (term: string) =>
  usePages({
    queryKey: ["explore-people", term, sort],
    queryFn: async ({ pageParam }) => {
      const { people, total, has_more } = recordFrom(
        await exploreApi.people({ q: term, sort, limit: 30, offset: pageParam }),
      );
      // Only a literal true continues the paging. A missing flag or a 1 ends the list.
      return {
        items: listFrom(people).map(readPerson),
        total: readNumber(total),
        hasMore: has_more === true,
      };
    },
    initialPageParam: 0,
    getNextPageParam: nextOffset,
    // The total is taken from the first page, and is 0 where there is none. Joining by id happens
    // here, after the raw pages are stored, so the offset still counts everything that was sent.
    select: ({ pages }) => ({
      ...joinPages(pages.map(itemsOf), ({ id }) => id),
      total: pages[0]?.total ?? 0,
    }),
  });

/**
 * The parts common to all records of a chart. Scores, clears, upscores and plays spread them, so a
 * change here reaches each of those readers.
 */
const songChart = { song_title: text, mode: text, level: figure };
const scored = { ...songChart, score: figure, grade: text, jacket_url: text };
const digestPlay = recordOf(recordReader<DigestPlay>({ ...scored, pumbility_gain: figure }));

/**
 * Nested picks are read with the same play reader as the best play, so the rules can swap one for
 * the other when a highlight is missing.
 */
const readDigest = recordReader<DayDigest>({
  user_id: text,
  day: text,
  username: text,
  avatar: text,
  is_viewer: flag,
  skill_title: text,
  machine: text,
  plays: figure,
  pumbility_gain: figure,
  new_clear_count: figure,
  upscore_count: figure,
  level_low: figure,
  level_high: figure,
  level_avg: figure,
  award_count: figure,
  filling_clears: figure,
  highlights: recordOf(
    recordReader({ score: digestPlay, level: digestPlay, pumbility: digestPlay }),
  ),
  best_play: digestPlay,
  new_clears: listOf(recordReader(songChart)),
  upscores: listOf(recordReader({ ...songChart, score: figure, previous_score: figure })),
  awards: listOf(recordReader({ name: text })),
});

/**
 * A player has one card a day, so both parts are needed: user u on 2026-03-04 gives u-2026-03-04.
 * It joins the pages and also keys the card's error boundary.
 */
export const digestKey = ({ user_id, day }: DayDigest) => `${user_id}-${day}`;

/** A card for each day on which somebody played. */
export const useEverybodysDays = () =>
  usePages({
    queryKey: ["explore-activity", "all"],
    // The offset is the sum of the raw page lengths: after two full pages of 12 it is 24, even if
    // joining leaves fewer cards.
    queryFn: async ({ pageParam }) => {
      const { cards, has_more } = recordFrom(
        await exploreApi.activity({ limit: 12, offset: pageParam }),
      );
      return { items: listFrom(cards).map(readDigest), hasMore: has_more === true };
    },
    initialPageParam: 0,
    getNextPageParam: nextOffset,
    select: ({ pages }) => joinPages(pages.map(itemsOf), digestKey),
    // New cards would move the one that is being read.
    meta: { follows: "visits" },
  });

const ladder = recordOf(
  recordReader<LadderEntry>({
    rank: figure,
    delta: figure,
    pumbility: figure,
    cutoff: figure,
    total: figure,
    synced_at: text,
  }),
);
const dayScore = { ...scored, global_rank: figure, pumbility_gain: figure };

/**
 * The rating goes through partOf, so a day without one still gets a rating object, read from an
 * empty record.
 */
const readDay = recordReader<PlayerDay>({
  username: text,
  avatar: text,
  day: text,
  checked_in: flag,
  totals: figures,
  effort: figures,
  rating: partOf(
    recordReader<NonNullable<PlayerDay["rating"]>>({
      pumbility: figure,
      pumbility_single: figure,
      pumbility_double: figure,
      ladders: recordOf(
        recordReader({ linked: flag, combined: ladder, singles: ladder, doubles: ladder }),
      ),
    }),
  ),
  new_clears: listOf(recordReader<DayClear>({ ...dayScore, filled_slot: flag })),
  upscores: listOf(recordReader<DayUpscore>({ ...dayScore, previous_score: figure })),
  awards: listOf(recordReader({ name: text })),
  plays: listOf(
    recordReader<DayPlay>({
      ...songChart,
      grade: text,
      jacket_url: text,
      plate: text,
      played_at_utc: text,
      judgements: figures,
      has_replay: flag,
      filled_slot: flag,
    }),
  ),
});

/** Null for a day on which nothing was recorded. */
export const playerDayQuery = (userId: string, date: string) =>
  queryOptions({
    queryKey: ["explore-day", userId, date],
    // The answer wraps the day in a field of its own. An empty field becomes null and not
    // undefined, which the query library does not accept as data. With an empty user id or date
    // the query stays disabled.
    queryFn: async () => {
      const { day } = recordFrom(await exploreApi.day({ userId, date }));
      return day ? readDay(recordFrom(day)) : null;
    },
    enabled: userId !== "" && date !== "",
  });
