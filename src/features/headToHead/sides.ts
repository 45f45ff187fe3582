import { inkOf } from "@/ui/colors";
import { useTheme } from "@/ui/theme";
import type { Side } from "./comparison";

const colors = {
  a: { avg: "#fb7185", rating: "#fda4af" },
  b: { avg: "#22d3ee", rating: "#67e8f9" },
} as const;

/** Each player's colour: `avg` for the name, the wins and the average scores, `rating` for the paler rating lines. */
export function useSideColors() {
  const { theme } = useTheme();
  const inked = ({ avg, rating }: (typeof colors)[Side]) => ({
    avg: inkOf(theme, avg),
    rating: inkOf(theme, rating),
  });
  return { a: inked(colors.a), b: inked(colors.b) };
}

/** Marks whoever is ahead. */
export const winnerColor = "emerald";
