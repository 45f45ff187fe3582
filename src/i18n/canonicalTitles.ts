import { lookupKey } from "./lookupKey";
import { songTitleAliases } from "./songTitleAliases";

export { lookupKey as normalizeLookup };

/** Of two aliases that read alike, the first one counts. */
export function aliasMap(aliases: Record<string, string>) {
  const map = new Map<string, string>();
  for (const [alias, title] of Object.entries(aliases)) {
    const key = lookupKey(alias);
    const canonical = title.trim();
    if (key && canonical && lookupKey(canonical) !== key && !map.has(key)) map.set(key, canonical);
  }
  return map;
}

export function resolveTitle(map: ReadonlyMap<string, string>, title: string | null | undefined) {
  let text = (title ?? "").trim();
  const passed = new Set<string>();
  for (;;) {
    const key = lookupKey(text);
    const next = map.get(key);
    // Aliases that lead in a circle end where it closes.
    if (next === undefined || passed.has(key)) return text;
    passed.add(key);
    text = next;
  }
}

const aliases = aliasMap(songTitleAliases);

/** The one English title of the catalogue for any way in which a song's title reaches the app. */
export const toCanonicalSongTitle = (title: string | null | undefined) =>
  resolveTitle(aliases, title);
