/*
 * Draws a tilted result screen from nothing but the score in the file name, which also sets the
 * glow's hue, the tilt of -3 to 3 degrees and the counts of the judgements.
 */
import { type Endpoints, sendDrawing } from "../../call.ts";

/** A photo of the screen after a play: "/pictures/result/985210.svg". */
const resultScreen = (
  score: number,
) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 400" font-family="sans-serif" font-weight="800" text-anchor="middle">
  <defs><radialGradient id="glow"><stop stop-color="hsl(${score % 360} 80% 45%)"/><stop offset="1" stop-color="#0a0c14"/></radialGradient></defs>
  <rect width="300" height="400" fill="#06070c"/>
  <g transform="rotate(${(score % 7) - 3} 150 190)">
    <rect x="22" y="62" width="256" height="250" rx="8" fill="url(#glow)" stroke="#39415a" stroke-width="5"/>
    <text x="150" y="104" font-size="17" fill="#fff">STAGE RESULT</text>
    ${["PERFECT", "GREAT", "GOOD", "BAD", "MISS"]
      .map((name, row) => {
        const y = 136 + row * 20;
        const steps = row ? Math.round((1_000_000 - score) / (900 * row ** 2)) : 812;
        return `<text x="112" y="${y}" font-size="12" fill="hsl(${200 - row * 45} 90% 72%)">${name}</text><text x="196" y="${y}" font-size="12" fill="#fff">${steps}</text>`;
      })
      .join("")}
    <text x="150" y="262" font-size="36" fill="#ffe27a">${score}</text>
    <rect x="106" y="278" width="88" height="20" rx="4" fill="#e23b4e"/>
    <text x="150" y="293" font-size="12" fill="#fff">HARD JUDGE</text>
  </g></svg>`;

export const endpoints: Endpoints = (app) => {
  app.get("/pictures/result/:file", (c) => {
    // parseInt stops at the first character that is no digit, so ".svg" needs no removal. A name
    // without a leading number gives NaN, which fails the check below.
    const score = Number.parseInt(c.req.param("file"), 10);
    if (!(score >= 0)) return c.notFound();
    return sendDrawing(c, resultScreen(score));
  });
};
