/*
 * Draws the fronts of player cards as SVG text. The route takes a name from the path, looks up the
 * function for that art, runs it and puts the result into a shared frame with the card's number.
 * The arts return only inner markup and share small helpers for repetition, gradients, glows and
 * stars. Random details come from generators with fixed seeds, so a card looks the same on each
 * request, provided the order of draws in its function stays the same.
 */
import { type Endpoints, sendDrawing } from "../../call.ts";
import { createRandom } from "../../world/random.ts";

/**
 * Many paths below repeat 316, 200 and the centre at 158 and 100 as plain numbers, so changing the
 * size here alone would not scale the arts.
 */
const width = 316;
const height = 200;

/**
 * Calls draw with 0 up to count - 1, in order. The random draws and the row of houses in sunrise()
 * depend on that order.
 */
const times = <T>(count: number, draw: (at: number) => T) =>
  Array.from({ length: count }, (_, at) => draw(at));
/**
 * Joins without a separator, which suits whole elements as well as pieces of one path's data.
 */
const shapes = (count: number, draw: (at: number) => string) => times(count, draw).join("");
/**
 * One decimal is fine enough at this size and keeps the markup short.
 */
const fixed = (value: number) => value.toFixed(1);

/** From the top left, or straight down. */
const gradient = (id: string, colors: string[], down = false) =>
  `<linearGradient id="${id}" x2="${down ? 0 : 1}" y2="1">${colors
    .map((color, at) => `<stop offset="${at / (colors.length - 1)}" stop-color="${color}"/>`)
    .join("")}</linearGradient>`;
/**
 * Fades to the same colour at zero opacity, so the rim disappears into what lies behind it.
 */
const glow = (id: string, color: string, strength = 0.9) =>
  `<radialGradient id="${id}"><stop stop-color="${color}" stop-opacity="${strength}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>`;
/**
 * Each art names its background gradient "a" for this. The ids can repeat between arts because
 * each card is a document of its own.
 */
const ground = (id = "a") => `<rect width="${width}" height="${height}" fill="url(#${id})"/>`;

/**
 * Has its own generator, so changing the number of stars leaves the caller's random details alone.
 * A smaller lowest keeps the stars in the sky, as with 60 in sunrise().
 */
function stars(seed: string, count: number, lowest = height) {
  const random = createRandom(seed);
  return shapes(
    count,
    () =>
      `<circle cx="${random.int(0, width)}" cy="${random.int(0, lowest)}" r="${fixed(0.4 + random.next())}" fill="#fff" opacity="${fixed(0.3 + random.next() * 0.7)}"/>`,
  );
}

/**
 * The points reach 10 from the centre before scaling, so size 1.5 makes them reach 15.
 */
const sparkle = (x: number, y: number, size: number) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0-10Q1-1 10 0Q1 1 0 10Q-1 1-10 0Q-1-1 0-10Z" fill="#fff"/>`;

/** The heart's outline, around the origin. */
const heart = "M0 62C-82 8-66-52-30-52C-12-52-2-40 0-30C2-40 12-52 30-52C66-52 82 8 0 62Z";

/**
 * The bands and the grain in prism() wrap at a written 6, so another number of colours has to be
 * changed there too.
 */
const rainbow = ["#ff8ad8", "#ffd36e", "#a5ff9e", "#6ef3ff", "#8f9bff", "#f08bff"];

