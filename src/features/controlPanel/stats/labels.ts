/*
 * Words the report's values for the stats pages. Most helpers take `unknown` and turn it into text
 * or a number before anything else, so a missing or misshapen value still gives a string to show.
 * Labels also serve as keys: levelsByMode groups by what modeInWords returns.
 */
import { formatNumber, oneDecimal } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { writtenDay, writtenMonth } from "@/lib/time/dates";
import { readTime } from "@/lib/time/instants";
import { ukClock, ukTodayKey } from "@/lib/time/venueClock";

/*
 * Days, modes and the like may come in any form: an odd one is shown as it is, and takes no page down.
 */

/** 999, 1.2k, 12k, 3.4M, 1.5B. */
export function compactTotal(value: unknown) {
  // The largest unit is tried first, since each test has only a lower bound; in another order 1.5
  // billion would stop at a smaller unit.
  const number = readNumber(value);
  if (number >= 1e9) return `${oneDecimal(number / 1e9)}B`;
  if (number >= 1e6) return `${oneDecimal(number / 1e6)}M`;
  if (number >= 1e4) return `${Math.round(number / 1e3)}k`;
  return number >= 1e3 ? `${oneDecimal(number / 1e3)}k` : String(number);
}

/** "1,234 plays". */
export const counted = (count: unknown, one: string, many = `${one}s`) =>
  `${formatNumber(count)} ${Math.abs(readNumber(count)) === 1 ? one : many}`;

export function reportDay(day: unknown, withYear = true) {
  // Nothing sent reads "Unavailable". Text that is no valid day, such as "2026-13-01", is shown as
  // it came, cut to ten characters.
  const text = String(day ?? "");
  return text ? (writtenDay(text, withYear) ?? text.slice(0, 10)) : "Unavailable";
}

export const monthLabel = (month: unknown) => writtenMonth(String(month ?? ""));

/** "24 Jul 2026, 18:05" by the venue's clock. */
export function dateTimeLabel(value: string | null | undefined) {
  if (!value) return "Never";
  // A time that cannot be read comes back as NaN, and the text is then shown as sent: "soon" stays
  // "soon".
  const time = readTime(value);
  return Number.isNaN(time) ? value : `${writtenDay(ukTodayKey(time))}, ${ukClock(time)}`;
}

export function modeInWords(mode: unknown) {
  const text = String(mode ?? "");
  // Dropping all but letters makes "co_op" and "Co-Op" one word, "coop". "s" and "d" must match
  // the whole word, so a mode that merely begins with one keeps its own name.
  const word = text.toLowerCase().replace(/[^a-z]/g, "");
  if (word === "s" || word.startsWith("single")) return "Single";
  if (word === "d" || word.startsWith("double")) return "Double";
  return word.includes("coop") ? "Co-Op" : text || "Other";
}

/** "recently_played" → "Recently Played". */
export const syncTypeLabel = (type: unknown) =>
  String(type ?? "")
    .replaceAll("_", " ")
    .replace(/(^|\s)\S/g, (start) => start.toUpperCase());

export const accountHandle = (username: string | null | undefined) =>
  username ? `@${username}` : "Deleted account";

/** "12 / 340": of 7 days, and of 30. */
export const weekAndMonth = (week: unknown, month: unknown) =>
  `${formatNumber(week)} / ${formatNumber(month)}`;
