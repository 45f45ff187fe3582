/*
 * Draws the outline for a format as a line icon. The path from `formatShape` must fit a box of 24
 * by 24 and work as strokes, because nothing is filled.
 */
import Svg, { Path } from "react-native-svg";
import { formatShape } from "./formatShapes";

type FormatGlyphProps = {
  /** The key of a tournament phase's format. */
  format: string | null | undefined;
  size?: number;
  color: string;
};

export function FormatGlyph({ format, size = 18, color }: FormatGlyphProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Path
        d={formatShape(format)}
        stroke={color}
        strokeWidth={1.8}
        strokeLinecap="round"
        strokeLinejoin="round"
        fill="none"
      />
    </Svg>
  );
}
