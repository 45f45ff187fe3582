/*
 * Draws a shoe from a table of outlines and a table of paints. The endpoint splits the file name
 * into a shape and two colours, and draw layers the parts in one template. The outlines share one
 * coordinate system, because the shadow, the shading of the toe and the laces are drawn once for
 * all of them.
 */
import { type Endpoints, sendDrawing } from "../../call.ts";

const paints: Record<string, string> = {
  Black: "#23272e",
  White: "#f7f8f6",
  Grey: "#9aa3ab",
  Navy: "#27406e",
  Sky: "#7cc4ee",
  Mint: "#8fe0c0",
  Volt: "#cdf23c",
  Coral: "#ff7d6b",
  Crimson: "#c8283f",
  Plum: "#73406f",
  Sand: "#d9c3a0",
  Gum: "#b07a45",
};

/**
 * Path data for each part. The collar begins with the same curves as the opening of the upper, so
 * a change to one has to be made in the other. Collar and mark each start with an absolute M, as
 * draw joins them into one path.
 */
type Shape = { upper: string; collar: string; sole: string; mark: string };

const runner: Shape = {
  upper:
    "M52 168C48 138 50 112 58 92C64 84 74 86 80 94C92 106 112 104 124 90C130 82 140 80 148 86C170 112 204 128 240 136C268 142 282 152 282 168Z",
  collar: "M58 92C64 84 74 86 80 94C92 106 112 104 124 90C118 112 76 116 58 92Z",
  sole: "M44 164C96 172 176 160 286 162C294 172 288 188 272 190C190 194 120 196 62 192C46 190 38 176 44 164Z",
  mark: "M70 132L104 154L132 116L158 150L186 132L190 142L156 164L130 134L106 168L68 144Z",
};

const court: Shape = {
  upper:
    "M54 170C50 146 52 124 60 108C72 118 104 118 120 102C128 98 136 100 142 106C164 128 200 136 238 140C268 144 280 154 280 170Z",
  collar: "M60 108C72 118 104 118 120 102C116 124 78 130 60 108Z",
  sole: "M48 168H286C288 176 286 184 280 186H56C48 184 46 176 48 168Z",
  mark: "M104 169L128 112L150 118L140 169Z",
};

/**
 * It borrows the sole of court, so it has to be declared after it.
 */
const high: Shape = {
  upper:
    "M56 170C52 130 54 84 62 52C82 60 112 60 130 50C134 76 140 96 150 108C172 128 206 136 240 140C268 144 280 154 280 170Z",
  collar: "M62 52C82 60 112 60 130 50C131 60 133 68 134 74C112 84 78 82 58 74C59 66 60 58 62 52Z",
  sole: court.sole,
  mark: "M96 96L114 118L96 140L78 118Z",
};

const shapes: Record<string, Shape> = { runner, court, high };

/**
 * Where each lace starts; draw adds a stroke of 13 to the right and 9 up. A new upper has to have
 * its instep here.
 */
const laces = [
  [146, 112],
  [160, 122],
  [175, 130],
  [191, 136],
];

/**
 * Keeps parts apart that would otherwise blend: laces are white, but grey on a white shoe, and the
 * sole takes the second colour unless that is black, when it turns white. The sole is painted
 * after the upper to cover its lower edge.
 */
function draw({ upper, collar, sole, mark }: Shape, main: string, second: string) {
  const lace = main === "White" ? paints.Grey : paints.White;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="22 30 288 190">
    <ellipse cx="166" cy="194" rx="126" ry="9" fill="#0b1210" opacity=".16"/>
    <g stroke="#0b1210" stroke-opacity=".28" stroke-width="2" stroke-linejoin="round">
      <path d="${upper}" fill="${paints[main]}"/>
      <path d="${collar}${mark}" fill="${paints[second]}"/>
      <path d="M238 141C266 146 280 156 280 170H224C224 156 229 147 238 141Z" fill="#0b1210" fill-opacity=".1"/>
      <path d="${sole}" fill="${paints[second === "Black" ? "White" : second]}"/>
    </g>
    <g stroke="${lace}" stroke-width="4" stroke-linecap="round">
      ${laces.map(([x, y]) => `<path d="M${x} ${y}l13 -9"/>`).join("")}
    </g>
  </svg>`;
}

/** "/pictures/shoe/runner-Volt-Black.svg": a shape and its colours. */
export const endpoints: Endpoints = (app) => {
  app.get("/pictures/shoe/:file", (c) => {
    const [name = ""] = c.req.param("file").split(".");
    // Missing colours fall back from left to right: "runner" is all white but for its laces, and
    // "runner-Volt" uses Volt for both colours.
    const [shape = "", main = "White", second = main] = name.split("-");
    const drawn = shapes[shape];
    if (!drawn) return c.notFound();
    return sendDrawing(c, draw(drawn, main, second));
  });
};
