/*
 * Generates a street at dusk in the size that the path asks for. The endpoint checks the size and
 * passes the whole file name, extension included, to street, which creates its random source from
 * it. Hue, floors, windows and shades are drawn from that one source in turn, so adding or moving
 * a draw shifts the ones after it.
 */
import { type Endpoints, sendDrawing } from "../../call.ts";
import { createRandom } from "../../world/random.ts";

/** A street at dusk with lit windows, in any format. */
function street(name: string, width: number, height: number) {
  const random = createRandom(name);
  const hue = random.int(0, 359);
  const color = (turn: number, light: number) => `hsl(${(hue + turn) % 360} 70% ${light}%)`;
  // A sixteenth of the longer side. At 900x1200 it is 75, so six houses of two units each span the
  // width.
  const unit = Math.max(width, height) / 16;
  const houses = Array.from({ length: Math.ceil(width / unit / 2) }, (_, index) => {
    const x = index * unit * 2;
    // The inner maximum keeps the range valid in flat pictures: at 1600x400 the height is four
    // units, and 4 - 3 would fall below the minimum of 3.
    const floors = random.int(3, Math.max(4, Math.floor(height / unit) - 3));
    const top = height - floors * unit;
    // Two windows to a floor: n % 2 gives the column and half of n, rounded down, the floor from
    // the top. Dark windows add nothing.
    const windows = Array.from({ length: floors * 2 }, (_window, n) =>
      random.chance(0.45)
        ? `<rect x="${x + unit * (0.25 + (n % 2) * 0.85)}" y="${top + unit * (0.3 + Math.floor(n / 2))}" width="${unit * 0.55}" height="${unit * 0.45}" fill="${color(random.pick([150, 180, 320]), 68)}"/>`
        : "",
    );
    return `<rect x="${x}" y="${top}" width="${unit * 1.96}" height="${floors * unit}" fill="${color(20, random.int(9, 16))}"/>${windows.join("")}`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
    <defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${color(0, 22)}"/><stop offset="1" stop-color="${color(60, 58)}"/></linearGradient></defs>
    <rect width="${width}" height="${height}" fill="url(#sky)"/>
    <circle cx="${width * 0.7}" cy="${height * 0.3}" r="${unit * 1.6}" fill="${color(120, 80)}"/>
    ${houses.join("")}</svg>`;
}

/** Photos that players have sent, generated from their names: "/pictures/photo/900x1200/pads.svg". */
export const endpoints: Endpoints = (app) => {
  app.get("/pictures/photo/:size/:file", (c) => {
    const [width = 0, height = 0] = c.req.param("size").split("x").map(Number);
    // Text that is no number becomes NaN, which fails the comparisons, so it is refused like zero.
    // The limit on the sum bounds both sides.
    if (!(width > 0 && height > 0 && width + height < 10_000)) return c.notFound();
    return sendDrawing(c, street(c.req.param("file"), width, height));
  });
};
