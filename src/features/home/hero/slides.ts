import { clamp } from "@/lib/numbers";
import { openPath } from "@/shell/openPath";
import { openWebLink } from "@/shell/openWebLink";

export const slideHeight = (width: number) => Math.round(clamp(0.56 * width, 180, 260));

/** One past the last is the first, one before the first is the last. */
export const wrapIndex = (index: number, count: number) => ((index % count) + count) % count;

/** Web addresses open outside of the app; everything else is a path in it. */
export function openSlideLink(link: string | null | undefined) {
  const address = (link ?? "").trim();
  if (/^https?:\/\//i.test(address)) void openWebLink(address);
  else if (address) openPath(address);
}
