import type { HeroSlide, Notice } from "@/api/records/announcements";
import type { Endpoints } from "../call.ts";
import { noticesOf, slidesOf } from "../world/announcements.ts";

/** What administrators tell everybody on the home page. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/api/hero", (c) => {
    const address = (path?: string | null) => path && new URL(path, c.req.url).href;
    const slides = slidesOf(world())
      .filter(({ active }) => active)
      .sort((a, b) => Number(a.sort_order) - Number(b.sort_order));
    return c.json(
      slides.map(
        (slide): HeroSlide => ({
          ...slide,
          image: address(slide.image),
          image_mobile: address(slide.image_mobile),
        }),
      ),
    );
  });

  app.get("/api/notices", (c) =>
    c.json(
      [...noticesOf(world())].sort(
        (a, b) =>
          Number(b.pinned) - Number(a.pinned) ||
          String(b.created_at).localeCompare(String(a.created_at)),
      ) satisfies Notice[],
    ),
  );
};
