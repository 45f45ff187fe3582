import { formatCurrency, readPence } from "@/lib/money";
import { readNumber } from "@/lib/numbers";

/** "+£5.00", "−£5.00", and a bare "£0.00". */
export function signedMoney(pence: unknown) {
  const amount = readNumber(pence);
  return (amount > 0 ? "+" : amount < 0 ? "−" : "") + formatCurrency(Math.abs(amount));
}

/** 0 for what is no price. Digits before the point are asked for: ".5" may have lost some. */
export const poundsToPence = (typed: string) =>
  /^[£\s]*[.,]/.test(typed) ? 0 : (readPence(typed) ?? 0);

/** As it is typed: 1250 → "12.50". */
export const typedPounds = (pence: unknown) => (readNumber(pence) / 100).toFixed(2);
