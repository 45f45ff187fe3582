/*
 * Defines the query for the announcements: the answer is taken as a list, and its entries go
 * through `readSlide` before the carousel sees them.
 */
import { queryOptions } from "@tanstack/react-query";
import type { HeroSlide } from "@/api/records/announcements";
import { heroApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "hero-slides": [];
  }
}

/**
 * Lists the six text fields the card uses. `id`, the carousel's key, has no reader here.
 */
const readSlide = recordReader<HeroSlide>({
  title: text,
  subtitle: text,
  image: text,
  image_mobile: text,
  link: text,
  cta_label: text,
});

export const heroSlidesQuery = queryOptions({
  queryKey: ["hero-slides"],
  queryFn: async () => listFrom(await heroApi.slides()).map(readSlide),
  staleTime: 60_000,
});