/** A heart of facets on foil that breaks the light. */
function prism() {
  // The grain draws from this sequence first and the facets after it, when the template is put
  // together.
  const random = createRandom("prism");
  // One piece of a ring between the radii near and far, a sixteenth of a turn wide. With near at 0
  // its two inner corners meet and it becomes a triangle.
  const facet = (at: number, near: number, far: number) => {
    // Sixteen turns make a full circle, clockwise from the top: turn 4 with reach 90 lies 90 to
    // the right, level with the centre.
    const corner = (turn: number, reach: number) =>
      `${fixed(Math.sin((turn * Math.PI) / 8) * reach)} ${fixed(-Math.cos((turn * Math.PI) / 8) * reach)}`;
    // Steps of 5 in a list of 6 walk backwards through the colours, so neighbours differ. The
    // outer ring is moved by 2 so that it differs from the inner piece beside it.
    const color = rainbow[(at * 5 + (near ? 2 : 0)) % rainbow.length];
    return `<path d="M${corner(at, near)}L${corner(at, far)}L${corner(at + 1, far)}L${corner(at + 1, near)}Z" fill="${color}" fill-opacity="${fixed(0.35 + random.next() * 0.5)}" stroke="#fff" stroke-opacity=".75" stroke-width=".8"/>`;
  };
  const bands = shapes(15, (at) => {
    // Bands lean 110 to the right on their way up, so the first starts at -120 to cover the upper
    // left corner too.
    const x = at * 34 - 120;
    // Odd bands are white, which leaves whole numbers for at / 2 in the colour lookup.
    return `<path d="M${x} 200L${x + 110} 0h17L${x + 17} 200Z" fill="${at % 2 ? "#fff" : rainbow[(at / 2) % 6]}" opacity="${at % 2 ? 0.2 : 0.5}"/>`;
  });
  const grain = shapes(13 * 8, (at) => {
    // Thirteen diamonds to a row, with odd rows moved by half a step. Number 14 is column 1 of row
    // 1, at x 39 and y 28.
    const x = (at % 13) * 26 + (Math.floor(at / 13) % 2) * 13;
    const y = Math.floor(at / 13) * 28;
    return `<path d="M${x} ${y - 9}l7 9-7 9-7-9Z" fill="${rainbow[(at * 7) % 6]}" opacity="${fixed(0.15 + random.next() * 0.4)}"/>`;
  });
  // The facets reach 90 from the centre, past the heart's edge, and the clip path cuts them to its
  // shape. The outline follows them so that it stays whole.
  return `<defs>${gradient("a", ["#ff9be0", "#ffe39b", "#a8ffc6", "#7ddcff", "#a894ff", "#ff9be0"])}${gradient("b", ["#ffffff", "#ffd0f4", "#c5f6ff"])}${glow("c", "#ffffff")}
    <clipPath id="h"><path d="${heart}"/></clipPath></defs>
    ${ground()}${bands}${grain}
    <circle cx="158" cy="98" r="118" fill="url(#c)"/>
    <g transform="translate(158 96) scale(1.16)">
      <path d="${heart}" fill="url(#b)"/>
      <g clip-path="url(#h)">${shapes(16, (at) => facet(at, 26, 90))}${shapes(16, (at) => facet(at, 0, 26))}</g>
      <path d="${heart}" fill="none" stroke="#5a2b86" stroke-width="3.4" stroke-linejoin="round"/>
      <path d="M-44-18C-42-34-34-41-24-41" fill="none" stroke="#fff" stroke-width="5" stroke-linecap="round"/>
    </g>
    ${sparkle(58, 48, 1.5)}${sparkle(262, 62, 1.9)}${sparkle(246, 150, 1)}${sparkle(78, 142, 1.1)}${sparkle(200, 26, 0.8)}`;
}

/**
 * Points to the upper left when it is not turned; panels() and wave() turn it from there.
 */
const arrow = "M-17 17V-9L-9-17H17L6-6L17 5L5 17L-6 6Z";

