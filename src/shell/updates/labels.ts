import { readTime } from "@/lib/time";

const kb = 1024;
const mb = kb * kb;

export function formatBytes(bytes: number | undefined) {
  if (!bytes) return "—";
  if (bytes < kb) return `${bytes} B`;
  if (bytes < mb) return `${Math.round(bytes / kb)} KB`;
  return `${(Math.round((bytes / mb) * 10) / 10).toFixed(1)} MB`;
}

/** The date in the phone's language, or an empty text if it can't be parsed. */
export function formatReleased(releasedAt: string | undefined) {
  const time = readTime(releasedAt);
  if (Number.isNaN(time)) return "";
  return new Date(time).toLocaleDateString(undefined, {
    month: "short",
    day: "numeric",
    year: "numeric",
    // A date without a time is the same day in every time zone.
    timeZone: releasedAt?.includes(":") ? undefined : "UTC",
  });
}
