/** Draws the app's logo, icons and default avatar, and writes them to `assets`. */
import { writeFileSync } from "node:fs";
import { chromium } from "playwright-core";
import { brand } from "../src/ui/themes.ts";
import { animatedPng } from "./animatedPng.ts";
import { findBrowser } from "./browser.ts";

const { phoenix, phoenixHighlight: highlight, phoenixDeep: deep, cyan, white, black } = brand;

const place = (x: number, y: number, scale: number, art: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${art}</g>`;

/** A filled shape whose corners are rounded by an outline of its own colour. */
const shape = (path: string, fill: string, outline = 5) =>
  `<path d="${path}" fill="${fill}" stroke="${fill}" stroke-width="${outline}" stroke-linejoin="round"/>`;

// The logo, 100 × 100: a dance pad as the gate of a dojo. The tips of the roof and the two corners are the diagonal
// arrows. The centre panel hangs from the roof, and together they form a T.
const corner = shape("M8 92V55L45 92Z", cyan);
const mark = `
  <linearGradient id="glow" gradientUnits="userSpaceOnUse" x2="0" y1="7" y2="77">
    <stop stop-color="${highlight}"/><stop offset="1" stop-color="${phoenix}"/>
  </linearGradient>
  ${shape("M7 7L28 15H72L93 7L70 30H30ZM39 42H61V66L50 77L39 66Z", "url(#glow)")}
  ${corner}<g transform="matrix(-1 0 0 1 100 0)">${corner}</g>`;

const o =
  "M40 -1H64A40 40 0 0 1 104 39V61A40 40 0 0 1 64 101H40A40 40 0 0 1 0 61V39A40 40 0 0 1 40 -1Z" +
  "M42 20A18 18 0 0 0 24 38V62A18 18 0 0 0 42 80H62A18 18 0 0 0 80 62V38A18 18 0 0 0 62 20Z";

/** The letters of the name, 100 high: outline, width, and the kerning to the next one. */
const letters: [string, number, number][] = [
  ["M0 0H92V21H58V100H34V21H0Z", 92, -19],
  ["M0 100L42 0H68L110 100H84L55 28L26 100Z", 110, -25],
  ["M0 0L42 100H68L110 0H84L55 72L26 0Z", 110, 0],
  [o, 104, 13],
  [
    "M0 0H62A33 33 0 0 1 72 64.5L96 100H68L46 66H24V100H0ZM24 20V47H60A13.5 13.5 0 0 0 60 20Z",
    96,
    6,
  ],
  [o, 104, 0],
];

/** The name, with letters of the given height spread over the given width. */
function name(x: number, y: number, width: number, height: number) {
  const scale = height / 100;
  const natural = letters.reduce((sum, [, own, gap]) => sum + own + gap, 0);
  const spacing = (width / scale - natural) / (letters.length - 1);
  let at = 0;
  const paths = letters.map(([path, own, gap]) => {
    const letter = `<path transform="translate(${at})" fill-rule="evenodd" d="${path}"/>`;
    at += own + gap + spacing;
    return letter;
  });
  return place(x, y, scale, `<g fill="${white}">${paths.join("")}</g>`);
}

const wave = (moment: number) => Math.sin(2 * Math.PI * moment);
const limb = (path: string, colour: string, width: number) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round"/>`;

/** A leg with its boot, on the ground for the first half of the step and in the air for the second. */
function leg(moment: number, hip: number, colour: string, boot: string) {
  const step = moment % 1;
  const standing = step < 0.5;
  const lift = standing ? 0 : -wave(step);
  const tilt = standing ? 0 : 30 * wave(1.25 * step - 0.5);
  const x = 60 + (standing ? 20 - 80 * step : 20 * Math.cos(2 * Math.PI * step) - 6 * lift);
  const ankle = 103 - 11 * lift - Math.max(0, tilt / 5);
  const knee = `${(60 + x) / 2 + 6 + 6 * lift} ${(hip + ankle) / 2}`;
  return `${limb(`M60 ${hip}Q${knee} ${x} ${ankle}`, colour, 9)}
    <g transform="translate(${x} ${ankle}) rotate(${tilt})">${shape("M-6 9V0H4Q14 0 14 9Z", boot, 4)}</g>`;
}

/** The default avatar, 128 × 128: a little ghost with a fighter's headband, walking to the right. */
function walker(moment: number) {
  const bob = 3 * Math.cos(4 * Math.PI * (moment - 0.03));
  const arm = 62 - 12 * Math.cos(2 * Math.PI * moment);
  const hem = 3 * wave(moment);
  const scallops = [79, 62, 45, 28].map((x) => `${x + hem} 87`).join("T");
  const tail = (lag: number, y: number) =>
    limb(
      `M36 35Q26 ${y + 5 * wave(moment - lag)} 14 ${y + 6 * wave(moment - lag - 0.3)}`,
      phoenix,
      6,
    );
  return `
    ${leg(moment + 0.5, 84 + bob, "#5E7A70", deep)}
    ${leg(moment, 84 + bob, "#A9C4B8", phoenix)}
    <g transform="translate(0 ${bob}) rotate(${1.5 * wave(moment)} 62 90)">
      ${tail(0, 30)}${tail(0.1, 43)}
      <path d="M32 46A30 30 0 0 1 92 46L${94 + hem} 86Q${87 + hem} 95 ${scallops}Z" fill="${white}"/>
      <path d="M38 28Q62 34 86 28A30 30 0 0 1 91 39Q62 45 33 39A30 30 0 0 1 38 28Z" fill="${phoenix}"/>
      ${limb("M68 51V56M84 51V56", black, 10)}${limb("M76 67V68", black, 6)}
      ${limb(`M58 68Q${(58 + arm) / 2} 76 ${arm} 78`, "#C6DBD1", 10)}
    </g>`;
}

const browser = await chromium.launch({ executablePath: findBrowser() });
const page = await browser.newPage();

async function save(file: string, width: number, height: number, art: string) {
  await page.setViewportSize({ width, height });
  await page.setContent(
    `<body style="margin:0"><svg width="${width}" height="${height}" style="display:block">${art}</svg>`,
  );
  return await page.screenshot({ path: `assets/${file}.png`, omitBackground: true });
}

await save("brand/icon", 512, 512, place(0, 0, 5.12, mark));
await save("brand/both", 1024, 280, place(0, 4, 2.72, mark) + name(312, 84, 706, 112));
await save("brand/text", 1024, 146, name(6, 5, 1012, 136));

const ground = `<rect width="1024" height="1024" fill="${black}"/>`;
const centred = place(272, 272, 4.8, mark);
await save("app/icon", 1024, 1024, ground + place(192, 192, 6.4, mark));
await save("app/adaptive-foreground", 1024, 1024, centred);
await save("app/splash", 1024, 1024, centred);
await save("app/favicon", 64, 64, place(0, 0, 0.64, mark));

const steps: Buffer[] = [];
for (let frame = 0; frame < 8; frame++)
  steps.push(await save(`avatars/scary-walk/frame_00${frame}`, 128, 128, walker(frame / 8)));
writeFileSync("assets/avatars/scary-walk/walk.png", animatedPng(steps, 125));

await browser.close();
