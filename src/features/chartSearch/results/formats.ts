import { MODE_GRADIENTS } from "@/kit/chart/modes";
import { fmtNum } from "@/lib/figures";

export { fmtNum as fmtScore } from "@/lib/figures";

/** A difference, with its sign. */
export const withSign = (value: unknown) =>
  (Number.isFinite(value) && Number(value) > 0 ? "+" : "") + fmtNum(value);

/** Whatever isn't for one player's one or two pads counts as co-op. */
const modeName = (mode: unknown) => (mode === "Single" || mode === "Double" ? mode : "CoOp");

export const modeBadgeColors = (mode: unknown) => MODE_GRADIENTS[modeName(mode)];
