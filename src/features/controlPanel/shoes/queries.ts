/*
 * Reads the admin shoe catalogue in pages, for display and for searches across pages, and adjusts
 * a cached page after a change.
 */
import { queryOptions } from "@tanstack/react-query";
import type { AdminShoe } from "@/api/records/adminShoes";
import { adminApi } from "@/api/registry";
import { findInPages } from "@/kit/admin/findInPages";
import { readNumber } from "@/lib/numbers";
import { recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "admin-shoes": [term: string, page: number];
  }
}

const readShoe = recordReader<AdminShoe>({
  make: text,
  model: text,
  colorway: text,
  image_data: text,
  photo_url: text,
});

/**
 * Shared by the request and withShoes, whose page count would be wrong if the two differed.
 */
const pageSize = 12;

async function fetchShoes(q: string, page: number, limit = pageSize) {
  const answer = recordFrom(await adminApi.shoes.list({ q, page, limit }));
  return {
    shoes: recordsIn(answer.results).map(readShoe),
    total: readNumber(answer.total),
    pages: readNumber(answer.total_pages),
  };
}

export const findShoes = (isIt: (shoe: AdminShoe) => boolean, model = "") =>
  findInPages(isIt, [model.trim(), ""], async (search, page) => {
    // Larger pages mean fewer requests; the page count handed on belongs to this size of 100, not
    // to the list on screen.
    const { shoes, pages } = await fetchShoes(search, page, 100);
    return { items: shoes, pages };
  });

type ShoePage = Awaited<ReturnType<typeof fetchShoes>>;

export const shoesQuery = (term: string, page: number) =>
  queryOptions({
    queryKey: ["admin-shoes", term, page],
    queryFn: () => fetchShoes(term, page),
    staleTime: 0,
  });

/** A page once its entries are changed, or one of them is deleted. */
export function withShoes(
  page: ShoePage,
  change: (shoes: readonly AdminShoe[]) => readonly AdminShoe[],
) {
  const shoes = change(page.shoes);
  // One deletion on a page of 12, with 49 entries in all: 49 + 11 − 12 = 48, and the pages fall
  // from 5 to 4.
  const total = page.total + shoes.length - page.shoes.length;
  return { shoes, total, pages: Math.ceil(total / pageSize) };
}
