/*
 * Draws a dance pad as a rounded outline with four corner arrows in one accent colour, more opaque
 * when lit.
 */
import Svg, { Polygon, Rect } from "react-native-svg";

/**
 * Triangles in the 100 by 100 view box. The first has its tip at 18,18 and its base from 41,23 to
 * 23,41, which leaves the centre free.
 */
const arrows = ["18,18 41,23 23,41", "82,18 59,23 77,41", "18,82 23,59 41,77", "82,82 77,59 59,77"];

type PadGlyphProps = { accent: string; size: number; lit: boolean };

/** The game's dance pad, with room for an icon on its centre panel. */
export const PadGlyph = ({ accent, size, lit }: PadGlyphProps) => (
  <Svg width={size} height={size} viewBox="0 0 100 100">
    <Rect
      x={9}
      y={9}
      width={82}
      height={82}
      rx={20}
      fill="none"
      stroke={accent}
      strokeWidth={4}
      opacity={lit ? 0.6 : 0.34}
    />
    {arrows.map((points) => (
      <Polygon key={points} points={points} fill={accent} opacity={lit ? 1 : 0.82} />
    ))}
  </Svg>
);
