/** Which charts are played, with the words that the service has for it in different places. */
export const playModes = {
  both: {
    label: "Both",
    summary: "Singles + Doubles",
    modes: ["Single", "Double"],
    draw: "any",
    parameter: "both",
  },
  singles: {
    label: "Singles",
    summary: "Singles",
    modes: ["Single"],
    draw: "Single",
    parameter: "single",
  },
  doubles: {
    label: "Doubles",
    summary: "Doubles",
    modes: ["Double"],
    draw: "Double",
    parameter: "double",
  },
} as const;

export type PlayMode = keyof typeof playModes;

/** The mode that a text asks for, in the singular or plural. */
export function playModeOf(text: unknown): PlayMode {
  const [, mode] = /^(single|double)s?$/i.exec(String(text ?? "")) ?? [];
  return mode ? (`${mode.toLowerCase()}s` as PlayMode) : "both";
}
