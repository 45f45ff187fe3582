/*
 * Draws the belts, the stripe badges and the founder's badge as SVG, and a wide picture of all
 * belts on a wall. The single drawings are made once when the module loads and kept in a map by
 * name, while the wall is drawn for each request. Both use tied() for a belt, and the gradients
 * are tied to shapes by id, so an id in a fill must be defined in the same drawing.
 */
import { type Endpoints, sendDrawing } from "../../call.ts";

/**
 * Without bars the end stays plain. Without trim the outline takes the dark colour and the bars a
 * pale cream.
 */
type Cloth = { light: string; dark: string; bars?: number; trim?: string };

/** Each belt's cloth, and the bars at its end. */
const belts: Record<string, Cloth> = {
  white: { light: "#ffffff", dark: "#b4c3cc" },
  yellow: { light: "#ffe680", dark: "#dd9d0c", bars: 1 },
  orange: { light: "#ffb56b", dark: "#d9591a", bars: 1 },
  green: { light: "#6df0a2", dark: "#12794a", bars: 2 },
  blue: { light: "#7cc6ff", dark: "#1b55b8", bars: 2 },
  purple: { light: "#cfa8ff", dark: "#6430b8", bars: 3 },
  brown: { light: "#c98a57", dark: "#5d3013", bars: 3 },
  black: { light: "#4a4f5c", dark: "#0c0e14", bars: 4, trim: "#ff5d6c" },
};

/**
 * The position counts: stripe() draws one chevron more than the index, so "first" at 0 gets one.
 */
const stripes = ["first", "second", "third", "fourth"];

/**
 * Runs from top to bottom and slightly to the right, in proportion to the shape it fills.
 */
const gradient = (id: string, light: string, dark: string) =>
  `<linearGradient id="${id}" x2=".35" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient>`;

/**
 * Belongs in the defs of each drawing that fills or strokes with url(#gold).
 */
const gold = gradient("gold", "#ffe9a8", "#a8741a");

/**
 * The default box is the square badge; the wall passes its own wide one.
 */
const svg = (body: string, size = "0 0 120 120") =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${size}">${body}</svg>`;

/** A tied belt: the band around the waist, the knot, and two ends. The bars are on the right one. */
function tied({ light, dark, bars = 0, trim }: Cloth, id = "cloth") {
  const edge = trim ?? dark;
  // Bars climb from the tip, 7 apart. Four of them sit at 53, 46, 39 and 32 on an end that is 62
  // long.
  const marks = Array.from(
    { length: bars },
    (_, bar) =>
      `<path d="M-9 ${53 - bar * 7}h18" stroke="${trim ?? "#fff4cf"}" stroke-width="3.6"/>`,
  );
  // Both ends hang from the point behind the knot. A positive turn is clockwise, which swings the
  // tip to the left, so the end at -20 is the right one and gets the bars.
  const end = (turn: number, more = "") => `<g transform="translate(60 46) rotate(${turn})">
      <path d="M-8 0H8L9 62H-9Z" fill="url(#${id})" stroke="${edge}" stroke-width="1.5" stroke-linejoin="round"/>
      <path d="M-5 4L-5.6 61M5 4L5.6 61" stroke="${dark}" stroke-opacity=".45"/>${more}</g>`;
  // The knot comes after the band and the ends because it has to cover where they meet.
  return `<defs>${gradient(id, light, dark)}</defs>
    <path d="M3 20Q60 46 117 20V38Q60 65 3 38Z" fill="url(#${id})" stroke="${edge}" stroke-width="1.5" stroke-linejoin="round"/>
    <path d="M3 25Q60 51 117 25M3 33.5Q60 60 117 33.5" fill="none" stroke="${dark}" stroke-opacity=".45"/>
    ${end(24)}${end(-20, marks.join(""))}
    <path d="M46 33L71 29Q77 42 74 56L50 60Q42 47 46 33Z" fill="url(#${id})" stroke="${edge}" stroke-width="2" stroke-linejoin="round"/>
    <path d="M50 37L69 34" stroke="#fff" stroke-opacity=".55" stroke-width="2" stroke-linecap="round"/>`;
}

/** The arrow of a dance pad, around the centre. */
const arrow = "M-15-15H9L3-9 15 3 3 15-9 3-15 9Z";

