import { useTheme } from "@/ui/theme";
import type { Given } from "@/ui/themes";

export type Tone = {
  color: Given;
  /** For words beside it, where the colour itself may be too light. */
  words: Given;
  /** For words on it. */
  ink: Given;
  wash: Given;
};

export const amber: Tone = {
  color: "#fbbf24",
  words: "#fbbf24",
  ink: "#1a1200",
  wash: "rgba(251,191,36,0.14)",
};

/** Challenges are amber, all else takes the theme's accent. */
export function useTone(name: "cyan" | "amber" = "cyan"): Tone {
  const { theme, themeKey } = useTheme();
  if (name === "amber") return themeKey === "light" ? { ...amber, words: "#8a5a00" } : amber;
  const { accent, textOnAccent, accentTint } = theme;
  return { color: accent, words: accent, ink: textOnAccent, wash: accentTint };
}
