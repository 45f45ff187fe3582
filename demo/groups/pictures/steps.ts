import { type Endpoints, sendDrawing } from "../../call.ts";

/** Where each panel lies on a pad, how far its arrow is turned, and its colour. The one in the centre has no arrow. */
const panels = [
  { x: 0, y: 2, turn: 225, color: "#4aa8ff" },
  { x: 0, y: 0, turn: 315, color: "#ff5b6e" },
  { x: 1, y: 1, turn: 0, color: "#ffd23f" },
  { x: 2, y: 0, turn: 45, color: "#ff5b6e" },
  { x: 2, y: 2, turn: 135, color: "#4aa8ff" },
];

const arrow = "M0-9L8 0H3.5V8H-3.5V0H-8Z";
const square = "M-6-6H6V6H-6Z";

const drawArrow = (place: number, x: number, y: number) => {
  const { turn, color } = panels[place] as (typeof panels)[number];
  return `<path transform="translate(${x} ${y}) rotate(${turn})" d="${place === 2 ? square : arrow}" fill="${color}" stroke="#0d1512" stroke-width="1.2" stroke-linejoin="round"/>`;
};

/** One step, seen from above. */
function drawPad(pressed: string) {
  const fields = panels.map(({ x, y }, place) => {
    const [left, top] = [x * 20, y * 20];
    const field = `<rect x="${left + 1}" y="${top + 1}" width="18" height="18" rx="4" fill="#8fa39a" fill-opacity=".35"/>`;
    return field + (pressed.includes(String(place)) ? drawArrow(place, left + 10, top + 10) : "");
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 60">${fields.join("")}</svg>`;
}

/** Several steps, as they rise on the screen. */
function drawRows(rows: readonly string[]) {
  const height = rows.length * 20;
  const lanes = panels.map(
    (_, place) =>
      `<rect x="${place * 20 + 1}" width="18" height="${height}" rx="3" fill="#8fa39a" fill-opacity=".16"/>`,
  );
  const arrows = rows.flatMap((row, at) =>
    [...row].map((place) => drawArrow(Number(place), Number(place) * 20 + 10, at * 20 + 10)),
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 ${height}">${lanes.join("")}${arrows.join("")}</svg>`;
}

/** "/pictures/steps/02.svg": one step on the pad. "/pictures/steps/0-2-4.svg": a pattern of steps. */
export const endpoints: Endpoints = (app) => {
  app.get("/pictures/steps/:file", (c) => {
    const rows = c.req
      .param("file")
      .replace(/\.svg$/, "")
      .split("-");
    if (!rows.every((row) => /^[0-4]+$/.test(row))) return c.notFound();
    return sendDrawing(c, rows.length > 1 ? drawRows(rows) : drawPad(rows.join("")));
  });
};