/** The cabinet's five panels, seen from above. */
function panels() {
  // Column, row and turn. The turn points each arrow away from the centre: 0 for the upper left,
  // then clockwise.
  const places = [
    [0, 0, 0],
    [1, 0, 90],
    [1, 1, 180],
    [0, 1, 270],
  ] as const;
  const panel = ([x, y, turn]: (typeof places)[number]) => {
    // The upper row is red and the lower one blue, and the glow behind each panel follows the same
    // test.
    const color = y ? "#39c8ff" : "#ff5f7e";
    return `<g transform="translate(${98 + x * 120} ${40 + y * 120})"><circle r="58" fill="url(#${y ? "c" : "b"})"/><rect x="-27" y="-27" width="54" height="54" rx="9" fill="#101726" stroke="${color}" stroke-width="3"/><path transform="rotate(${turn})" d="${arrow}" fill="${color}"/></g>`;
  };
  return `<defs>${gradient("a", ["#1b2447", "#0a0d1c"], true)}${glow("b", "#ff3f6c", 0.55)}${glow("c", "#1fb6ff", 0.55)}${glow("d", "#ffd84d", 0.8)}</defs>
    ${ground()}
    <path d="${shapes(12, (at) => `M${at * 32 - 18} 0V200`)}${shapes(8, (at) => `M0 ${at * 30 - 5}H316`)}" stroke="#fff" stroke-opacity=".06"/>
    ${places.map(panel).join("")}
    <g transform="translate(158 100)"><circle r="78" fill="url(#d)"/><rect x="-31" y="-31" width="62" height="62" rx="10" fill="#2a2108" stroke="#ffd84d" stroke-width="3.5"/>
    <path d="M-14-15h9q5 13 0 30h-9q-7-15 0-30ZM5-15h9q7 15 0 30H5q-5-17 0-30Z" fill="#ffd84d"/></g>`;
}

/** Two wings of feathers, from red to white heat. */
function ember() {
  // One row of feathers for each colour, from the outside in. The sparks leave out the two
  // darkest.
  const heat = ["#7d1030", "#c2213a", "#f0512f", "#ff8d2b", "#ffc44a", "#fff0ad"];
  const random = createRandom("ember");
  const wing = heat
    .map((color, row) =>
      shapes(9, (at) => {
        // Later rows are shorter and lie on top, so the earlier ones show beyond them. The
        // shortest feather is 152 - 110 - 40 = 2 long; a seventh colour would bring some below
        // zero.
        const reach = 152 - row * 22 - at * 5;
        // A feather lies along the x axis and is turned about its root, from almost upright at -84
        // to 36 degrees in the first row. The extra 3 for each row keeps the feathers from lining
        // up.
        return `<path transform="rotate(${-84 + at * 15 + row * 3})" d="M0 0Q${reach * 0.55}-15 ${reach} 0Q${reach * 0.55} 11 0 0Z" fill="${color}" stroke="#4a0a20" stroke-opacity=".35" stroke-width=".7"/>`;
      }),
    )
    .join("");
  const sparks = shapes(
    46,
    () =>
      `<circle cx="${random.int(0, width)}" cy="${random.int(0, height)}" r="${fixed(0.6 + random.next() * 1.7)}" fill="${random.pick(heat.slice(2))}"/>`,
  );
  // The left wing is the same markup mirrored by scale(-1 1). The two roots are 4 apart and
  // overlap, and the body covers the join.
  return `<defs>${gradient("a", ["#1a0716", "#48102a", "#1a0716"], true)}${glow("b", "#ff6b2b", 0.7)}</defs>
    ${ground()}<ellipse cx="158" cy="120" rx="170" ry="120" fill="url(#b)"/>${sparks}
    <g transform="translate(160 142)">${wing}</g><g transform="translate(156 142) scale(-1 1)">${wing}</g>
    <path d="M158 66C166 84 170 104 168 128C167 150 162 164 158 182C154 164 149 150 148 128C146 104 150 84 158 66Z" fill="#fff4c4"/>
    <path d="M158 52l8 15-8 12-8-12Z" fill="#fff"/>`;
}

