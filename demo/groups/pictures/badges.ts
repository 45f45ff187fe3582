/*
 * Builds a badge from a file name that holds an emblem and a place in the metals list. Both are
 * looked up in fixed tables, and the drawing is a hexagon in that metal with the emblem on top.
 */
import { type Endpoints, sendDrawing } from "../../call.ts";

/** From the first tier of a series to its last. */
const metals = [
  ["#e0a06a", "#7c4a22"],
  ["#dfe6ec", "#66727e"],
  ["#ffd75e", "#9a6a07"],
  ["#9af5ff", "#1c6f8c"],
];

/**
 * Paths are in the badge's own 64 by 64 units, centred near 32.
 */
const emblems: Record<string, string> = {
  arrow: "M32 17l14 15h-8v15H26V32h-8z",
  stack: "M18 25l14-7 14 7-14 7zM18 32l14 7 14-7v5l-14 7-14-7zM18 40l14 7 14-7v4l-14 7-14-7z",
  peak: "M14 46l11-20 6 9 6-15 13 26z",
  people:
    "M25 30a6 6 0 1 1 0-12 6 6 0 0 1 0 12zM41 30a5 5 0 1 1 0-10 5 5 0 0 1 0 10zM14 46c0-8 4-13 11-13s11 5 11 13zM39 46c0-5-1-9-4-12 7-3 15 1 15 12z",
};

/** "/pictures/badge/arrow-0.svg": an emblem and its metal. */
export const endpoints: Endpoints = (app) => {
  app.get("/pictures/badge/:file", (c) => {
    // "arrow-0.svg" splits into "arrow", "0" and "svg", and the last part is ignored.
    const [emblem = "", place] = c.req.param("file").split(/[-.]/);
    // A place that is missing, not a number or past the last metal finds no pair, so light stays
    // undefined and the answer is 404.
    const [light, dark] = metals[Number(place)] ?? [];
    const path = emblems[emblem];
    if (!path || !light) return c.notFound();
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64">
      <defs><linearGradient id="a" x2=".4" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs>
      <path d="M32 2l26 15v30L32 62 6 47V17z" fill="${dark}"/>
      <path d="M32 6l22 13v26L32 58 10 45V19z" fill="url(#a)"/>
      <path d="${path}" fill="#0d1512" fill-opacity=".78"/>
    </svg>`;
    return sendDrawing(c, svg);
  });
};
