/*
 * Generates avatars and song covers from names and sends them as PNGs. The endpoint picks a
 * drawing function by the kind in the path, gives it the file name without its extension, and has
 * Resvg turn the SVG text into pixels. An avatar takes its features from one hash, whereas a
 * jacket makes a series of random draws.
 */
import { Resvg } from "@resvg/resvg-js";
import type { Endpoints } from "../../call.ts";
import { createRandom, hash } from "../../world/random.ts";

const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${body}</svg>`;

/**
 * Each feature takes a different remainder of the same seed. With a seed of 1000, the hue is 280
 * and the left eye is at 38 + 6 = 44; the right eye mirrors it at 56.
 */
function avatar(name: string) {
  const seed = hash(name);
  const hue = seed % 360;
  const eye = 38 + (seed % 7);
  const skin = `hsl(${(hue + 40) % 360}, 70%, 72%)`;
  return svg(
    100,
    100,
    `<rect width="100" height="100" fill="hsl(${hue}, 55%, 32%)"/>
     <circle cx="50" cy="104" r="34" fill="hsl(${(hue + 180) % 360}, 60%, 55%)"/>
     <circle cx="50" cy="48" r="25" fill="${skin}"/>
     <path d="M24 46 Q${30 + (seed % 20)} ${10 + (seed % 12)} 76 44 Q50 ${26 + (seed % 8)} 24 46" fill="hsl(${(hue + 300) % 360}, 45%, 22%)"/>
     <circle cx="${eye}" cy="50" r="3.4" fill="#111"/><circle cx="${100 - eye}" cy="50" r="3.4" fill="#111"/>
     <path d="M42 60 Q50 ${62 + (seed % 8)} 58 60" fill="none" stroke="#111" stroke-width="2.4" stroke-linecap="round"/>`,
  );
}

/** A song's cover: a sky, a sun and some shapes in random colours. */
function jacket(name: string) {
  const random = createRandom(name);
  const hue = random.int(0, 359);
  const color = (turn: number, light: number, alpha = 1) =>
    `hsla(${(hue + turn) % 360}, 78%, ${light}%, ${alpha})`;
  // Picks one kind of motif for the whole cover. It stays a function, so that each call below
  // draws a new place and size.
  const motif = random.pick([
    () => {
      const [x, y, r] = [random.int(0, 320), random.int(0, 180), random.int(18, 60)];
      return `<circle cx="${x}" cy="${y}" r="${r}"/>`;
    },
    () => {
      const [x, y, r] = [random.int(0, 320), random.int(0, 180), random.int(20, 70)];
      return `<path d="M${x} ${y - r}l${r} ${r}l${-r} ${r}l${-r} ${-r}z"/>`;
    },
    () => {
      // The bar runs from y = 190 up to -10, past both edges of the cover, so its ends don't show.
      const [x, w] = [random.int(-20, 320), random.int(8, 40)];
      return `<path d="M${x} 190l70 -200h${w}l-70 200z"/>`;
    },
    () => {
      // The rings share a centre below the lower edge, so they show as arcs. Their own fill of
      // none overrides that of the group around them.
      const r = random.int(20, 150);
      return `<circle cx="160" cy="190" r="${r}" fill="none" stroke="${color(50, 65, 0.7)}" stroke-width="${random.int(3, 12)}"/>`;
    },
  ]);
  const shapes = Array.from(
    { length: random.int(5, 9) },
    () =>
      `<g fill="${color(random.pick([0, 30, 170, 200]), random.int(45, 68), 0.55)}">${motif()}</g>`,
  );
  return svg(
    320,
    180,
    `<defs><linearGradient id="g" x2=".4" y2="1"><stop stop-color="${color(0, 30)}"/>
     <stop offset="1" stop-color="${color(60, 12)}"/></linearGradient></defs>
     <rect width="320" height="180" fill="url(#g)"/>
     <circle cx="${random.int(60, 260)}" cy="${random.int(40, 120)}" r="${random.int(26, 54)}" fill="${color(150, 66)}"/>
     ${shapes.join("")}`,
  );
}

const drawings: Record<string, (name: string) => string> = { avatar, jacket };

/** Avatars and jackets, generated from their names. As pixels, since pages show dozens, and browsers take long over SVGs. */
export const endpoints: Endpoints = (app) => {
  // This pattern also fits paths such as "/pictures/shoe/runner.svg", for which it answers not
  // found. Routes for such paths have to be matched before this one.
  app.get("/pictures/:kind/:file", (c) => {
    const draw = drawings[c.req.param("kind")];
    if (!draw) return c.notFound();
    // The drawings have only a viewBox, so the width of 400 sets the scale: an avatar becomes
    // 400x400, a jacket 400x225. Neither contains text, so no fonts are needed.
    const drawing = new Resvg(draw(c.req.param("file").replace(/\.\w+$/, "")), {
      fitTo: { mode: "width", value: 400 },
      // To look for them takes longer than all the rest.
      font: { loadSystemFonts: false },
    });
    return c.body(new Uint8Array(drawing.render().asPng()), 200, {
      "Content-Type": "image/png",
      "Cache-Control": "public, max-age=86400",
    });
  });
};
