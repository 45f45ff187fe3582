import { readNumber } from "./numbers";

/**
 * Added to the options of each format, for phones in Arabic, Persian and the like: not everybody who is sent a score knows
 * their digits, and "4 / 10" would read as 10 / 4.
 */
export const latinDigits: Pick<Intl.NumberFormatOptions, "numberingSystem"> =
  new Intl.NumberFormat().format(0) === "0" ? {} : { numberingSystem: "latn" };

const formats = new Map<number | undefined, Intl.NumberFormat>();

/** Making a format takes far longer than using it, and lists write a lot of figures. */
function formatOf(decimals: number | undefined) {
  const known = formats.get(decimals);
  if (known) return known;
  const fixed = decimals !== undefined && {
    minimumFractionDigits: decimals,
    maximumFractionDigits: decimals,
  };
  const format = new Intl.NumberFormat(undefined, { ...latinDigits, ...fixed });
  formats.set(decimals, format);
  return format;
}

/**
 * A figure that may be missing, as the phone's language writes it: a dash for anything that isn't a number, even a
 * text. Without `decimals` it keeps up to three.
 */
export const fmtNum = (value: unknown, decimals?: number) =>
  typeof value === "number" && Number.isFinite(value) ? formatOf(decimals).format(value) : "—";

/** A score or a count, which may come as text. What is missing counts as 0. */
export const formatNumber = (value: unknown, decimals?: number) =>
  formatOf(decimals).format(readNumber(value));

const english = new Intl.NumberFormat("en-GB", { maximumFractionDigits: 0 });

/** "987,206", on every phone: for pages whose words are English, whatever the phone's language. */
export const englishNumber = (value: unknown) => english.format(readNumber(value));

/** "2.0". Halves go up, which `toFixed` alone doesn't promise. */
export const oneDecimal = (value: unknown) => (Math.round(readNumber(value) * 10) / 10).toFixed(1);

/** A share in whole percent; 0 where there is nothing to have a share of. */
export const percentOf = (part: number, whole = 1) =>
  whole > 0 ? Math.round((part / whole) * 100) : 0;
