/*
 * Draws an arcade hall as SVG for whatever file name is requested. The name seeds a random
 * generator that picks the hue, the number of machines and their lights, so a venue keeps its
 * picture without one being stored. The parts are built as strings and stacked from back to front.
 */
import { type Endpoints, sendDrawing } from "../../call.ts";
import { createRandom } from "../../world/random.ts";

/** A dark hall with a row of dance machines, their screens and pads alight. */
function hall(name: string) {
  // One sequence feeds the whole picture, so adding, removing or moving a draw changes what comes
  // after it.
  const random = createRandom(name);
  const hue = random.pick([195, 225, 255, 285, 320]);
  // Turns are relative to the hall's hue and wrap at 360: hue 320 with turn 90 gives 50.
  const color = (turn: number, light: number, alpha = 1) =>
    `hsl(${(hue + turn) % 360} 75% ${light}% / ${alpha})`;
  const count = random.int(2, 4);
  const width = 1200 / count;
  const machines = Array.from({ length: count }, (_, index) => {
    // The machine takes 72% of its slot with 14% free on either side. With three machines a slot
    // is 400 wide, the machine 288 and the margin 56.
    const x = index * width + width * 0.14;
    const w = width * 0.72;
    const glow = color(random.pick([-40, 0, 40, 90]), 60);
    // Of a grid of three by three, these are the four corners and the centre.
    const pad = [0, 2, 4, 6, 8].map((tile) => {
      const [column, row] = [tile % 3, Math.floor(tile / 3)];
      const light = random.chance(0.4) ? 66 : 26;
      // The centre tile is yellow, the top row red and the bottom row blue; light only decides
      // whether a tile looks lit.
      return `<rect x="${x + (column * w) / 3 + 5}" y="${640 + row * 44}" width="${w / 3 - 10}" height="36" rx="5" fill="${tile === 4 ? `hsl(45 90% ${light}%)` : `hsl(${row ? 215 : 350} 80% ${light}%)`}"/>`;
    });
    return `<g><ellipse cx="${x + w / 2}" cy="700" rx="${w * 0.75}" ry="90" fill="${glow}" opacity=".16"/>
      <rect x="${x}" y="190" width="${w}" height="440" rx="16" fill="#12141f"/>
      <rect x="${x}" y="190" width="${w}" height="54" rx="16" fill="${glow}"/>
      <rect x="${x + w * 0.08}" y="270" width="${w * 0.84}" height="${w * 0.62}" rx="6" fill="${color(random.int(-60, 90), 46)}"/>
      <circle cx="${x + w * 0.3}" cy="${270 + w * 0.26}" r="${w * 0.12}" fill="#fff" opacity=".55"/>
      <path d="M${x + w * 0.5} ${270 + w * 0.42}l${w * 0.15} ${-w * 0.25}l${w * 0.15} ${w * 0.25}z" fill="#fff" opacity=".4"/>
      <circle cx="${x + w * 0.2}" cy="575" r="${w * 0.09}" fill="#000"/><circle cx="${x + w * 0.8}" cy="575" r="${w * 0.09}" fill="#000"/>
      <rect x="${x}" y="628" width="${w}" height="150" rx="10" fill="#1d2030"/>${pad.join("")}</g>`;
  });
  const lamps = Array.from(
    { length: 7 },
    (_, index) =>
      `<path d="M${index * 200 - 20} 0h130l${random.int(-30, 30)} 46h-130z" fill="${color(index * 12 - 40, 60, 0.5)}"/>`,
  );
  // The last rectangle darkens the edges. It is larger than the picture so that the oval gradient
  // stays clear in the middle and reaches its full .6 just at the corners.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1200" height="900" viewBox="0 0 1200 900">
    <defs><linearGradient id="wall" x2="0" y2="1"><stop stop-color="${color(0, 16)}"/><stop offset="1" stop-color="${color(30, 6)}"/></linearGradient>
    <radialGradient id="dusk"><stop offset=".55" stop-opacity="0"/><stop offset="1" stop-opacity=".6"/></radialGradient></defs>
    <rect width="1200" height="900" fill="url(#wall)"/>${lamps.join("")}
    <path d="M0 660h1200v240H0z" fill="${color(10, 9)}"/>${machines.join("")}
    <rect x="-200" y="-150" width="1600" height="1200" fill="url(#dusk)"/></svg>`;
}

/** Photos of arcades, drawn from their names. */
export const endpoints: Endpoints = (app) => {
  app.get("/pictures/arcade/:file", (c) => sendDrawing(c, hall(c.req.param("file"))));
};