/** The sun over the street, and the street as a floor of light. */
function sunrise() {
  const random = createRandom("sunrise");
  // The left edge of the next house. Each house moves it on by its own width, so there are no gaps
  // between them.
  let x = -4;
  const houses = times(22, () => {
    const wide = random.int(12, 24);
    const tall = random.int(10, 44);
    // Houses stand on 128, one below the start of the floor, which is drawn later and hides their
    // feet.
    const house = `M${x} 128V${128 - tall}h${wide}V128Z`;
    x += wide;
    return house;
  }).join("");
  // The floor's long lines fan out from one point on the horizon. The cross lines follow a power
  // of almost 2, from 128.5 to about 193.7, so the gaps widen towards the viewer. The bars over
  // the sun thicken downwards from 1.5 to 5.5.
  return `<defs>${gradient("a", ["#2b1055", "#8a2a83", "#ff6f7d", "#ffc67a"], true)}${gradient("b", ["#fff2a8", "#ffb03b", "#ff4f81"], true)}${gradient("c", ["#41125e", "#12061f"], true)}</defs>
    ${ground()}${stars("sunrise", 34, 60)}
    <circle cx="158" cy="96" r="62" fill="url(#b)"/>
    ${shapes(6, (at) => `<rect x="90" y="${84 + at * 9}" width="136" height="${1.5 + at * 0.8}" fill="#d9477f"/>`)}
    <path d="${houses}" fill="#2a0d45"/>
    <rect y="127" width="316" height="73" fill="url(#c)"/>
    <path d="${shapes(21, (at) => `M158 127L${(at - 10) * 60 + 158} 200`)}${shapes(7, (at) => `M0 ${fixed(127 + 1.5 * (at + 1) ** 1.95)}H316`)}" stroke="#ff7ae0" stroke-opacity=".75" stroke-width="1.1" fill="none"/>
    <path d="M0 127H316" stroke="#ffd9f5" stroke-width="1.6"/>`;
}

/** Two koi that swim around each other. */
function koi() {
  // Drawn around the origin with the head to the right, so that each fish can be turned and placed
  // by its group. The second is turned by 170 degrees and swims the other way.
  const fish = (body: string, patch: string) =>
    `<path d="M-58 4C-40-26 14-30 46-6C52-1 52 5 46 10C14 32-36 28-58 4Z" fill="${body}"/>
    <path d="M-52 4C-72-22-92-22-98-14C-88-4-86 8-96 22C-82 26-66 20-52 4Z" fill="${body}" opacity=".82"/>
    <path d="M8-22C4-42-12-46-24-42C-16-34-16-28-12-23ZM8 24C4 42-10 48-22 46C-14 38-16 30-12 25Z" fill="${patch}" opacity=".85"/>
    <path d="M-34-10C-22-24 0-20 2-6C2 6-22 10-34-10ZM18-16C34-18 46-8 42 0C32 6 20-2 18-16ZM-18 14C-8 8 10 12 6 20C-4 26-16 22-18 14Z" fill="${patch}"/>
    <circle cx="36" cy="-8" r="2.6" fill="#10202b"/><circle cx="36" cy="11" r="2.6" fill="#10202b"/>`;
  // The outer rings are fainter, from .65 down to .16, and the largest run past the card's edge.
  const rings = shapes(
    8,
    (at) =>
      `<ellipse cx="158" cy="100" rx="${26 + at * 24}" ry="${15 + at * 16}" stroke="#b8fff0" stroke-opacity="${fixed(0.65 - at * 0.07)}" stroke-width="1.2" fill="none"/>`,
  );
  const leaf = (x: number, y: number, size: number) =>
    `<path transform="translate(${x} ${y}) scale(${size})" d="M0 0L24-10A26 26 0 1 1 18-18Z" fill="#2f9f72" stroke="#1a6a50" stroke-width="1.5"/>`;
  return `<defs>${gradient("a", ["#0b5a6c", "#0a3550", "#06203a"])}</defs>${ground()}${rings}
    ${leaf(24, 26, 1)}${leaf(296, 176, 1.2)}${leaf(276, 20, 0.6)}
    <g transform="translate(150 58) rotate(-10) scale(.86)">${fish("#fff6ea", "#f2542d")}</g>
    <g transform="translate(166 142) rotate(170) scale(.86)">${fish("#ffb238", "#1d2c3c")}</g>`;
}

