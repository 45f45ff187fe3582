const highestScore = 1_000_000;

/** What a score field keeps of a typed or pasted text: "1,000,000" becomes "1000000". No digit is dropped or changed. */
export const sanitizeScore = (typed: string) => typed.replace(/\D/g, "");

/** The score that a text stands for, if it is one that the game can give. */
export function numericScore(text: string) {
  const score = /^\d+$/.test(text) ? Number(text) : Number.NaN;
  return score <= highestScore ? score : undefined;
}

/** Typed, but no score: it is marked, and can't be sent. */
export const isImpossible = (text = "") => text !== "" && numericScore(text) === undefined;
