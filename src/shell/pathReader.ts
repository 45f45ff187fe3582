/** Which pages the paths in some kind of content may open. The pattern's first group is the page's id. */
type AllowedPaths = readonly (readonly [pattern: RegExp, page: (id: string) => string])[];

/** Finds the page for a path that came with content. All paths that aren't on the list lead nowhere. */
export const createPathReader = (allowed: AllowedPaths) => (path: string | null | undefined) => {
  if (!path) return null;
  const address = path.startsWith("/") ? path : `/${path}`;
  for (const [pattern, page] of allowed) {
    const found = pattern.exec(address);
    if (found) return page(plain(found[1] ?? ""));
  }
  return null;
};

/** Part of a path as text. Paths that people have written may hold a stray "%". */
function plain(segment: string) {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}