/** The top deck's lit windows under a sleeping town. */
function bus() {
  const random = createRandom("bus");
  // Sixteen towers 20 apart cover 320, a little more than the card. They reach down to 160, behind
  // the road that starts at 156.
  const towers = shapes(16, (at) => {
    const tall = random.int(50, 128);
    // Six tries for each tower, some of which leave no window. The height is drawn up to tall, so
    // that no window starts above the roof.
    const windows = shapes(6, () =>
      random.chance(0.55)
        ? `<rect x="${at * 20 + random.pick([4, 11])}" y="${150 - random.int(12, tall)}" width="3.4" height="5" fill="#ffd98a" opacity=".75"/>`
        : "",
    );
    return `<rect x="${at * 20}" y="${150 - tall}" width="19.4" height="${tall + 10}" fill="${at % 2 ? "#16264b" : "#1b2f5c"}"/>${windows}`;
  });
  // The six windows run from 87 to 227, inside the body that spans 78 to 238.
  const row = (y: number) =>
    shapes(
      6,
      (at) => `<rect x="${87 + at * 24}" y="${y}" width="20" height="17" rx="3" fill="#ffe9a6"/>`,
    );
  // The crescent is a light circle partly covered by one in a sky colour. The passengers end at
  // 111, the lower edge of the upper windows at 94 + 17.
  return `<defs>${gradient("a", ["#0b1030", "#27346f", "#6c4a86"], true)}${glow("b", "#ffe9a6", 0.5)}</defs>
    ${ground()}${stars("bus", 40, 80)}<circle cx="262" cy="36" r="17" fill="#fff3cf"/><circle cx="255" cy="31" r="15" fill="#151d49"/>
    ${towers}<rect y="156" width="316" height="44" fill="#0d1226"/>
    <path d="M0 184H316" stroke="#ffd98a" stroke-width="2.5" stroke-dasharray="18 16" opacity=".6"/>
    <ellipse cx="250" cy="158" rx="74" ry="18" fill="url(#b)"/>
    <rect x="78" y="84" width="160" height="80" rx="10" fill="#e3263f"/><rect x="78" y="119" width="160" height="5" fill="#fff" opacity=".85"/>
    ${row(94)}${row(129)}
    <path d="M96 111v-7a4.5 4.5 0 0 1 9 0v7ZM168 111v-7a4.5 4.5 0 0 1 9 0v7ZM192 111v-9a4.5 4.5 0 0 1 9 0v9Z" fill="#5b2b4a"/>
    <g fill="#0a0d18" stroke="#8d96b3" stroke-width="3"><circle cx="112" cy="166" r="11"/><circle cx="206" cy="166" r="11"/></g>
    <circle cx="236" cy="152" r="4" fill="#fffbe0"/>`;
}

