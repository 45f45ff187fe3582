import { queryOptions } from "@tanstack/react-query";
import type { AdminShoe } from "@/api/records/adminShoes";
import { adminApi } from "@/api/registry";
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

export async function fetchShoes(q: string, page: number) {
  const answer = recordFrom(await adminApi.shoes.list({ q, page, limit: 12 }));
  return {
    shoes: recordsIn(answer.results).map(readShoe),
    total: readNumber(answer.total),
    pages: readNumber(answer.total_pages),
  };
}

export const shoesQuery = (term: string, page: number) =>
  queryOptions({
    queryKey: ["admin-shoes", term, page],
    queryFn: () => fetchShoes(term, page),
    staleTime: 0,
  });
