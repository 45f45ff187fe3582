import type { Color } from "@/ui/colors";

/** Colours with the same meaning on every card. */
export const tones = {
  pumbility: "sky",
  weekly: "#c4b5fd",
  points: "green",
} as const satisfies Record<string, Color>;
