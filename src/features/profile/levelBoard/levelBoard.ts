/*
 * Maps a mode, a rank and the two row flags to the letters and colours of the board, with a
 * fallback for values it doesn't know.
 */
import { inks, thin } from "@/ui/colors";
import type { Given } from "@/ui/themes";

/**
 * The keys are typed as unknown so that a mode can be looked up without a check first. The match
 * is exact, so "single" would miss.
 */
const modes = new Map<unknown, readonly [letter: string, color: `#${string}`]>([
  ["Single", ["S", inks.single]],
  ["Double", ["D", inks.double]],
  ["CoOp", ["C", inks.sky]],
]);
const slate = "#94a3b8";
const medals = ["#fde047", "#e2e8f0", "#fb923c"] as const;

export const boardLetter = (mode: unknown) => modes.get(mode)?.[0] ?? "?";
export const modeAccent = (mode: unknown) => modes.get(mode)?.[1] ?? slate;
/**
 * Rank 1 takes the first colour and "3" the last. Ranks such as 4, 0 or null point outside the
 * list and get slate.
 */
export const medalColor = (rank: unknown) => medals[Number(rank) - 1] ?? slate;

type RowLook = { tag?: "you" | "profile"; border?: Given; fill?: Given };

/** What makes the viewer's row and that of the visited profile stand out. */
export function rowLook(isViewer: boolean, isProfile: boolean): RowLook {
  // This case has to come before the other two, or a viewer on their own profile would get the
  // plain viewer's look. The tag stays "you", over a stronger fill of 0.14.
  if (isViewer && isProfile) {
    return { tag: "you", border: thin(inks.violet, 0.7), fill: thin(inks.violet, 0.14) };
  }
  if (isViewer) {
    return { tag: "you", border: "rgba(168, 85, 247, 0.55)", fill: "rgba(168, 85, 247, 0.10)" };
  }
  if (isProfile) {
    return {
      tag: "profile",
      border: thin(inks.sky, 0.55),
      fill: thin(inks.sky, 0.08),
    };
  }
  return {};
}
