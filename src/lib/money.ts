import { latinDigits } from "./figures";
import { readNumber } from "./numbers";

const symbols = new Map([
  ["gbp", "£"],
  ["usd", "$"],
  ["eur", "€"],
]);

/** 1250 → "£12.50". Prices look the same on every phone, and a currency without a sign here stands bare. */
export const formatPence = (pence: unknown, currency = "gbp") =>
  (symbols.get(currency) ?? "") + (readNumber(pence) / 100).toFixed(2);

/** 1250 → "12.50", for a field in which it is edited. Empty for a price that isn't there yet. */
export const inPounds = (pence: unknown) => (pence == null ? "" : formatPence(pence, ""));

/** Where there is little room: 500 → "£5", but 450 → "£4.50". */
export const shortPence = (pence: unknown, currency = "gbp") =>
  formatPence(Math.round(readNumber(pence)), currency).replace(/\.00$/, "");

const formats = new Map<string, Intl.NumberFormat>();

/** Kept, as making one is slow on Android. */
function formatOf(currency: string) {
  const format =
    formats.get(currency) ??
    new Intl.NumberFormat(undefined, { ...latinDigits, style: "currency", currency });
  formats.set(currency, format);
  return format;
}

/** An amount in the phone's own way of writing, for any currency: "-£5.00", "US$12.50". */
export function formatCurrency(pence: unknown, currency = "gbp") {
  const amount = readNumber(pence) / 100;
  const code = (currency || "gbp").toUpperCase();
  try {
    return formatOf(code).format(amount);
  } catch {
    // Intl refuses what can't be the code of a currency.
    return `${amount.toFixed(2)} ${code}`;
  }
}

/**
 * The pence of a typed price: "£4.50", "4,5", "1,234.50". A comma before three digits parts thousands, any other one
 * is a decimal point. Nothing for a text that isn't a price, rather than a wrong one.
 */
export function readPence(text: string) {
  const typed = text.replace(/[£\s]/g, "");
  const plain = typed.replace(/,(?=\d{3}(?!\d))/g, "").replace(",", ".");
  return /^(\d+\.?\d{0,2}|\.\d{1,2})$/.test(plain) ? Math.round(Number(plain) * 100) : undefined;
}
