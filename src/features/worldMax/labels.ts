import type { WorldMaxGameVersion } from "@/api/records/worldMax";
import { ageLabel } from "@/lib/time/ages";
import { dayAndMonth, formatDate } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";

/** How long ago a venue was confirmed, or a comment written. */
export function reportAge(value: string | null | undefined, now: number) {
  if (!value) return "not yet verified";
  const time = readTime(value);
  if (Number.isNaN(time)) return "recently";
  const isThisYear = new Date(time).getFullYear() === new Date(now).getFullYear();
  const later = () => (isThisYear ? dayAndMonth(time) : formatDate(value));
  return ageLabel(time, now, { justNow: "just now", suffix: " ago", days: 7, later });
}

export const priceLabel = (price: string | null | undefined) => price?.trim() || "Price not added";

/** Other values are unconfirmed, too. */
export const INSTALLATION_STATUS: Record<string, string> = {
  active: "Playable",
  temporarily_offline: "Temporarily offline",
  removed: "Removed",
  unknown: "Status unconfirmed",
};

export const activeStatus = (status: string | null | undefined) =>
  INSTALLATION_STATUS[status ?? ""] ?? "Status unconfirmed";

export const displayVersionName = ({ short_name, name, code }: WorldMaxGameVersion) =>
  short_name || name || code;

/** "12 Example Road, London, United Kingdom", of what is known. */
export const addressLine = (...parts: readonly (string | null | undefined)[]) =>
  parts.filter(Boolean).join(", ");

/** Newest first, as versions are offered everywhere. */
export const versionsInOrder = (versions: readonly WorldMaxGameVersion[]) =>
  [...versions].sort(
    (a, b) =>
      (b.release_year ?? 0) - (a.release_year ?? 0) || (a.sort_order ?? 0) - (b.sort_order ?? 0),
  );
