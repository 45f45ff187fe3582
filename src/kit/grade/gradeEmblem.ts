import { clamp } from "@/lib/numbers";
import type { GradeTier } from "./grades";

type Metal = readonly [top: string, middle: string, bottom: string];

const gold: Metal = ["#FFF1A3", "#FF9612", "#6B1F00"];
const steel: Metal = ["#E5E5E5", "#888888", "#2D2D2D"];
const iron: Metal = ["#A3A3A3", "#5A5A5A", "#0F0F0F"];
export const metals: Record<GradeTier, Metal> = {
  sss: ["#FFFFFF", "#22A7E0", "#0A3A6B"],
  ss: gold,
  s: gold,
  aaa: ["#FFFFFF", "#A3A3A3", "#2D2D2D"],
  aa: ["#FCD8A8", "#A8631C", "#3A1A05"],
  a: ["#E8B86B", "#754B1A", "#1A0E03"],
  b: steel,
  c: steel,
  d: iron,
  f: iron,
};
export const outlineColor = "rgba(15, 8, 0, 0.95)";

/** In parts of the font size: letters are drawn closer than they are wide, so that they overlap. */
const letterWidth = 0.62;
const letterStep = 0.42;

/** Where the letters of a grade lie in an area of this size, and its "+", raised at the right. */
export function emblemLayout(area: {
  label: string;
  width: number;
  height: number;
  /** The percentage of the width that the letters may take. */
  overlaySize: number;
}) {
  const { label, width, height, overlaySize } = area;
  const hasPlus = label.length > 1 && label.endsWith("+");
  const letters = [...(hasPlus ? label.slice(0, -1) : label)];
  const span = letterWidth + (letters.length - 1) * letterStep;
  const size = Math.min(height * 0.95, (width * clamp(overlaySize / 100, 0.2, 1)) / span);
  const outline = Math.max(2, size * 0.1);
  const first = (width - span * size) / 2 + (letterWidth / 2) * size;
  const plusSize = size * 0.55;
  return {
    letters: letters.map((text, i) => ({
      text,
      size,
      outline,
      x: first + i * letterStep * size,
      y: height / 2 + size * 0.05,
    })),
    plus: hasPlus && {
      text: "+",
      size: plusSize,
      outline: Math.max(1.5, plusSize * 0.13),
      x: width - 2,
      y: outline + plusSize * 0.45,
    },
  };
}
