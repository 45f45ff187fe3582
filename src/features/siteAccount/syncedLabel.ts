import { readTime } from "@/lib/time";

/** How long ago the service read the score site. Its times have no zone, and are in UTC. */
export function syncedLabel(at: string | null | undefined, now = Date.now()) {
  if (!at) return "Live from PIUGAME";
  const time = readTime(`${at}Z`);
  if (Number.isNaN(time)) return "Updated";
  const minutes = Math.max(0, Math.round((now - time) / 60_000));
  if (minutes < 1) return "Updated just now";
  if (minutes < 60) return `Updated ${minutes}m ago`;
  const hours = Math.round(minutes / 60);
  return hours < 48 ? `Updated ${hours}h ago` : `Updated ${Math.round(hours / 24)}d ago`;
}