/** A creature with long ears, in front of its moon. */
function moon() {
  // Centre and radius; all of them lie inside the moon's disc of radius 80 around 158 and 94.
  const craters = [
    [118, 62, 13],
    [206, 78, 18],
    [188, 38, 8],
    [112, 118, 9],
    [214, 128, 10],
  ];
  // The ears come before the head, which covers their lower ends, and the face comes last.
  return `<defs>${gradient("a", ["#251a5e", "#5a3aa5", "#c07ad6"], true)}${glow("b", "#fff5d6", 0.7)}${gradient("c", ["#fffdf0", "#ffe6b3"], true)}</defs>
    ${ground()}${stars("moon", 60)}
    <circle cx="158" cy="94" r="132" fill="url(#b)"/><circle cx="158" cy="94" r="80" fill="url(#c)"/>
    ${craters.map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="#f3cf94" opacity=".5"/>`).join("")}
    <g stroke="#3b2470" stroke-width="3.4" stroke-linejoin="round" fill="#fff">
      <path d="M140 92C122 62 118 24 130 18C144 14 152 54 154 88ZM176 92C194 62 198 24 186 18C172 14 164 54 162 88Z"/>
            <ellipse cx="158" cy="154" rx="38" ry="34"/><ellipse cx="158" cy="110" rx="41" ry="34"/>
      <ellipse cx="126" cy="158" rx="8" ry="13" transform="rotate(24 126 158)"/><ellipse cx="190" cy="158" rx="8" ry="13" transform="rotate(-24 190 158)"/>
      <ellipse cx="138" cy="184" rx="15" ry="9"/><ellipse cx="178" cy="184" rx="15" ry="9"/>
    </g>
    <path d="M139 80C130 60 128 36 132 30C140 30 146 58 147 78ZM177 80C186 60 188 36 184 30C176 30 170 58 169 78Z" fill="#ffb3d1"/>
    <g fill="#3b2470"><circle cx="142" cy="108" r="5.5"/><circle cx="174" cy="108" r="5.5"/><path d="M154 117h8l-4 5Z"/></g>
    <g fill="#fff"><circle cx="144" cy="106" r="1.8"/><circle cx="176" cy="106" r="1.8"/></g>
    <g fill="#ff9dc4" opacity=".8"><ellipse cx="130" cy="119" rx="7" ry="4"/><ellipse cx="186" cy="119" rx="7" ry="4"/></g>
    <path transform="translate(158 156) scale(.75)" d="${arrow}" fill="#7c4fe0"/>`;
}

/** One stroke of lightning through the rain. */
function storm() {
  const random = createRandom("storm");
  // These are pieces of one path, so all the rain shares a single stroke. The slant follows the
  // length: a drop 20 long drifts 7 to the left.
  const rain = shapes(90, () => {
    const x = random.int(-10, 330);
    const y = random.int(50, 196);
    const long = random.int(8, 22);
    return `M${x} ${y}l${fixed(-long * 0.35)} ${long}`;
  });
  // A seed of its own gives each bank its shape without touching the rain. Puffs sit 32 apart and
  // are at least 56 wide, so they always overlap.
  const cloud = (y: number, color: string, seed: string) => {
    const puff = createRandom(seed);
    return shapes(
      11,
      (at) =>
        `<ellipse cx="${at * 32}" cy="${y + puff.int(-9, 9)}" rx="${puff.int(28, 42)}" ry="${puff.int(18, 28)}" fill="${color}"/>`,
    );
  };
  // The bolt is drawn between the far and the near cloud, so it seems to come out from behind the
  // near one.
  return `<defs>${gradient("a", ["#0c1d2e", "#14506b", "#2dc1b4"], true)}${glow("b", "#e9ffb0", 0.75)}</defs>
    ${ground()}<ellipse cx="166" cy="110" rx="130" ry="120" fill="url(#b)"/>
    <path d="${rain}" stroke="#bdf6ff" stroke-opacity=".5" stroke-width="1.2"/>
    ${cloud(34, "#2b4a63", "far")}
    <path d="M178 26L122 112H156L134 190L212 90H174L204 26Z" fill="#f7ff7a" stroke="#fff" stroke-width="3" stroke-linejoin="round"/>
    ${cloud(14, "#11283a", "near")}
    <path d="M0 192Q40 182 80 192T160 192T240 192T320 192V200H0Z" fill="#0b2536"/>`;
}

/** Engraved like a banknote: circles that turn around each other. */
function founder() {
  // A closed line whose distance from the centre swings between inner and outer, once for each
  // petal. petals must be a whole number, or the end would not meet the start.
  const rose = (petals: number, inner: number, outer: number, phase: number) => {
    const points = times(240, (at) => {
      const turn = (at / 240) * 2 * Math.PI;
      // With inner 34, outer 84 and phase 0 this starts at 59 + 25 = 84 and is back at 34 half a
      // petal later.
      const reach = (inner + outer) / 2 + ((outer - inner) / 2) * Math.cos(petals * turn + phase);
      return `${fixed(158 + reach * Math.sin(turn))} ${fixed(100 - reach * Math.cos(turn))}`;
    });
    return `M${points.join("L")}Z`;
  };
  // The copies differ only in phase. Shifting each by a ninth of half a wave makes the lines cross
  // and weave.
  const lines = shapes(9, (at) => rose(12, 34, 84, (at * Math.PI) / 9));
  const fine = shapes(6, (at) => rose(18, 22, 44, (at * Math.PI) / 6));
  // In a path, t mirrors the curve before it, so each hump is followed by a dip. The opposite pair
  // on the same line makes the braid.
  const edge = shapes(
    27,
    (at) =>
      `M${at * 12 - 3} 15q6-7 12 0t12 0M${at * 12 - 3} 185q6 7 12 0t12 0M${at * 12 - 3} 15q6 7 12 0t12 0M${at * 12 - 3} 185q6-7 12 0t12 0`,
  );
  return `<defs>${gradient("a", ["#26211a", "#0b0a09", "#1d1810"])}${gradient("g", ["#fff3bf", "#d59b2d", "#fbe08b", "#a86f14", "#ffeaa0"])}${glow("b", "#d9a236", 0.4)}</defs>
    ${ground()}<circle cx="158" cy="100" r="130" fill="url(#b)"/>
    <g fill="none" stroke="url(#g)"><path d="${lines}" stroke-width=".75"/><path d="${fine}" stroke-width=".6"/><path d="${edge}" stroke-width=".9"/>
    <circle cx="158" cy="100" r="89" stroke-width="2.2"/><circle cx="158" cy="100" r="93" stroke-width=".7"/></g>
    <circle cx="158" cy="100" r="27" fill="#100d09" stroke="url(#g)" stroke-width="2.4"/>
    <path d="M150 90l10-8h5v35h6v5h-21v-5h7V91l-7 4Z" fill="url(#g)"/>
    <g fill="url(#g)"><path d="M34 92l8 8-8 8-8-8ZM282 92l8 8-8 8-8-8Z"/></g>`;
}

/** A heart of sixteen pixels' width, and the lives that are gone. */
function pixel() {
  // One letter is one pixel. A dot has no colour in any palette and stays see-through.
  const rows = [
    "..####...####..",
    ".#rrrr#.#rrrr#.",
    "#rwwrrr#rrrrrd#",
    "#rwrrrrrrrrrrd#",
    "#rrrrrrrrrrrrd#",
    "#rrrrrrrrrrrdd#",
    ".#rrrrrrrrrdd#.",
    "..#rrrrrrrdd#..",
    "...#rrrrrdd#...",
    "....#rrrdd#....",
    ".....#rdd#.....",
    "......#d#......",
    ".......#.......",
  ];
  const paint: Record<string, string> = { "#": "#1a1030", r: "#ff3d6e", w: "#fff", d: "#b81c54" };
  // Hides the outer draw() inside this function. Palettes share the letters of rows, so the same
  // heart serves as picture, shadow and lost life.
  const draw = (size: number, colors: Record<string, string>) =>
    rows
      .flatMap((row, y) =>
        [...row].map((key, x) =>
          colors[key]
            ? `<rect x="${x * size}" y="${y * size}" width="${size + 0.3}" height="${size + 0.3}" fill="${colors[key]}"/>`
            : "",
        ),
      )
      .join("");
  // The body letters get the same colour here, so the shine and the shade vanish.
  const gone = draw(1.8, { "#": "#1a1030", r: "#3b2a78", w: "#3b2a78", d: "#3b2a78" });
  // A chessboard of 20 columns. As 20 is even, at alone would give upright stripes; adding the row
  // number shifts every other row.
  const tiles = shapes(20 * 13, (at) =>
    (at + Math.floor(at / 20)) % 2
      ? `<rect x="${(at % 20) * 16}" y="${Math.floor(at / 20) * 16}" width="16" height="16"/>`
      : "",
  );
  // At size 10 the fifteen pixels are 150 wide, so starting at 83 centres the heart on 158. The
  // shadow's opacity is on its group, so overlapping pixels do not show darker.
  return `<defs>${gradient("a", ["#6a4dff", "#35d0ff"], true)}</defs>${ground()}<g fill="#fff" opacity=".07">${tiles}</g>
    <g transform="translate(83 38)" opacity=".3"><g transform="translate(6 8)">${draw(10, { "#": "#1a1030", r: "#1a1030", w: "#1a1030", d: "#1a1030" })}</g></g>
    <g transform="translate(83 34)">${draw(10, paint)}</g>
    <g transform="translate(16 16)">${gone}</g><g transform="translate(48 16)">${gone}</g>`;
}

/** Lines that break into one wave, with the notes on top of it. */
function wave() {
  // One line for each colour, from the back of the wave to the front.
  const colors = ["#ffef9e", "#ffc857", "#ff8c61", "#f25f8b", "#b04bb8", "#6a45c9", "#3a3ca8"];
  const line = (at: number) => {
    // Forty-one points 8 apart reach from 0 to 320, just past the right edge.
    const points = times(41, (step) => {
      const x = step * 8;
      // A bell curve that moves left and gets lower with each line: the first peaks at x 200 with
      // 62, the seventh at 116 with 38.
      const swell = Math.exp(-(((x - 200 + at * 14) / 70) ** 2)) * (62 - at * 4);
      return `${x} ${fixed(92 + at * 17 - swell + Math.sin(x / 23 + at) * 4)}`;
    });
    // The filled shape runs down to the card's bottom, so each line covers the ones behind it and
    // the order must stay back to front.
    return `<path d="M${points.join("L")}V200H0Z" fill="${colors[at]}"/><path d="M${points.join("L")}" stroke="#fff" stroke-opacity=".55" stroke-width="1.3" fill="none"/>`;
  };
  const notes = shapes(9, (at) => {
    const x = 26 + at * 33;
    // The same kind of bell around 200 keeps the notes above the first line: 62 over its resting
    // height of 92, and 20 at the crest.
    const y = 62 - Math.exp(-(((x - 200) / 80) ** 2)) * 42;
    return `<path transform="translate(${x} ${fixed(y)}) rotate(${(at % 4) * 90}) scale(.5)" d="${arrow}" fill="${at % 2 ? "#ff4f7b" : "#2f7bff"}"/>`;
  });
  return `<defs>${gradient("a", ["#d6fbff", "#9be7f2", "#fff1c9"], true)}</defs>${ground()}${notes}${shapes(colors.length, line)}`;
}

