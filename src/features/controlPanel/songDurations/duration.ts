/** Seconds from "123", "2:03" or "1:02:03". Nothing for what is no length. */
export function parseDuration(typed: string) {
  const text = typed.trim();
  if (!/^\d+(:\d+){0,2}$/.test(text)) return undefined;
  const [first = 0, ...rest] = text.split(":").map(Number);
  if (rest.some((part) => part >= 60)) return undefined;
  const seconds = rest.reduce((sum, part) => sum * 60 + part, first);
  return seconds > 0 && Number.isSafeInteger(seconds) ? seconds : undefined;
}
