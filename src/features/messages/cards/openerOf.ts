import { routeForEmbedPath } from "@/kit/embeds/embedRoutes";
import { publicLink } from "@/kit/score/publicLink";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { openWebLink } from "@/shell/openWebLink";
import { createPathReader } from "@/shell/pathReader";

/** What the feed and the stories share. */
const feedPage = createPathReader([
  [/^\/post\/(\d+)/, links.post],
  [/^\/upscore\/(\d+)/, links.upscore],
  [/^\/clear\/(\d+)/, links.clear],
  [/^\/live\/([^/?#]+)/, links.live],
]);

/** A weekly challenge score has its page on the website only. */
const websitePage = createPathReader([
  [/^\/weekly-play\/(\d+)/, (id) => publicLink("weekly-play", id)],
]);

type Paths = { chartPath?: string | null; path?: string | null };

/** What a press on a card does; nothing if it leads nowhere. */
export function openerOf({ chartPath, path }: Paths) {
  const address = chartPath || path;
  const page = routeForEmbedPath(address) ?? feedPage(address);
  if (page) return () => openPath(page);
  const site = websitePage(address);
  return site ? () => void openWebLink(site) : undefined;
}
