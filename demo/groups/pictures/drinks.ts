/*
 * Joins two tables into one SVG: the outlines of a container, and the colours and label picture of
 * a brand. The endpoint takes both keys from the file name and fills a single template with what
 * it finds. Each shape goes with each brand, as both tables draw in the same coordinates.
 */
import { type Endpoints, sendDrawing } from "../../call.ts";

/** The main colour, a darker one, the label's, and what is on the label. */
const brands: Record<string, readonly [main: string, dark: string, label: string, mark: string]> = {
  yuzu: [
    "#ffd93b",
    "#e08b00",
    "#fffbe0",
    `<circle cx="60" cy="88" r="19" fill="#ffb800"/><circle cx="60" cy="88" r="15" fill="#fff3b0"/>
     <path d="M60 73v30M45 88h30M49.5 77.5l21 21M70.5 77.5l-21 21" stroke="#ffb800" stroke-width="2.5"/>`,
  ],
  melon: [
    "#63e08a",
    "#14865a",
    "#f2fff2",
    `<circle cx="60" cy="90" r="18" fill="#2fbf71"/>
     <path d="M46 80q14 10 28 0M43 92q17 10 34 0M54 73q-6 17 0 34M66 73q6 17 0 34" fill="none" stroke="#d8ffe2" stroke-width="2"/>
     <circle cx="72" cy="72" r="7" fill="#ff4d6d"/>`,
  ],
  volt: [
    "#7a5cff",
    "#23136e",
    "#120a3a",
    `<path d="M66 62L44 94h14l-6 24 25-35H62z" fill="#5dffb0"/>`,
  ],
  tea: [
    "#9fce4e",
    "#3f7a24",
    "#f7f8dc",
    `<path d="M60 76c17 4 17 24 0 33-17-9-17-29 0-33z" fill="#4d8f2b"/><path d="M60 80v26" stroke="#cfe8a0" stroke-width="2"/>`,
  ],
  water: [
    "#9fe4ff",
    "#3a9bd6",
    "#eefaff",
    `<path d="M60 74c9 13 13 18 13 24a13 13 0 0 1-26 0c0-6 4-11 13-24z" fill="#2f9fe0"/>`,
  ],
};

/**
 * The outlines are centred on x = 60, about which the marks are drawn too, and fit the square of
 * 142 units that the viewBox shows from (-11, 8). Nothing is clipped, so a label has to stay
 * within its body by itself.
 */
const shapes: Record<string, { body: string; label: string; top: string }> = {
  can: {
    body: "M34 26L28 38V140L35 150H85L92 140V38L86 26Z",
    label: "M28 58H92V122H28Z",
    top: `<path d="M34 26L28 38H92L86 26Z" fill="#b9c5cf"/><rect x="33" y="21" width="54" height="6" rx="3" fill="#eef3f7"/>
      <path d="M28 140L35 150H85L92 140Z" fill="#93a1ad"/>`,
  },
  bottle: {
    body: "M51 22H69V36C69 46 87 48 87 64V142Q87 150 79 150H41Q33 150 33 142V64C33 48 51 46 51 36Z",
    label: "M33 68H87V118H33Z",
    top: `<rect x="48" y="10" width="24" height="15" rx="3" fill="#f4f7f9"/><path d="M53 13v9M58 13v9M63 13v9M68 13v9" stroke="#b9c5cf" stroke-width="1.5"/>`,
  },
};

/** "/pictures/drink/can-yuzu.svg": a shape and a brand. */
export const endpoints: Endpoints = (app) => {
  app.get("/pictures/drink/:file", (c) => {
    // "can-yuzu.svg" splits into "can", "yuzu" and "svg", and the last is dropped. A missing part
    // becomes "", which neither table has, so it ends as not found.
    const [shape = "", brand = ""] = c.req.param("file").split(/[-.]/);
    const drawn = shapes[shape];
    const painted = brands[brand];
    if (!drawn || !painted) return c.notFound();
    const [main, dark, label, mark] = painted;
    // Elements paint in the order written. The body comes again at the end, filled with gradient
    // b, because its dark edges and light stripe have to lie over the label and the mark to make
    // them look round.
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="-11 8 142 142">
      <defs>
        <linearGradient id="a" y2="1" x2="0"><stop stop-color="${main}"/><stop offset="1" stop-color="${dark}"/></linearGradient>
        <linearGradient id="b"><stop stop-opacity=".34"/><stop offset=".2" stop-color="#fff" stop-opacity=".5"/>
          <stop offset=".36" stop-color="#fff" stop-opacity="0"/><stop offset=".7" stop-opacity="0"/><stop offset="1" stop-opacity=".42"/></linearGradient>
      </defs>
      <path d="${drawn.body}" fill="url(#a)"/><path d="${drawn.label}" fill="${label}"/>${mark}${drawn.top}
      <path d="${drawn.body}" fill="url(#b)"/>
    </svg>`;
    return sendDrawing(c, svg);
  });
};
