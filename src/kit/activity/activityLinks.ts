/*
 * Translates the link of an activity into a path of the app, or null without a known page and an
 * id.
 */
import { links } from "@/shell/links";

/** The pages by the first segment of an activity's link. */
const activityPages = new Map<string, (id: string) => string>([
  ["post", links.post],
  ["profile", (id) => links.profile({ id })],
  ["song", links.song],
  ["tournament", links.tournament],
  ["duel", links.battle],
  ["live", links.live],
  ["upscore", links.upscore],
  ["clear", links.clear],
]);

export function mapActivityLink(link: string | null | undefined) {
  // "/song/12/extra" gives "song" and "12"; the rest is ignored.
  const [kind = "", id] = (link ?? "").replace(/^\//, "").split("/");
  const page = activityPages.get(kind);
  return page && id ? page(id) : null;
}
