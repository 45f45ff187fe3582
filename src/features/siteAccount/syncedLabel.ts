import { roundedAge } from "@/lib/time/ages";
import { readTime } from "@/lib/time/instants";

/** How long ago the service read the score site. Its times have no zone, and are in UTC. */
export function syncedLabel(at: string | null | undefined, now = Date.now()) {
  if (!at) return "Live from PIUGAME";
  const time = readTime(`${at}Z`);
  if (Number.isNaN(time)) return "Updated";
  return `Updated ${roundedAge(time, now, { justNow: "just now", hours: 48 })}`;
}
