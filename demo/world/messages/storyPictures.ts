/*
 * Turns a name such as "pad-40" into a portrait SVG of 1080 by 1920. drawStory looks up the scene
 * by the name's first part, binds a colour function to the hue in the second, and seeds the chance
 * with the whole name. The scene returns bare markup, which lands between shared definitions and a
 * layer of grain. Scenes refer to the ids soft, dusk, sheen, glow and floor, which drawStory
 * defines, so their markup works only inside its frame. The order of random calls is part of each
 * picture: an extra draw shifts the ones after it.
 */
import { createRandom, type Random } from "../random.ts";

/** Photos for stories, drawn by code: each scene gets its colours and its chance from the file's name. */
type Scene = (
  color: (turn: number, light: number, alpha?: number) => string,
  random: Random,
) => string;

const many = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join("");

/** Lights out of focus. */
const bokeh: Scene = (color, random) =>
  many(26, () => {
    // The place is drawn before the radius and the hue. Swapping them would change the pictures of
    // existing names.
    const place = `cx="${random.int(0, 1080)}" cy="${random.int(80, 1200)}"`;
    return `<circle ${place} r="${random.int(12, 56)}" fill="${color(random.int(-40, 70), 74, 0.16)}"/>`;
  });

/** The hall on a tournament night, over the heads of the others. */
const crowd: Scene = (color, random) => {
  // Seven triangles, each with its tip at the upper edge, from x 90 to 990, and a foot 300 wide at
  // y 1500. Only the foot is moved by chance, so the beams lean differently.
  const beams = many(7, (index) => {
    const x = 90 + index * 150;
    const end = x + random.int(-420, 420);
    return `<path d="M${x} 0L${end - 150} 1500H${end + 150}Z" fill="${color(index * 25, 70, 0.2)}"/>`;
  });
  const arrows = many(4, (index) => {
    // The path points to the upper left, and quarter turns make it point to the other corners. The
    // list has to be as long as the count of arrows.
    const turn = [0, 90, 180, 270][index];
    return `<path transform="translate(${300 + index * 160} 640) rotate(${turn}) scale(1.25)" d="M-44 -44H28L8 -24 44 12 12 44 -24 8 -44 28Z" fill="${color(index * 45, 82)}"/>`;
  });
  const people = many(13, (index) => {
    // The first stands around -30 and the last around 1110, so the row runs past both edges.
    const x = index * 95 - 30 + random.int(-22, 22);
    // Every second person stands 90 lower, which makes two staggered rows.
    const y = 1500 + random.int(-70, 90) + (index % 2) * 90;
    const size = random.int(62, 84);
    // The arm names its own stroke because the group around the people sets only a fill. Its two
    // further draws happen only if there is an arm.
    const arm = random.chance(0.45)
      ? `<path d="M${x + 60} ${y + 190}L${x + random.int(80, 130)} ${y - random.int(150, 250)}" stroke-width="42" stroke="#05060c" stroke-linecap="round"/>`
      : "";
    return `${arm}<circle cx="${x}" cy="${y}" r="${size}"/><path d="M${x - 150} 1960Q${x - 140} ${y + 90} ${x} ${y + 80}T${x + 150} 1960Z"/>`;
  });
  // Later shapes cover earlier ones: beams, glow, screen, arrows, floor, lights, then people. The
  // lights are made here, so their draws come after those for the people.
  return `<rect width="1080" height="1920" fill="${color(0, 7)}"/>
    <g filter="url(#soft)">${beams}</g>
    <ellipse cx="540" cy="640" rx="760" ry="520" fill="url(#glow)"/>
    <rect x="130" y="380" width="820" height="520" rx="18" fill="${color(10, 36)}"/>
    <rect x="130" y="380" width="820" height="520" rx="18" fill="url(#sheen)"/>${arrows}
    <path d="M60 960H1020L1180 1500H-100Z" fill="${color(20, 18)}"/>${bokeh(color, random)}
    <g fill="#05060c">${people}</g>`;
};

