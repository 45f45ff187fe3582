import { links } from "@/shell/links";

/** The pages that a card in a chat may open. */
const routes: readonly (readonly [pattern: RegExp, page: (id: string) => string])[] = [
  [/^\/songs?\/chart\/(\d+)/, links.song],
  [/^\/song\/(\d+)/, links.song],
  [/^\/list\/(\d+)/, links.list],
  [/^\/tournament\/(\d+)/, links.tournament],
  [/^\/profile\/([^/?#]+)/, (id) => links.profile({ id })],
  [/^\/skill\/([^/?#]+)/, links.skill],
];

/** The page for a path from a message; null for all other paths. */
export function routeForEmbedPath(path: string | null | undefined) {
  if (!path) return null;
  const address = path.startsWith("/") ? path : `/${path}`;
  for (const [pattern, page] of routes) {
    const found = pattern.exec(address)?.[1];
    if (found) return page(plain(found));
  }
  return null;
}

/** Part of a path as text. Paths that people have written may hold a stray "%". */
function plain(segment: string) {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}
