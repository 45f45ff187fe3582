const highestScore = 1_000_000;

/** What a score field keeps of a typed or pasted text: "1,000,000" becomes "1000000". */
export const sanitizeScore = (typed: string) => typed.replace(/\D/g, "").slice(0, 7);

/** The score that a text stands for, if it is one that the game can give. */
export function numericScore(text: string) {
  const score = /^\d{1,7}$/.test(text) ? Number(text) : Number.NaN;
  return score <= highestScore ? score : undefined;
}
