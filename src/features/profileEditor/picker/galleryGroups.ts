/*
 * Turns flat lists of gallery files into titled groups of labelled entries, and groups into the
 * rows of one list. Titles and labels are derived from the file names: a prefix tells the tier,
 * and what follows it becomes the label. The results fit together in one direction, from grouping
 * through `searchGroups` to `pickerRows`. A search drops the `collapsible` mark, so what it finds
 * comes out as tiles and never folded.
 */
import type { GalleryAsset } from "@/api/records/gallery";

/**
 * `searchKey` is the label in small letters, made once so that a search needn't convert it again.
 */
export type GalleryEntry = { asset: GalleryAsset; label: string; searchKey: string };

export type GalleryGroup = {
  title: string;
  entries: readonly GalleryEntry[];
  /** Shown as one button until it is opened. */
  collapsible?: boolean;
};

/**
 * The order here is the order of the groups. No prefix is the beginning of another, so a file fits
 * one tier at most.
 */
const SPRITE_TIER_PREFIXES = [
  ["special-", "Special"],
  ["legendary-", "Legendary"],
  ["epic-", "Epic"],
  ["rare-", "Rare"],
] as const;

/** "fire-drake" → "Fire Drake" */
export const prettify = (text: string) =>
  text.replace(/-/g, " ").replace(/\b\w/g, (letter) => letter.toUpperCase());

/**
 * A text that doesn't start with the prefix comes back unchanged.
 */
const without = (text: string, prefix: string) =>
  text.startsWith(prefix) ? text.slice(prefix.length) : text;

/**
 * `hero-rare-owl.PNG` without `hero-` becomes `rare-owl`; the ending goes in capitals, too.
 */
const stemOf = (file: string, prefix: string) => without(file, prefix).replace(/\.png$/i, "");

const entryOf = (asset: GalleryAsset, label: string): GalleryEntry => ({
  asset,
  label,
  searchKey: label.toLowerCase(),
});

/** By rarity. The many variants of one figure, which have no names, come last. */
export function groupSprites(sprites: readonly GalleryAsset[]): GalleryGroup[] {
  const icons: GalleryEntry[] = [];
  const variants: GalleryEntry[] = [];
  // Built anew for each call, as the loop below pushes into these arrays.
  const tiers = SPRITE_TIER_PREFIXES.map(([prefix, title]) => ({
    prefix,
    title,
    entries: [] as GalleryEntry[],
  }));
  for (const asset of sprites) {
    const stem = stemOf(asset.file, "hero-");
    const tier = tiers.find(({ prefix }) => stem.startsWith(prefix));
    // Eight hexadecimal digits in small letters mark a variant, and more text may follow them.
    // With capitals the file goes on to the tiers and then to the icons.
    if (/^piu-[\da-f]{8}/.test(stem)) {
      // The number is the place among the variants in this list, so it shifts when the list
      // changes. Don't store it as a name.
      variants.push(entryOf(asset, `Revaru #${variants.length + 1}`));
    } else if (tier) {
      tier.entries.push(entryOf(asset, prettify(without(stem, tier.prefix))));
    } else icons.push(entryOf(asset, prettify(stem)));
  }
  const named = tiers.map(({ title, entries }) => ({ title, entries }));
  const rest = [...named, { title: "Revaru", entries: variants, collapsible: true }];
  // The icons lead even when there are none, while other groups are left out when empty.
  return [{ title: "Dojo icons", entries: icons }, ...rest.filter(({ entries }) => entries.length)];
}

export function groupHabitats(habitats: readonly GalleryAsset[]): GalleryGroup[] {
  const named = habitats.map((asset) => {
    const stem = stemOf(asset.file, "habitat-");
    const isSpecial = stem.startsWith("special-");
    return { isSpecial, entry: entryOf(asset, prettify(without(stem, "special-"))) };
  });
  // Filtering keeps the order of the files within both groups.
  const those = (special: boolean) =>
    named.filter(({ isSpecial }) => isSpecial === special).map(({ entry }) => entry);
  return [
    { title: "Habitats", entries: those(false) },
    { title: "Special", entries: those(true) },
  ].filter(({ entries }) => entries.length);
}

/** "habitat-special-lava-lake.png" → "lava lake" */
export const backdropLabel = (file: string) =>
  without(stemOf(file, "habitat-"), "special-").replace(/-/g, " ");

/** The groups with the entries that match, all of them open. Without a search text they stay as they are. */
export function searchGroups(
  groups: readonly GalleryGroup[],
  search: string,
): readonly GalleryGroup[] {
  // The text has to occur in a label as one piece: "fire dr" finds "Fire Drake", but "drake fire"
  // doesn't.
  const words = search.trim().toLowerCase();
  if (!words) return groups;
  return groups
    .map(({ title, entries }) => ({
      title,
      entries: entries.filter(({ searchKey }) => searchKey.includes(words)),
    }))
    .filter(({ entries }) => entries.length);
}

/**
 * A folded row carries the entries of its whole group, a row of tiles just its own share. Seven
 * entries at three per row give a heading with the count 7 and rows of 3, 3 and 1.
 */
export type PickerRow =
  | { kind: "heading"; title: string; count: number }
  | { kind: "folded"; entries: readonly GalleryEntry[] }
  | { kind: "tiles"; entries: readonly GalleryEntry[] };

/** The groups as the rows of one list, with `perRow` tiles side by side. */
export const pickerRows = (groups: readonly GalleryGroup[], perRow: number, isOpen: boolean) =>
  groups.flatMap(({ title, entries, collapsible }): PickerRow[] => [
    { kind: "heading", title, count: entries.length },
    ...(collapsible && !isOpen
      ? [{ kind: "folded", entries } as const]
      : Array.from({ length: Math.ceil(entries.length / perRow) }, (_, row) => ({
          kind: "tiles" as const,
          entries: entries.slice(row * perRow, (row + 1) * perRow),
        }))),
  ]);
