/**
 * "20260808" → "2026-08-08" while it is being typed: number pads have no hyphen. What is corrected in the
 * middle of the text `before` stays as it is, or the digits behind it would move into the gap.
 */
export function typedDay(text: string, before = "") {
  const digits = text.replace(/\D/g, "").slice(0, 8);
  // Deleting at the end moves nothing, also behind a part that is still incomplete.
  if (before.startsWith(text)) return text.replace(/-$/, "");
  const isAtEnd = text.startsWith(before);
  const isPasted = text.length > before.length + 1 || digits.length === 8;
  if (!isAtEnd && !isPasted) return text.replace(/[^\d-]/g, "");
  return [digits.slice(0, 4), digits.slice(4, 6), digits.slice(6)].filter(Boolean).join("-");
}

/** "1230" → "12:30" while it is being typed. A typed colon stays where it is: "9:05". */
export function typedTime(text: string) {
  if (/^\d{1,2}:\d{0,2}$/.test(text)) return text;
  const digits = text.replace(/\D/g, "").slice(0, 4);
  return digits.length < 3 ? digits : `${digits.slice(0, -2)}:${digits.slice(-2)}`;
}