/** A badge with one more chevron for each stripe. */
function stripe(place: number) {
  const chevrons = Array.from({ length: place + 1 }, (_, at) => {
    // Moves the stack down by half a step for each added chevron, so it stays centred on 66: one
    // sits at 66, two at 72.5 and 59.5.
    const y = 66 + place * 6.5 - at * 13;
    return `<path d="M36 ${y}L60 ${y - 13}L84 ${y}" fill="none" stroke="url(#gold)" stroke-width="7.5" stroke-linejoin="round"/>`;
  });
  return svg(`<defs>${gold}${gradient("ground", "#23483b", "#0a1712")}</defs>
    <path d="M60 6L106 22V62Q106 96 60 114Q14 96 14 62V22Z" fill="url(#ground)" stroke="url(#gold)" stroke-width="4" stroke-linejoin="round"/>
    ${chevrons.join("")}`);
}

/**
 * Steps of 15 degrees close the circle with 24 rays. Their bases lie 45 from the centre, just
 * under the rim of the disc of radius 46 that is drawn over them.
 */
const rays = Array.from(
  { length: 24 },
  (_, ray) => `<path d="M60 3L64 15H56Z" transform="rotate(${ray * 15} 60 60)"/>`,
).join("");

/**
 * The pad arrow points to the upper left by itself, and the turn of 45 degrees sets it upright.
 */
const founder = svg(`<defs>${gold}${gradient("ground", "#7a2436", "#260812")}</defs>
  <g fill="url(#gold)">${rays}</g>
  <circle cx="60" cy="60" r="46" fill="url(#ground)" stroke="url(#gold)" stroke-width="5"/>
  <circle cx="60" cy="60" r="38" fill="none" stroke="#ffe9a8" stroke-opacity=".5" stroke-dasharray="1.5 4"/>
  <path d="${arrow}" transform="translate(60 55) rotate(45) scale(1.15)" fill="url(#gold)"/>
  <path d="M37 81Q60 92 83 81" fill="none" stroke="url(#gold)" stroke-width="4" stroke-linecap="round"/>`);

/** All belts on the dojo's wall, each higher than the one before, in the light of the evening. */
function wall() {
  // The seams stop at 460, where the floor begins.
  const planks = Array.from(
    { length: 11 },
    (_, plank) =>
      `<path d="M${plank * 130} 0V460" stroke="#000" stroke-opacity=".28" stroke-width="3"/>`,
  );
  // The belts share one SVG here, so each needs its own gradient id; with the same id they would
  // take the same cloth.
  const hung = Object.values(belts).map((cloth, place) => {
    // Each belt hangs 148 further right and 24 higher. The eighth starts at 1086 and 28, which
    // still fits the width of 1260.
    const [x, y] = [50 + place * 148, 196 - place * 24];
    return `<path d="M${x - 8} ${y + 14}h136v9h-136z" fill="#d9a45c" fill-opacity=".6"/>
      <g transform="translate(${x} ${y})">${tied(cloth, `cloth${place}`)}</g>`;
  });
  return svg(
    `<defs>${gradient("wood", "#5a2f28", "#150b12")}
      <radialGradient id="sun"><stop stop-color="#ffcf7d" stop-opacity=".85"/><stop offset=".45" stop-color="#ff7a4d" stop-opacity=".4"/><stop offset="1" stop-color="#ff5d3c" stop-opacity="0"/></radialGradient></defs>
    <rect width="1260" height="600" fill="url(#wood)"/>${planks.join("")}
    <circle cx="930" cy="210" r="430" fill="url(#sun)"/>
    <path d="M0 460H1260V600H0Z" fill="#120a10"/><path d="M0 460H1260" stroke="#ffb66b" stroke-opacity=".5" stroke-width="3"/>
    ${hung.join("")}`,
    "0 0 1260 600",
  );
}

/**
 * Keys carry no extension; the route strips ".svg" before it looks one up.
 */
const drawings = new Map([
  ...Object.entries(belts).map(([key, cloth]) => [key, svg(tied(cloth))] as const),
  ...stripes.map((key, place) => [`stripe-${key}`, stripe(place)] as const),
  ["founder", founder],
]);

/** "/pictures/belt/green.svg", "/pictures/belt/stripe-first.svg", and the ladder's hero, which the app knows by name. */
export const endpoints: Endpoints = (app) => {
  app.get("/pictures/belt/:file", (c) => {
    const drawing = drawings.get(c.req.param("file").replace(/\.svg$/, ""));
    return drawing ? sendDrawing(c, drawing) : c.notFound();
  });
  // The body is an SVG drawing in spite of the path's ending.
  app.get("/badges/dojo/ladder-hero.jpg", (c) => sendDrawing(c, wall()));
};
