import { useTheme } from "@/ui/theme";

/** For dark grounds, and for the light theme, where the first could not be read. */
const inks = {
  sky: ["#7dd3fc", "#0369a1"],
  ice: ["#bae6fd", "#075985"],
  green: ["#6ee7b7", "#047857"],
  red: ["#f87171", "#dc2626"],
  amber: ["#fbbf24", "#a16207"],
  yellow: ["#fcd34d", "#a16207"],
  violet: ["#c084fc", "#7e22ce"],
  single: ["#ff7a7a", "#be123c"],
  double: ["#4cf4aa", "#047857"],
} as const;

/** The colours of the cards as they can be read in the present theme. */
export function useInk() {
  const { themeKey } = useTheme();
  return (ink: keyof typeof inks) => inks[ink][themeKey === "light" ? 1 : 0];
}

/** A thinner layer of a colour, for lines and grounds. */
export const thin = (color: string, share: number) =>
  color +
  Math.round(share * 255)
    .toString(16)
    .padStart(2, "0");
