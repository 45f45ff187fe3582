import { routeForEmbedPath } from "@/kit/embeds/embedRoutes";
import { links } from "@/shell/links";
import { createPathReader } from "@/shell/pathReader";

/** What the feed shares. */
const feedPage = createPathReader([
  [/^\/post\/(\d+)/, links.post],
  [/^\/upscore\/(\d+)/, links.upscore],
  [/^\/clear\/(\d+)/, links.clear],
]);

type Paths = { chartPath?: string | null; path?: string | null };

/** The page that a card opens; null if it leads nowhere. */
export function cardPage({ chartPath, path }: Paths) {
  const address = chartPath || path;
  return routeForEmbedPath(address) ?? feedPage(address);
}
