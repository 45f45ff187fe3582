/**
 * Holds the line drawings for tournament formats as SVG path strings and picks one by the format's
 * key, with the trophy for a missing or unlisted key. A circle is drawn as two half arcs, because
 * an arc that ends where it starts draws nothing.
 */
const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;

/**
 * Takes the top left corner. A side is 1.6 + 4.3 + 1.6 = 7.5 long, so the pools' squares at x 3
 * and 13.5 leave a gap of 3 between them.
 */
const roundedSquare = (x: number, y: number) =>
  `M${x + 1.6} ${y}h4.3a1.6 1.6 0 0 1 1.6 1.6v4.3a1.6 1.6 0 0 1-1.6 1.6h-4.3a1.6 1.6 0 0 1-1.6-1.6v-4.3a1.6 1.6 0 0 1 1.6-1.6z`;

const bracket = "M3 5h5v6h8M3 19h5v-6M21 5h-5v14h5";
const trophy = "M6 3h12v5a6 6 0 0 1-12 0zM12 14v7M9 21h6";

const shapes = new Map([
  [
    "round_robin",
    `${circle(12, 5, 2.6)}${circle(19, 16, 2.6)}${circle(5, 16, 2.6)}M13.4 7.2l4.2 6.6M10.6 7.2l-4.2 6.6M7.6 16h8.8`,
  ],
  ["gauntlet", "M7 21V4M17 21V4M7 17h10M7 12h10M7 7h10"],
  [
    "pools",
    [
      roundedSquare(3, 4),
      roundedSquare(13.5, 4),
      roundedSquare(3, 13),
      roundedSquare(13.5, 13),
    ].join(""),
  ],
  ["single_elim", bracket],
  ["double_elim", bracket],
  ["team_battle", "M6 17L18 7M13.5 7H18v4.5M10.5 17H6v-4.5M3.5 7H6l12 10h2.5"],
  ["hour_of_power", `${circle(12, 13, 8)}M12 8.5V13l3 2M9 2h6`],
]);

/** The lines that stand for a tournament's format, on a ground of 24 by 24; a trophy for all others. */
export const formatShape = (format: string | null | undefined) =>
  shapes.get(format ?? "") ?? trophy;
