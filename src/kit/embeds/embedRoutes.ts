/** The pages that a card in a chat may open. */
const routes: readonly (readonly [pattern: RegExp, page: string])[] = [
  [/^\/songs?\/chart\/(\d+)/, "/song/"],
  [/^\/song\/(\d+)/, "/song/"],
  [/^\/list\/(\d+)/, "/list/"],
  [/^\/tournament\/(\d+)/, "/tournament/"],
  [/^\/profile\/([^/?#]+)/, "/profile/"],
  [/^\/skill\/([^/?#]+)/, "/skill/"],
];

/** The page for a path from a message; null for all other paths. */
export function routeForEmbedPath(path: string | null | undefined) {
  if (!path) return null;
  const address = path.startsWith("/") ? path : `/${path}`;
  for (const [pattern, page] of routes) {
    const found = pattern.exec(address)?.[1];
    if (found) return page + found;
  }
  return null;
}
