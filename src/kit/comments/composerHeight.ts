export const COMPOSER_MIN_HEIGHT = 36;
export const COMPOSER_MAX_HEIGHT = 100;

export function composerHeightFor(
  content: unknown,
  min = COMPOSER_MIN_HEIGHT,
  max = COMPOSER_MAX_HEIGHT,
) {
  const needed = Number(content ?? Number.NaN);
  return Math.min(max, Number.isFinite(needed) ? Math.max(min, Math.ceil(needed)) : min);
}

/** For browsers, whose inputs report when they need more room, but not when they need less. */
export const shouldRemeasure = (
  previous: string | null | undefined,
  next: string | null | undefined,
) => (next ?? "").length < (previous ?? "").length;
