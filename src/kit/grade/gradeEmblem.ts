import { clamp } from "@/lib/numbers";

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
