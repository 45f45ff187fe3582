import { createDrafts } from "@/lib/drafts";

/** The targets that somebody has typed and not saved, by chart. */
export const typedTargets = createDrafts<string | undefined>("practice-target", undefined);

export const TARGET_PRESETS = [960_000, 970_000, 980_000, 990_000, 995_000];

/** The field's text for a target; empty for 0, which stands for none. */
export const targetText = (target: number) => (target ? String(target) : "");

/** Small numbers are meant in thousands: "985" and "985k" are 985,000. */
export function targetFromText(text: string) {
  const number = Number(text.replace(/\D/g, ""));
  return number < 2_000 ? number * 1_000 : number;
}
