/*
 * Turns achievement records into form values, checks what was typed and builds the body a tier is
 * sent with. The checks return a message when they refuse and `false` when they pass; an existing
 * record as second argument waives what only a new one needs.
 */
import { appendPickedImage, appendTexts } from "@/api/forms";
import type { AchievementSeries, AdminAchievementTier } from "@/api/records/adminAchievements";
import { readWhole } from "@/lib/numbers";
import type { PickedImage } from "@/platform/images";

/** What a key may consist of, while it is typed. */
export const achievementKey = (text: string) => text.toLowerCase().replace(/[^a-z0-9_-]/g, "");

export const seriesValues = (series?: AchievementSeries) => ({
  key: series?.key ?? "",
  name: series?.name ?? "",
  description: series?.description ?? "",
});

export type SeriesValues = ReturnType<typeof seriesValues>;

export const checkSeries = ({ key, name }: SeriesValues, series?: AchievementSeries) =>
  !(name.trim() && (series || key)) && "A unique key and display name are required.";

/**
 * The image starts as null even for a tier that has one, so an image among the values was picked
 * in this form.
 */
export const tierValues = (tier?: AdminAchievementTier) => ({
  name: tier?.name ?? "",
  description: tier?.description ?? "",
  threshold: String(tier?.threshold ?? ""),
  image: null as PickedImage | null,
});

type TierValues = ReturnType<typeof tierValues>;

export function checkTier({ name, threshold, image }: TierValues, tier?: AdminAchievementTier) {
  if (!name.trim() || readWhole(threshold) < 1) {
    return "Tier name and a positive threshold are required.";
  }
  return !tier && !image && "Choose a badge image for a new tier.";
}

export const tierFields = ({ name, description, threshold }: TierValues) => ({
  name: name.trim(),
  description: description.trim(),
  threshold: readWhole(threshold),
});

export function tierForm(values: TierValues) {
  const form = new FormData();
  appendTexts(form, tierFields(values), ["name", "description", "threshold"]);
  // Without a new picture the entry is left out, and an edited tier keeps the one it has.
  if (values.image) appendPickedImage(form, "image", values.image, "badge.jpg");
  return form;
}
