import { oneDecimal } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";
import { modeLetter } from "./modes";

/** How a chart's measured level compares with its printed one; nothing where none was measured. */
export function playsLikeLabel(level: unknown, playsLike: unknown) {
  if (typeof playsLike !== "number" || !Number.isFinite(playsLike)) return undefined;
  const printed = readNumber(level);
  if (printed > 0 && playsLike >= printed + 2) return `${printed + 2}+`;
  if (printed > 0 && playsLike <= printed - 2) return `${printed - 2}−`;
  return oneDecimal(playsLike);
}

/** The label for screen readers. */
export function playsLikeSentence(mode: unknown, level: unknown, playsLike: unknown) {
  const label = playsLikeLabel(level, playsLike);
  if (!label) return undefined;
  const words = label.replace("+", " or harder").replace("−", " or easier");
  return `plays like a ${modeLetter(mode)}${words}`;
}
