/** Draws the seven cabinets and writes them to `assets/cabinets`. */
import { mkdirSync, writeFileSync } from "node:fs";
import { chromium } from "playwright-core";
import { brand } from "../src/ui/themes.ts";
import { findBrowser } from "./browser.ts";

/**
 * The art below is drawn by hand for 600: its centre line is x = 300. Another value here would
 * resize the canvas and shift the mirrored halves and the screen, but leave the fixed coordinates
 * where they are.
 */
const side = 600;

type Look = {
  /** The frame, its lit edges, and the glow behind the machine. */
  body: string;
  /**
   * Has to be a hex colour of six digits, as `game` appends two more for the opacity of the hill.
   */
  light: string;
  /**
   * Used twice: in the middle of the room behind the machine, and at the lower end of the sky on
   * its screen.
   */
  glow: string;
  /** Width and height of the screen, and how far up it sits. */
  screen: [width: number, height: number, top: number];
  /** The sign above the screen. */
  sign: string;
  /** What stands at the sides of the screen. */
  sides: string;
};

/**
 * Without an `ry`, SVG rounds both directions by `rx`, so one number is enough for the corners.
 */
const box = (x: number, y: number, width: number, height: number, fill: string, corner = 0) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${corner}" fill="${fill}"/>`;
const path = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;
/**
 * The round ends reach half the stroke width beyond the points of the path.
 */
const line = (d: string, stroke: string, width: number) =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
/**
 * `more` is put into the tag as it is, for further attributes such as the ring of a speaker.
 */
