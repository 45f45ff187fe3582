import { markOf, readColor } from "@/ui/colors";
import { useTheme } from "@/ui/theme";

/** Marks the membership's own track. */
export const gold = "#c9a24b";

/** A belt's colour, readable in every theme, and a faint layer of it. */
export function useBeltColor(color: string | null | undefined) {
  const { theme } = useTheme();
  return markOf(theme, readColor(color, "accent"));
}
