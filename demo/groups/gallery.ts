/*
 * Draws profile pictures as SVG from nothing but the requested file name. Each drawing creates its
 * random source from that name and takes colours and shapes from it. The order of the draws is
 * part of the result: a draw that is added, removed or moved changes what the later ones yield.
 * The gallery route returns the list of what there is, and the two asset routes send the drawings.
 */
import { caller, type Endpoints, sendDrawing } from "../call.ts";
import { gallery } from "../world/gallery.ts";
import { createRandom } from "../world/random.ts";

/** Left halves of a figure, pixel by pixel. */
const hats = [
  ["", "....ooo", "...ohhh", "..ohhhi", "..oaaaa"],
  [".oo", ".oho", ".ohhooo", "..ohhhh", "..ohhii"],
  ["..o", ".oho", ".ohhooo", ".ohhhhh", ".ohihhh"],
  ["", "..a..a.", "..aa.aa", "..aaaaa", "..ohhhh"],
  ["......o", ".....oh", ".....oh", "...oohh", "..ossss"],
  ["....ooo", "...ohhh", "..ohhhh", ".ohhhhh", ".ohhooo"],
];
/**
 * Ten rows that follow the five of a hat. Letters are keys of the paints in drawSprite, and a dot
 * stays empty.
 */
const body =
  "..ossss ..osess ..ossss ..obbbb .osbbba .osbbba ..obbbb ..ollo. ..ollo. .offfo.".split(" ");

function drawSprite(file: string) {
  const random = createRandom(file);
  const hue = random.int(0, 359);
  const paints: Record<string, string> = {
    o: "#1b1f2e",
    h: `hsl(${hue} 70% 48%)`,
    i: `hsl(${hue} 80% 70%)`,
    s: random.pick(["#f6d2b0", "#d9a273", "#a86f45", "#6f4529", "#b9e3c6"]),
    e: "#1b1f2e",
    b: `hsl(${(hue + random.pick([120, 160, 210])) % 360} 60% 46%)`,
    a: random.pick(["#ffd34d", "#ffffff", "#ff7d6b"]),
    l: `hsl(${(hue + 220) % 360} 30% 32%)`,
    f: random.pick(["#f2f2f2", "#c8283f", "#ffb020"]),
  };
  // Each dot is painted twice to mirror the half: column 0 also lands on 13, and column 6 on 7.
  // The figure is thus 14 wide and 15 high, and the view box adds a margin of one on every side.
  const pixels = [...random.pick(hats), ...body].flatMap((row, y) =>
    [...row].flatMap((dot, x) =>
      dot === "."
        ? []
        : [x, 13 - x].map(
            (at) => `<path d="M${at} ${y}h1v1h-1z" fill="${paints[dot] ?? "none"}"/>`,
          ),
    ),
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-1 -1 16 17" width="320" height="340" shape-rendering="crispEdges">${pixels.join("")}</svg>`;
}

/** Ridges below a sky, with stars where it is special. */
function drawHabitat(file: string) {
  const random = createRandom(file);
  const hue = random.int(0, 359);
  const isNight = file.includes("special");
  // Hues for the top of the sky and for the horizon.
  const [high, low] = random.pick([
    [205, 190],
    [225, 30],
    [260, 345],
    [200, 45],
  ]) as [number, number];
  // Later ridges start 26 lower and are 9 points darker, so they look nearer. By day the lightness
  // goes 40, 31, 22; at night it goes 26, 17, 8. Nine points, 40 apart, span the full width of
  // 320.
  const ridges = [0, 1, 2].map((depth) => {
    const points = Array.from(
      { length: 9 },
      (_, step) => `L${step * 40} ${92 + depth * 26 - random.int(0, 34)}`,
    );
    return `<path d="M0 180${points.join("")}L320 180Z" fill="hsl(${(hue + depth * 14) % 360} 45% ${(isNight ? 26 : 40) - depth * 9}%)"/>`;
  });
  const stars = Array.from(
    { length: isNight ? 40 : 0 },
    () =>
      `<circle cx="${random.int(0, 320)}" cy="${random.int(0, 90)}" r="${random.pick([0.6, 1, 1.6])}" fill="#fff"/>`,
  );
  // Painted from back to front: sky, stars, the disc, then the ridges that may cover it.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 320 180" width="1280" height="720" preserveAspectRatio="xMidYMid slice">
    <defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="hsl(${high} 60% ${isNight ? 12 : 52}%)"/>
    <stop offset="1" stop-color="hsl(${low} 80% ${isNight ? 38 : 80}%)"/></linearGradient></defs>
    <rect width="320" height="180" fill="url(#sky)"/>${stars.join("")}
    <circle cx="${random.int(50, 270)}" cy="${random.int(30, 70)}" r="${random.int(12, 26)}" fill="#fff3cf"/>
    ${ridges.join("")}</svg>`;
}

/** Sprites and backdrops for profiles, drawn from their names. */
export const endpoints: Endpoints = (app) => {
  app.get("/api/revaru/gallery", (c) => {
    caller(c);
    return c.json(gallery);
  });

  app.get("/revaru-assets/sprites/:file", (c) => sendDrawing(c, drawSprite(c.req.param("file"))));
  app.get("/revaru-assets/habitats/:file", (c) => sendDrawing(c, drawHabitat(c.req.param("file"))));
};
