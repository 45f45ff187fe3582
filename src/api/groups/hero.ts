/*
 * Lists the home screen's slides and creates, changes or deletes them. Creating and updating both
 * go through buildHeroFormData, since a form can hold the image file next to the texts.
 */
import { type Id, path } from "../address";
import type { ApiClient } from "../client";
import { appendFile, appendFlags, appendTexts, type Upload } from "../forms";
import type { HeroSlide } from "../records/announcements";

/** Fields that aren't sent keep their values. */
export type HeroSlideFields = {
  title?: string;
  subtitle?: string;
  link?: string;
  cta_label?: string;
  sort_order?: number;
  slug?: string;
  active?: boolean;
  image?: Upload;
};

/**
 * Fields are picked by name, so a new field of HeroSlideFields is never sent until it's added to
 * one of these lists. sort_order goes with the texts although it's a number.
 */
export function buildHeroFormData(slide: HeroSlideFields) {
  const form = new FormData();
  appendTexts(form, slide, ["title", "subtitle", "link", "cta_label", "sort_order", "slug"]);
  appendFlags(form, slide, ["active"]);
  // Without a new image the form has no `image` field, and an update keeps the present picture.
  if (slide.image) appendFile(form, "image", slide.image, "hero.jpg");
  return form;
}

/** The slides at the top of the home screen. */
export const createHeroApi = (client: ApiClient) => ({
  slides: () => client.request<HeroSlide[]>("/api/hero"),
  allSlides: () => client.request<HeroSlide[]>("/api/hero/all"),
  create: (slide: HeroSlideFields) =>
    client.request("/api/hero", {
      method: "POST",
      body: buildHeroFormData(slide),
      timeoutMs: 30_000,
    }),
  update: (slideId: Id, slide: HeroSlideFields) =>
    client.request(path`/api/hero/${slideId}`, {
      method: "PUT",
      body: buildHeroFormData(slide),
      timeoutMs: 30_000,
    }),
  delete: (slideId: Id) => client.request(path`/api/hero/${slideId}`, { method: "DELETE" }),
});