/**
 * The order sets the printed numbers, so a new art belongs at the end; anywhere else it would
 * renumber those after it. Functions are kept here so that only the requested card is drawn.
 */
const arts: Record<string, () => string> = {
  prism,
  panels,
  ember,
  sunrise,
  koi,
  bus,
  moon,
  storm,
  founder,
  pixel,
  wave,
};

/** The same frame around each: a line of light, the maker's mark, and the card's number. */
function draw(art: string, number: number) {
  // The art shares one document with this frame, so it must not use the id "card" itself.
  const mark = `font-family="sans-serif" font-weight="bold" fill="#fff"`;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">
    <defs><clipPath id="card"><rect x="2" y="2" width="312" height="196" rx="13"/></clipPath></defs>
    <g clip-path="url(#card)">${art}
      <path d="M0 0H150L40 200H0Z" fill="#fff" opacity=".06"/>
      <rect x="10" y="174" width="62" height="16" rx="8" fill="#000" opacity=".55"/>
      <text x="41" y="185.5" font-size="9.5" letter-spacing=".6" text-anchor="middle" ${mark}>AM.PASS</text>
      <rect x="270" y="174" width="36" height="16" rx="8" fill="#000" opacity=".55"/>
      <text x="288" y="185.5" font-size="9.5" text-anchor="middle" ${mark}>${String(number).padStart(3, "0")}</text>
    </g>
    <rect x="2" y="2" width="312" height="196" rx="12.5" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="2"/>
  </svg>`;
}

/** "/pictures/card/koi.svg": the front of a player card. */
export const endpoints: Endpoints = (app) => {
  app.get("/pictures/card/:file", (c) => {
    // Only the part before the first dot counts, so the extension does not matter.
    const [name = ""] = c.req.param("file").split(".");
    const art = arts[name];
    if (!art) return c.notFound();
    // Numbers start at 1: koi is at index 4 and is printed as 005.
    return sendDrawing(c, draw(art(), Object.keys(arts).indexOf(name) + 1));
  });
};