/** The sea at sunset, on the way to the arcade. */
const harbour: Scene = (color, random) => {
  // Each further ridge is lower, flatter and darker: the lightness falls from 40 to 13, and the
  // peaks rise at most 150 above the base line at first and 60 at last. Thirteen steps of 90 span
  // the width exactly.
  const hills = many(4, (depth) => {
    const points = many(
      13,
      (step) => `L${step * 90} ${960 + depth * 44 - random.int(0, 150 - depth * 30)}`,
    );
    return `<path d="M0 1180${points}L1080 1180Z" fill="${color(-20 - depth * 8, 40 - depth * 9)}"/>`;
  });
  const glints = many(70, () => {
    const y = random.int(1170, 1900);
    // The reflection widens towards the viewer: glints start up to 60 from the sun's x of 620 at
    // the horizon, and up to 425 from it at y 1900.
    const reach = 60 + (y - 1170) * 0.5;
    const x = 620 + random.int(-reach, reach);
    return `<rect x="${x}" y="${y}" width="${random.int(40, 190)}" height="${4 + (y - 1170) / 70}" rx="5" fill="${color(40, 82, 0.55)}"/>`;
  });
  const lamps = many(9, (index) => {
    const x = index * 135;
    const y = 250 + Math.sin(index * 0.8 + 1) * 60;
    return `<circle cx="${x}" cy="${y}" r="70" fill="${color(55, 80, 0.25)}"/><circle cx="${x}" cy="${y}" r="19" fill="#fff3cf"/>`;
  });
  // The hills end at 1180, ten below the upper edge of the sea, so the sea painted over them
  // leaves no gap.
  return `<rect width="1080" height="1920" fill="url(#dusk)"/>
    <circle cx="620" cy="900" r="420" fill="url(#glow)"/><circle cx="620" cy="900" r="128" fill="#fff1c9"/>
    ${hills}<rect y="1170" width="1080" height="750" fill="${color(-30, 20)}"/>${glints}
    <path d="M-40 290Q540 140 1120 330" fill="none" stroke="#1a1222" stroke-width="7"/>${lamps}
    <g fill="#120d1c"><path d="M0 1920V1610H1080V1920Z"/><path d="M0 1480H1080V1510H0Z"/>${many(10, (index) => `<path d="M${index * 120} 1480h20v160h-20z"/>`)}</g>`;
};

/** One's own feet on the pad, from above. */
const pad: Scene = (color) => {
  // Points to the upper left when not turned. This scene ignores chance, so only the hue changes
  // it.
  const arrow = "M-92 -92H60L18 -50 92 24 24 92 -50 18 -92 60Z";
  const panels = many(9, (index) => {
    const [column, row] = [index % 3, Math.floor(index / 3)];
    // The grid is centred on 0, so the group around it can turn and scale the pad about its
    // middle. Panels are 312 wide at a distance of 330, which leaves gaps of 18.
    const [x, y] = [column * 330 - 330, row * 330 - 330];
    const isArrow = column !== 1 && row !== 1;
    const isCentre = column === 1 && row === 1;
    const tint = isCentre ? color(170, 62) : color(row * 60, 62);
    // The sum numbers the corners: 1 for the right, 2 for the bottom. Index 6 has column 0 and row
    // 2, so the sum is 2 and the arrow turns by 270 to the lower left. Other panels get a turn,
    // too, but don't use it.
    const turn = [0, 90, 270, 180][(column && 1) + (row && 2)];
    return `<g transform="translate(${x} ${y})"><rect x="-156" y="-156" width="312" height="312" rx="22" fill="${isArrow || isCentre ? tint : "#2a3146"}" opacity=".34"/>
      <rect x="-156" y="-156" width="312" height="312" rx="22" fill="none" stroke="#e8eeff" stroke-opacity=".35" stroke-width="6"/>
      ${isArrow ? `<path transform="rotate(${turn})" d="${arrow}" fill="${tint}"/>` : ""}${isCentre ? `<rect x="-80" y="-80" width="160" height="160" rx="14" fill="${tint}"/>` : ""}</g>`;
  });
  const shoe = (x: number, y: number, turn: number) =>
    `<g transform="translate(${x} ${y}) rotate(${turn})">
      <path d="M-74 -150Q0 -236 74 -150Q96 -20 70 130Q0 196 -70 130Q-96 -20 -74 -150Z" fill="#000" opacity=".5" transform="translate(18 26)" filter="url(#soft)"/>
      <path d="M-78 -150Q0 -240 78 -150Q100 -20 74 134Q0 204 -74 134Q-100 -20 -78 -150Z" fill="#f4f1ea"/>
      <path d="M-58 -140Q0 -206 58 -140Q78 -20 56 120Q0 168 -56 120Q-78 -20 -58 -140Z" fill="${color(190, 52)}"/>
      <path d="M-34 -60H34L42 40Q0 64 -42 40Z" fill="#fff"/><ellipse cy="86" rx="46" ry="56" fill="#20263a"/>
      ${many(4, (lace) => `<path d="M-36 ${lace * 24 - 46}L36 ${lace * 24 - 56}" stroke="${color(190, 30)}" stroke-width="9" stroke-linecap="round"/>`)}</g>`;
  // The panels are painted twice, blurred and then sharp, so that they seem to glow.
  return `<rect width="1080" height="1920" fill="#0c0f1b"/><rect width="1080" height="1920" fill="url(#floor)"/>
    <g transform="translate(540 920) rotate(-9) scale(1.12)"><rect x="-520" y="-520" width="1040" height="1040" rx="40" fill="#161b2c" stroke="#3b4564" stroke-width="10"/>
    <g filter="url(#soft)" opacity=".8">${panels}</g>${panels}${shoe(-300, 340, -16)}${shoe(40, 60, 10)}</g>`;
};

