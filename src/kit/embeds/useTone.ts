import { colorOf, inks, thin } from "@/ui/colors";
import { useTheme } from "@/ui/theme";
import type { Given } from "@/ui/themes";

export type Tone = {
  color: Given;
  /** For text beside it, where the colour itself may be too light. */
  words: Given;
  /** For text on it. */
  ink: Given;
  wash: Given;
};

export const amber: Tone = {
  color: inks.amber,
  words: inks.amber,
  ink: "#1a1200",
  wash: thin(inks.amber, 0.14),
};

/** Challenges are amber, everything else takes the theme's accent. */
export function useTone(name: "cyan" | "amber" = "cyan"): Tone {
  const { theme } = useTheme();
  if (name === "amber") return { ...amber, words: colorOf(theme, "amber") };
  const { accent, textOnAccent, accentTint } = theme;
  return { color: accent, words: colorOf(theme, "accent"), ink: textOnAccent, wash: accentTint };
}
