/*
 * Fetches the queue of pending skill suggestions and brings each answer into a steady shape before
 * the panel sees it. fetchReviews serves both the paged query and the search for a single
 * suggestion, so both read records and count pages alike. withoutReview then corrects a page that
 * is already loaded, without asking the service again.
 */
import { queryOptions } from "@tanstack/react-query";
import { type Id, isSameId } from "@/api/address";
import type { SkillReview } from "@/api/records/adminSongs";
import type { SkillChip } from "@/api/records/songs";
import { songAdminApi } from "@/api/registry";
import { findInPages } from "@/kit/admin/findInPages";
import { readNumber } from "@/lib/numbers";
import { listOf, recordOf, recordReader, text } from "@/lib/recordReader";
import { listFrom, recordFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "skill-reviews": [page: number];
  }
}

const readChip = recordReader<SkillChip>({ slug: text, name: text });
/**
 * A chip without a name is shown by its slug: an empty name with the slug "jumps" becomes "jumps".
 */
const chips = listOf<SkillChip>((chip) => {
  const { name, ...clean } = readChip(chip);
  return { ...clean, name: name || clean.slug };
});
const readReview = recordReader<SkillReview>({
  chart: recordOf(recordReader<NonNullable<SkillReview["chart"]>>({ title: text, artist: text })),
  current_skills: chips,
  skills: chips,
  proposer: recordOf(recordReader<NonNullable<SkillReview["proposer"]>>({ username: text })),
});

const pageSize = 25;

/**
 * An empty queue still has one page, so the panel never turns to page 0. 25 suggestions make one
 * page and 26 make two.
 */
export const pagesOf = (total: number) => Math.max(1, Math.ceil(total / pageSize));

async function fetchReviews(page: number) {
  // Pages count from 1 and offsets from 0, so page 3 asks from 50 on. This also stands in when the
  // answer names no offset.
  const asked = (page - 1) * pageSize;
  const answer = recordFrom(await songAdminApi.pendingChartSkillSuggestions(pageSize, asked));
  return {
    suggestions: listFrom(answer.suggestions).map(readReview),
    total: readNumber(answer.total),
    offset: readNumber(answer.offset ?? asked),
  };
}

export type SkillReviewPage = Awaited<ReturnType<typeof fetchReviews>>;

/** The suggestion alone, or nothing once it is reviewed. */
export const findReview = (id: Id) =>
  findInPages<SkillReview>(
    (each) => isSameId(each.id, id),
    [""],
    async (_, page) => {
      const { suggestions, total } = await fetchReviews(page);
      return { items: suggestions, pages: pagesOf(total) };
    },
  );

export const skillReviewsQuery = (page: number) =>
  queryOptions({ queryKey: ["skill-reviews", page], queryFn: () => fetchReviews(page) });

/** The queue once a suggestion is reviewed. */
export function withoutReview(queue: SkillReviewPage, id: Id): SkillReviewPage {
  const suggestions = queue.suggestions.filter((each) => !isSameId(each.id, id));
  // The same object is returned when the suggestion isn't on this page, and its total stays
  // untouched. That also keeps a second call for the same id from lowering the total twice.
  if (suggestions.length === queue.suggestions.length) return queue;
  return { ...queue, suggestions, total: queue.total - 1 };
}