/** The lane behind the venue after the last song, when it has rained. */
const lane: Scene = (color, random) => {
  const signs = many(9, (index) => {
    const left = index % 2 === 0;
    // Shrinks with the distance, from 1 to 3/11, and scales width, height and corners alike. The
    // last sign is about 41 wide instead of 150.
    const depth = 1 - index / 11;
    const width = 150 * depth;
    // Signs on the right are placed by their right edge, so their width has to be subtracted.
    const x = left ? 30 + index * 34 : 1050 - index * 34 - width;
    const y = 300 + index * 62 + random.int(-30, 30);
    const tint = color(random.pick([0, 40, 150, 200]), 64);
    const marks = many(3, (mark) => {
      // The bars start at 14, 42 and 70 percent of the sign's height, and each takes about 17
      // percent.
      const top = y + (0.14 + mark * 0.28) * 300 * depth;
      return `<rect x="${x + width * 0.24}" y="${top}" width="${width * 0.52}" height="${50 * depth}" rx="${10 * depth}" fill="#fff" opacity=".9"/>`;
    });
    return `<rect x="${x}" y="${y}" width="${width}" height="${300 * depth}" rx="${16 * depth}" fill="${tint}"/>${marks}`;
  });
  const windows = many(60, () => {
    // These ranges keep the windows on the two walls and leave the sky between them free.
    const x = random.chance(0.5) ? random.int(0, 300) : random.int(760, 1050);
    return `<rect x="${x}" y="${random.int(60, 1080)}" width="26" height="40" fill="${color(50, 72, 0.35)}"/>`;
  });
  // Kept as one string since it is used twice. Drawing it again for the puddles would give other
  // signs and windows.
  const scene = `<path d="M0 0H330L470 1130H0Z" fill="${color(10, 10)}"/><path d="M1080 0H750L610 1130H1080Z" fill="${color(30, 8)}"/>${windows}
    <g filter="url(#soft)">${signs}</g>${signs}`;
  // The flip maps y to 2270 - y, so the foot of the walls at 1130 lands at 1140, just below
  // itself. The moon is outside the scene and has no reflection.
  return `<rect width="1080" height="1920" fill="url(#dusk)"/><circle cx="560" cy="330" r="74" fill="#fdf6dc"/>${scene}
    <g transform="translate(0 2270) scale(1 -1)" opacity=".45" filter="url(#soft)">${scene}</g>
    <path d="M0 1130H1080V1920H0Z" fill="${color(0, 6, 0.5)}"/>
    ${many(16, () => `<ellipse cx="${random.int(0, 1080)}" cy="${random.int(1200, 1880)}" rx="${random.int(60, 190)}" ry="${random.int(5, 14)}" fill="${color(180, 75, 0.14)}"/>`)}
    <g fill="#07070d" stroke="#07070d" stroke-linecap="round"><circle cx="540" cy="1010" r="40"/><path d="M540 1080V1240M540 1240L506 1420M540 1240L580 1420" stroke-width="54"/><path d="M530 1090L478 1220M552 1090L610 1190" stroke-width="30"/><rect x="580" y="1120" width="74" height="104" rx="16"/></g>`;
};

/**
 * The names of the constants are the names that stories use, so renaming one changes which stories
 * exist. A Map doesn't find inherited keys such as "constructor".
 */
const scenes = new Map<string, Scene>(Object.entries({ crowd, harbour, pad, lane }));

/** "crowd-262" is the crowd in the colours around the hue 262. */
export function drawStory(name: string) {
  // Without a hue it is 0, and parts after the second are ignored here, though they still change
  // the chance.
  const [scene = "", hue = 0] = name.split("-");
  const draw = scenes.get(scene);
  if (!draw) return undefined;
  // The remainder keeps the sign in JavaScript, hence the added 360: hue 10 with turn -44 gives
  // 326 instead of -34.
  const color = (turn: number, light: number, alpha = 1) =>
    `hsl(${(Number(hue) + turn + 360) % 360} 78% ${light}% / ${alpha})`;
  // The form holds the tag and its attributes, and its first word closes the element. Stops are
  // spread evenly, four of them at 0, 1/3, 2/3 and 1, so at least two are needed.
  const fade = (id: string, stops: readonly string[], form = 'linearGradient x2="0" y2="1"') => {
    const [tag] = form.split(" ");
    const parts = stops.map(
      (stop, index) => `<stop offset="${index / (stops.length - 1)}" stop-color="${stop}"/>`,
    );
    return `<${form} id="${id}">${parts.join("")}</${tag}>`;
  };
  return `<svg xmlns="http://www.w3.org/2000/svg" width="1080" height="1920" viewBox="0 0 1080 1920">
    <defs><filter id="soft" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="26"/></filter>
    <filter id="grain"><feTurbulence baseFrequency=".9" numOctaves="2"/><feColorMatrix values="0 0 0 0 .5 0 0 0 0 .5 0 0 0 0 .5 0 0 0 .5 0"/></filter>
    ${fade("dusk", [color(-20, 16), color(0, 36), color(30, 62), color(50, 78)])}
    ${fade("sheen", ["rgba(255,255,255,.35)", "rgba(255,255,255,0)"])}
    ${fade("glow", [color(30, 76, 0.85), color(20, 60, 0)], "radialGradient")}
    ${fade("floor", [color(190, 40, 0.45), color(190, 20, 0)], "radialGradient")}</defs>
    ${draw(color, createRandom(name))}
    <rect width="1080" height="1920" filter="url(#grain)" opacity=".09"/></svg>`;
}
