/*
 * Draws a dance stage in perspective from a view and a hue. The endpoint reads both from the file
 * name, and draw lays out the panels of each pad on a flat floor, projects them to the screen and
 * stacks them over the room, the glow and the beams. All colours but the white of the mask and the
 * pale unlit panels are turns of the one hue.
 */
import { type Endpoints, sendDrawing } from "../../call.ts";

type Point = readonly [x: number, depth: number];

/** How far one stands from the pads: on the pad of a player, or at the back of the room. */
const views: Record<string, { height: number; width: number; pads: number[] }> = {
  pad: { height: 900, width: 1_150, pads: [0] },
  stage: { height: 640, width: 760, pads: [-1.15, 1.15] },
};

/** The arrow of the panel at the back on the left. The others are its mirror images. */
const arrow: Point[] = [
  [-0.36, -0.36],
  [0.24, -0.36],
  [0.08, -0.2],
  [0.36, 0.08],
  [0.08, 0.36],
  [-0.2, 0.08],
  [-0.36, 0.24],
];
/**
 * In cells of the pad, as the arrow is: 0.92 wide, which leaves a gap of 0.08 between neighbours.
 */
const tile: Point[] = [
  [-0.46, -0.46],
  [0.46, -0.46],
  [0.46, 0.46],
  [-0.46, 0.46],
];
const steps = [-1, 0, 1];

/** A dance stage under spotlights, in one main colour. */
function draw(
  { height, width, pads }: { height: number; width: number; pads: number[] },
  hue: number,
) {
  const color = (turn: number, light: number) => `hsl(${(hue + turn) % 360} 85% ${light}%)`;
  // Projects floor points to the screen by dividing by their distance, with the horizon at y =
  // 250. In the pad view, the middle of the floor is 2.6 away and lands at (800, 596), as 900 /
  // 2.6 is 346. A greater depth is nearer and lower on the screen; it has to stay below 2.6, or
  // the division fails or flips.
  const shape = (points: Point[], fill: string, opacity: number) => {
    const seen = points.map(([x, depth]) => {
      const distance = 2.6 - depth;
      return `${(800 + (width * x) / distance).toFixed()},${(250 + height / distance).toFixed()}`;
    });
    return `<polygon points="${seen.join(" ")}" fill="${fill}" opacity="${opacity}"/>`;
  };
  const panels = pads.flatMap((pad) =>
    steps.flatMap((column) =>
      steps.map((row) => {
        // Moves points from a cell to the floor, where a cell measures 0.68. Mirroring flips x in
        // the right column and depth in the front row, so the one arrow points outwards in all
        // four corners.
        const place = (points: Point[], mirrored = false) =>
          points.map(([x, depth]): Point => {
            const [flipX, flipRow] = mirrored ? [column > 0 ? -1 : 1, row > 0 ? -1 : 1] : [1, 1];
            return [pad + 0.68 * (column + flipX * x), 0.68 * (row + flipRow * depth)];
          });
        const isCorner = column !== 0 && row !== 0;
        const lit = isCorner ? color(row > 0 ? 300 : 0, 62) : color(60, 70);
        // The four panels between the corners stay unlit. The centre goes on to the lit case, but
        // with a plain tile for its arrow.
        if (!isCorner && (column || row)) return shape(place(tile), "#dfe9f5", 0.1);
        return shape(place(tile), lit, 0.3) + shape(place(isCorner ? arrow : tile, true), lit, 0.9);
      }),
    ),
  );
  // Each beam leans 70% of the way to the middle: the one from x = 150 ends around 605. The mask
  // has faded it out by y = 720, which is 0.8 of the height.
  const beams = [150, 480, 800, 1_120, 1_450].map((x, index) => {
    const end = x + (800 - x) * 0.7;
    return `<g fill="${color(40 * index, 70)}"><circle cx="${x}" cy="34" r="17"/>
      <polygon points="${x},20 ${end - 240},900 ${end + 240},900" opacity=".3" mask="url(#fading)"/></g>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1600 900" preserveAspectRatio="xMidYMid slice">
    <defs>
      <linearGradient id="room" x2="0" y2="1"><stop stop-color="${color(0, 9)}"/>
        <stop offset=".5" stop-color="${color(20, 27)}"/><stop offset="1" stop-color="${color(0, 7)}"/></linearGradient>
      <radialGradient id="glow"><stop stop-color="${color(50, 74)}" stop-opacity=".75"/>
        <stop offset="1" stop-color="${color(50, 60)}" stop-opacity="0"/></radialGradient>
      <linearGradient id="fade" x2="0" y2="1"><stop stop-color="#fff"/><stop offset=".8"/></linearGradient>
      <mask id="fading" maskUnits="userSpaceOnUse" width="1600" height="900">
        <rect width="1600" height="900" fill="url(#fade)"/></mask>
    </defs>
    <rect width="1600" height="900" fill="url(#room)"/>
    <ellipse cx="800" cy="400" rx="760" ry="300" fill="url(#glow)"/>
    ${beams.join("")}${panels.join("")}
  </svg>`;
}

/** "/pictures/hero/stage-262.svg": a view and a hue. */
export const endpoints: Endpoints = (app) => {
  app.get("/pictures/hero/:file", (c) => {
    // Without a match, view is "" and the lookup fails, so hue is only read when it consists of
    // digits.
    const [, view = "", hue] = /^(\w+)-(\d+)\.svg$/.exec(c.req.param("file")) ?? [];
    const seen = views[view];
    if (!seen) return c.notFound();
    return sendDrawing(c, draw(seen, Number(hue)));
  });
};
