/*
 * Opens what a story points to, by matching its path to a page of the app and otherwise going to
 * its web address.
 */
import type { StoryItem } from "@/api/records/stories";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { openWebLink } from "@/shell/openWebLink";
import { createPathReader } from "@/shell/pathReader";

/**
 * The patterns are tied to the start only, so a query or a longer path still matches.
 */
export const routeForStoryPath = createPathReader([
  [/^\/songs?\/chart\/(\d+)/, links.song],
  [/^\/song\/(\d+)/, links.song],
  [/^\/list\/(\d+)/, links.list],
  [/^\/tournament\/(\d+)/, links.tournament],
  [/^\/profile\/([^/?#]+)/, (id) => links.profile({ id })],
  [/^\/live\/([^/?#]+)/, links.live],
]);

export const hasLink = ({ link }: StoryItem) => !!(link?.path || link?.url);

/** A page of the app comes before a web address. */
export function openStoryLink({ link, fallback_path, fallback_url }: StoryItem) {
  // `fallback_path` counts only when the link has no path. A path that fits no page leads on to
  // the web address.
  const page = routeForStoryPath((link?.path || fallback_path || "").trim());
  if (page) openPath(page);
  else void openWebLink(link?.url || fallback_url);
}
