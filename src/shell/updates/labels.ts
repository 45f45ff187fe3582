import { readTime } from "@/lib/time";

const kb = 1024;
const mb = kb * kb;

export function formatBytes(bytes: number | undefined) {
  if (!bytes) return "—";
  if (bytes < kb) return `${bytes} B`;
  if (bytes < mb) return `${Math.round(bytes / kb)} KB`;
  return `${(Math.round((bytes / mb) * 10) / 10).toFixed(1)} MB`;
}

/** The day in the phone's own language; nothing when it can't be read. */
export function formatReleased(releasedAt: string | undefined) {
  const time = readTime(releasedAt);
  if (Number.isNaN(time)) return "";
  return new Date(time).toLocaleDateString(undefined, {
    month: "short",
    day: "numeric",
    year: "numeric",
    // A day without a time is that day everywhere.
    timeZone: releasedAt?.includes(":") ? undefined : "UTC",
  });
}
