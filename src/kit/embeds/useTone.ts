import { useTheme } from "@/ui/theme";

/** A colour, what can be read on it, and the same as a wash. */
export type Tone = { color: string; ink: string; wash: string };

export const amber: Tone = { color: "#fbbf24", ink: "#1a1200", wash: "rgba(251,191,36,0.14)" };

/** Challenges are amber, all else takes the theme's accent. */
export function useTone(name: "cyan" | "amber" = "cyan"): Tone {
  const { theme } = useTheme();
  if (name === "amber") return amber;
  return { color: theme.accent, ink: theme.textOnAccent, wash: theme.accentTint };
}
