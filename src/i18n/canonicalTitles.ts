import { lookupKey } from "./lookupKey";
import { songTitleAliases } from "./songTitleAliases";

/** If two aliases have the same key, the first one wins. */
export function aliasMap(aliases: Record<string, string>) {
  const map = new Map<string, string>();
  for (const [alias, title] of Object.entries(aliases)) {
    const key = lookupKey(alias);
    const canonical = title.trim();
    if (key && canonical && lookupKey(canonical) !== key && !map.has(key)) map.set(key, canonical);
  }
  return map;
}

type Title = string | number | null | undefined;

export function resolveTitle(map: ReadonlyMap<string, string>, title: Title) {
  // Some titles are numbers, and may be sent as such.
  let text = String(title ?? "").trim();
  const passed = new Set<string>();
  for (;;) {
    const key = lookupKey(text);
    const next = map.get(key);
    // Stops at a circular alias.
    if (next === undefined || passed.has(key)) return text;
    passed.add(key);
    text = next;
  }
}

const aliases = aliasMap(songTitleAliases);

/** The catalogue's English title for any spelling of it. */
export const toCanonicalSongTitle = (title: Title) => resolveTitle(aliases, title);