const disc = (x: number, y: number, r: number, fill: string, more = "") =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`;

/** The same on both sides of the machine. */
const mirrored = (art: string) => `${art}<g transform="matrix(-1 0 0 1 ${side} 0)">${art}</g>`;

/**
 * Three discs on one centre, the largest first, since later shapes cover earlier ones. The ring
 * straddles the edge: a radius of 40 reaches 42 from the centre, around inner discs of 22 and 8.
 */
const speaker = (x: number, y: number, r: number, light: string) =>
  disc(x, y, r, "#0a0f0d", `stroke="${light}" stroke-width="4"`) +
  disc(x, y, r * 0.55, "#26332d") +
  disc(x, y, r * 0.2, light);

/**
 * Shared by all looks, for the console under the screen and the platform that carries the pads.
 */
const dark = "#101814";

/**
 * The keys become the file names. `sign` and `sides` are finished SVG with colours of their own,
 * so a change of `body` or `light` has to be repeated in them: `body` itself only fills the panel
 * behind the screen.
 */
const looks: Record<string, Look> = {
  // The large one: a wide screen between tall towers of light.
  lx: {
    body: "#e9efec",
    light: brand.phoenix,
    glow: "#12633a",
    screen: [310, 190, 128],
    sign: path("M150 96H450L428 62H172Z", "#e9efec") + box(196, 74, 208, 10, brand.phoenix, 5),
    sides: mirrored(
      box(86, 62, 44, 330, "#e9efec", 14) +
        box(102, 82, 12, 230, brand.phoenix, 6) +
        speaker(108, 350, 16, brand.phoenix),
    ),
  },
  // Round shoulders and a crown.
  tx: {
    body: "#25303f",
    light: brand.cyan,
    glow: "#0f4f6b",
    screen: [264, 180, 142],
    sign:
      path("M156 124Q300 8 444 124Z", "#25303f") + line("M190 108Q300 34 410 108", brand.cyan, 8),
    sides: mirrored(
      path("M156 124Q98 140 104 230V392H160Z", "#25303f") +
        speaker(133, 214, 21, brand.cyan) +
        speaker(133, 274, 21, brand.cyan) +
        box(118, 318, 30, 8, brand.cyan, 4),
    ),
  },
  // The compact one.
  cx: {
    body: "#ffb02e",
    light: "#fff1c9",
    glow: "#6d430b",
    screen: [206, 142, 184],
    sign: box(190, 138, 220, 34, "#ffb02e", 12) + box(214, 150, 172, 10, "#fff1c9", 5),
    sides: mirrored(box(170, 164, 26, 228, "#ffb02e", 10) + box(180, 350, 6, 30, "#fff1c9", 3)),
  },
  // Wings of light on a black frame.
  fx: {
    body: "#1b1722",
    light: "#ff4f9a",
    glow: "#651c42",
    screen: [270, 172, 138],
    sign: path("M160 116L200 74H400L440 116Z", "#1b1722") + line("M216 100H384", "#ff4f9a", 8),
    sides: mirrored(
      path("M162 112L66 60L92 190L78 300L160 392Z", "#1b1722") +
        line("M146 128L88 92L108 190L96 294L146 358", "#ff4f9a", 7) +
        speaker(134, 240, 17, "#ff4f9a"),
    ),
  },
  // An upright screen, as tall as a door.
  sx: {
    body: "#cfd8e6",
    light: "#8f76ff",
    glow: "#3a2f7a",
    screen: [196, 276, 86],
    sign: box(188, 40, 224, 34, "#cfd8e6", 17) + disc(300, 57, 9, "#8f76ff"),
    sides: mirrored(
      box(170, 62, 26, 330, "#cfd8e6", 8) +
        line("M150 120V350", "#8f76ff", 8) +
        line("M130 170V310", "#8f76ff", 5),
    ),
  },
  // Big speakers carry the screen.
  gx: {
    body: "#b3262e",
    light: "#ffd34d",
    glow: "#6b1a1a",
    screen: [218, 168, 150],
    sign:
      path("M176 132V84L240 104L300 62L360 104L424 84V132Z", "#b3262e") +
      disc(300, 102, 10, "#ffd34d"),
    sides: mirrored(
      box(72, 118, 110, 274, "#b3262e", 12) +
        speaker(127, 186, 40, "#ffd34d") +
        speaker(127, 290, 40, "#ffd34d") +
        box(92, 350, 70, 8, "#ffd34d", 4),
    ),
  },
  // The oldest: a deep wooden chest with a small tube.
  dx: {
    body: "#7a4b2a",
    light: brand.phoenixHighlight,
    glow: "#43521f",
    screen: [196, 148, 176],
    sign:
      box(142, 88, 316, 62, "#7a4b2a", 6) +
      box(160, 102, 280, 34, brand.phoenixHighlight, 4) +
      line("M204 119H396", "#43521f", 7),
    sides: mirrored(
      path("M142 146H196V392H120V210Z", "#7a4b2a") +
        speaker(160, 250, 18, brand.phoenixHighlight) +
        line("M142 300H178M142 314H178M142 328H178", "#3d2413", 6),
    ),
  },
};

/** Arrows rise over a hill at night. */
function game([width, height, top]: Look["screen"], light: string) {
  // Centres the screen: a width of 310 starts at 145 and ends at 455.
  const left = (side - width) / 2;
  // One arrow in each of four lanes, 21 % of the width apart.
  const steps = [0.18, 0.39, 0.6, 0.81].map((at, lane) => {
    const x = left + width * at;
    // The factor puts the lanes on rows 0, 3, 2 and 1. On a screen 190 high at 128, the arrows are
    // at 169.8, 261, 230.6 and 200.2: the first is the highest, and the others climb to the right.
    const y = top + height * (0.22 + ((lane * 3) % 4) * 0.16);
    // The arrow is drawn pointing up and turned clockwise: up right, down right, up left, down
    // left.
    const turn = [45, 135, -45, -135][lane];
    return `<g transform="translate(${x} ${y}) rotate(${turn})">${path("M-11 3L0 -11L11 3H5V11H-5V3Z", lane % 2 ? "#ffffff" : light)}</g>`;
  });
  // From back to front: a frame 10 wider on each side, the sky, the hill, the arrows. The sky's
  // gradient is defined in `draw`, so this art only works inside its SVG. The hill's 55 is
  // hexadecimal, a third of full opacity.
  return (
    box(left - 10, top - 10, width + 20, height + 20, brand.black, 12) +
    box(left, top, width, height, "url(#night)", 5) +
    path(
      `M${left} ${top + height}V${top + height * 0.82}Q${left + width * 0.3} ${top + height * 0.62} ${left + width * 0.55} ${top + height * 0.84}T${left + width} ${top + height * 0.78}V${top + height}Z`,
      `${light}55`,
    ) +
    steps.join("")
  );
}

/** Five panels, seen from the front: four corners and the centre. */
function pad(x: number, light: string) {
  // Neighbours take their shared corners from the same `at`, so they meet without gaps.
  const panel = (across: number, down: number, fill: string) => {
    // A corner of the grid, both counted from 0 to 3. The columns are 54 apart at the back and 69
    // at the front, which makes the pad look as if it lay on the floor. Around x = 190 it spans
    // 109 to 271 at the top and 86.5 to 293.5 at the bottom, just clear of the other pad, which
    // starts at 306.5.
    const at = (column: number, row: number) =>
      `${x + (column - 1.5) * (54 + row * 5)} ${448 + row * 28}`;
    return `<path d="M${at(across, down)}L${at(across + 1, down)}L${at(across + 1, down + 1)}L${at(across, down + 1)}Z" fill="${fill}" stroke="#0a0f0d" stroke-width="4" stroke-linejoin="round"/>`;
  };
  const metal = "#55635c";
  return [0, 1, 2]
    .flatMap((row) =>
      [0, 1, 2].map((column) => {
        // What is neither a corner nor the centre, such as row 0, column 1, is plain metal.
        const isCorner = row !== 1 && column !== 1;
        const isCentre = row === 1 && column === 1;
        return panel(column, row, isCentre ? "#ffd34d" : isCorner ? light : metal);
      }),
    )
    .join("");
}

/**
 * The order is the depth: what comes later covers what came before. The panel behind the screen
 * starts 16 above it and ends at 392 whatever the look, as its height makes up for `top`: 112 +
 * 280 for a top of 128. There the console begins.
 */
const draw = (look: Look) => `
  <svg xmlns="http://www.w3.org/2000/svg" width="${side}" height="${side}" viewBox="0 0 ${side} ${side}">
    <defs>
      <radialGradient id="room" cy="0.42" r="0.7"><stop stop-color="${look.glow}"/><stop offset="1" stop-color="#070c0a"/></radialGradient>
      <linearGradient id="night" x2="0" y2="1"><stop stop-color="#0b1030"/><stop offset="1" stop-color="${look.glow}"/></linearGradient>
    </defs>
    ${box(0, 0, side, side, "url(#room)")}
    <ellipse cx="300" cy="548" rx="270" ry="22" fill="#000" opacity=".45"/>
    ${box(160, look.screen[2] - 16, 280, 408 - look.screen[2], look.body, 10)}
    ${look.sides}${look.sign}
    ${game(look.screen, look.light)}
    ${path("M150 392H450L474 440H126Z", dark)}${line("M158 396H442", look.light, 6)}
    ${path("M72 440H528L566 540H34Z", dark)}
    ${box(34, 540, 532, 14, look.light, 4)}
    ${pad(190, look.light)}${pad(410, look.light)}
  </svg>`;

/**
 * The browser serves only as a converter: it decodes the SVG and encodes WebP.
 */
const browser = await chromium.launch({ executablePath: findBrowser() });
const page = await browser.newPage();
mkdirSync("assets/cabinets", { recursive: true });
for (const [code, look] of Object.entries(looks)) {
  // The function runs in the page and sees nothing of this module, so the art and the size are
  // handed over as arguments.
  const picture = await page.evaluate(
    async ([art, size]) => {
      // The art has to be encoded for the address: a bare `#`, as in its colours, would end the
      // data there.
      const image = new Image();
      image.src = `data:image/svg+xml,${encodeURIComponent(art)}`;
      // Drawing before the image is decoded would leave the canvas empty.
      await image.decode();
      const canvas = document.createElement("canvas");
      canvas.width = canvas.height = size;
      canvas.getContext("2d")?.drawImage(image, 0, 0);
      return canvas.toDataURL("image/webp", 0.82);
    },
    [draw(look), side] as const,
  );
  // The data follows the only comma of the data URL. Existing pictures are overwritten.
  writeFileSync(`assets/cabinets/${code}.webp`, Buffer.from(picture.split(",")[1] ?? "", "base64"));
}
await browser.close();
