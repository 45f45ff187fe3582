/** What a card may open: the beginnings of addresses, and the pages that they stand for. */
const routes: readonly (readonly [pattern: RegExp, page: string])[] = [
  [/^\/songs?\/chart\/(\d+)/, "/song/"],
  [/^\/song\/(\d+)/, "/song/"],
  [/^\/list\/(\d+)/, "/list/"],
  [/^\/tournament\/(\d+)/, "/tournament/"],
  [/^\/profile\/([^/?#]+)/, "/profile/"],
  [/^\/skill\/([^/?#]+)/, "/skill/"],
];

/** The page behind an address that came with a message; none for any other address. */
export function routeForEmbedPath(path: string | null | undefined) {
  if (!path) return null;
  const address = path.startsWith("/") ? path : `/${path}`;
  for (const [pattern, page] of routes) {
    const found = pattern.exec(address)?.[1];
    if (found) return page + found;
  }
  return null;
}
