import { links } from "@/shell/links";
import { createPathReader } from "@/shell/pathReader";

/** The page for a path from a message; null for all other paths. */
export const routeForEmbedPath = createPathReader([
  [/^\/songs?\/chart\/(\d+)/, links.song],
  [/^\/song\/(\d+)/, links.song],
  [/^\/list\/(\d+)/, links.list],
  [/^\/tournament\/(\d+)/, links.tournament],
  [/^\/profile\/([^/?#]+)/, (id) => links.profile({ id })],
  [/^\/skill\/([^/?#]+)/, links.skill],
]);
