/*
 * Draws SVG pictures on request from nothing but a name, so no image files are needed. The name is
 * hashed to a number, and remainders of that number choose colours and positions, which makes the
 * same address give the same picture each time.
 */
import type { AddGroup } from "./service.ts";

/** A number that is always the same for the same text. */
export const hash = (text: string) =>
  [...text].reduce((sum, letter) => (Math.imul(sum, 31) + letter.charCodeAt(0)) >>> 0, 7);

const svg = (width: number, height: number, body: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${body}</svg>`;

function avatar(name: string) {
  const seed = hash(name);
  const hue = seed % 360;
  // Lies between 38 and 44. The other eye is drawn at 100 minus this, so 40 goes with 60 and the
  // face stays symmetrical.
  const eye = 38 + (seed % 7);
  const skin = `hsl(${(hue + 40) % 360} 70% 72%)`;
  return svg(
    100,
    100,
    `<rect width="100" height="100" fill="hsl(${hue} 55% 32%)"/>
     <circle cx="50" cy="104" r="34" fill="hsl(${(hue + 180) % 360} 60% 55%)"/>
     <circle cx="50" cy="48" r="25" fill="${skin}"/>
     <path d="M24 46 Q${30 + (seed % 20)} ${10 + (seed % 12)} 76 44 Q50 ${26 + (seed % 8)} 24 46" fill="hsl(${(hue + 300) % 360} 45% 22%)"/>
     <circle cx="${eye}" cy="50" r="3.4" fill="#111"/><circle cx="${100 - eye}" cy="50" r="3.4" fill="#111"/>
     <path d="M42 60 Q50 ${62 + (seed % 8)} 58 60" fill="none" stroke="#111" stroke-width="2.4" stroke-linecap="round"/>`,
  );
}

/** A song's cover: three shapes in its own colours. */
function jacket(name: string) {
  const seed = hash(name);
  const hue = seed % 360;
  const shapes = Array.from({ length: 5 }, (_, i) => {
    const n = hash(name + i);
    const [x, y, r] = [n % 320, (n >> 4) % 180, 24 + ((n >> 7) % 70)];
    const color = `hsl(${(hue + 40 * i) % 360} 75% ${38 + ((n >> 3) % 30)}% / .8)`;
    // Multiples of three become diamonds, the rest circles.
    return n % 3
      ? `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}"/>`
      : `<path d="M${x} ${y - r} L${x + r} ${y} L${x} ${y + r} L${x - r} ${y}Z" fill="${color}"/>`;
  });
  return svg(
    320,
    180,
    `<defs><linearGradient id="g" x2="1" y2="1"><stop stop-color="hsl(${hue} 65% 22%)"/>
     <stop offset="1" stop-color="hsl(${(hue + 70) % 360} 70% 12%)"/></linearGradient></defs>
     <rect width="320" height="180" fill="url(#g)"/>${shapes.join("")}`,
  );
}

const drawings: Record<string, (name: string) => string> = { avatar, jacket };

/** Avatars, jackets and the like, drawn from their names. */
export const addPictures: AddGroup = (app) => {
  app.get("/pictures/:kind/:file", (c) => {
    const draw = drawings[c.req.param("kind")];
    if (!draw) return c.notFound();
    // Only the last extension is cut off: "theo.pads.svg" draws "theo.pads", while "theo.pads"
    // alone would draw "theo".
    return c.body(draw(c.req.param("file").replace(/\.\w+$/, "")), 200, {
      "Content-Type": "image/svg+xml",
      "Cache-Control": "public, max-age=86400",
    });
  });
};
