/*
 * Reads all hero slides for the control panel: the answer becomes a list, and each record of it
 * passes through one reader before it is cached.
 */
import { queryOptions } from "@tanstack/react-query";
import type { HeroSlide } from "@/api/records/announcements";
import { heroApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { listFrom } from "@/lib/records";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "admin-hero-slides": [];
  }
}

const readSlide = recordReader<HeroSlide>({
  title: text,
  subtitle: text,
  link: text,
  cta_label: text,
  image: text,
});

/**
 * Exported beside the query, so that slides can also be read without the cache.
 */
export const readSlides = async () => listFrom(await heroApi.allSlides()).map(readSlide);

export const allSlidesQuery = queryOptions({
  queryKey: ["admin-hero-slides"],
  queryFn: readSlides,
});
