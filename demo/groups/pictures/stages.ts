/*
 * Draws a player before a screen, with hue and lean taken from a hash of the file name without its
 * extension, so the same name gives the same picture under another extension.
 */
import { type Endpoints, sendDrawing } from "../../call.ts";
import { hash } from "../../world/random.ts";

/** A player on the pad in front of the screen, as their camera sees them. */
function stage(name: string) {
  const hue = hash(name) % 360;
  // Gives -12 to 12 degrees. The turn is around (80, 86), between the feet, so they stay nearly in
  // place while the head swings.
  const lean = (hash(name) % 25) - 12;
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 160 100">
    <rect width="160" height="100" fill="hsl(${hue} 45% 10%)"/>
    <rect x="38" y="10" width="84" height="44" rx="3" fill="hsl(${hue} 75% 42%)"/>
    <path d="M38 54h84L140 100H20z" fill="hsl(${hue} 80% 60% / .22)"/>
    <path d="M56 22l8 8-8 8-8-8zM80 28l8 8-8 8-8-8zM104 20l8 8-8 8-8-8z" fill="hsl(${hue + 60} 90% 75%)"/>
    <path d="M30 92l14-18h72l14 18z" fill="hsl(${hue + 180} 45% 26%)"/>
    <g transform="rotate(${lean} 80 86)" stroke="#0a0d14" stroke-width="7" stroke-linecap="round">
      <circle cx="80" cy="40" r="4.5"/><path d="M80 52v16M80 68l-10 18M80 68l11 18M80 55l-14 9M80 55l14 7" fill="none"/>
    </g>
  </svg>`;
}

export const endpoints: Endpoints = (app) => {
  app.get("/pictures/stage/:file", (c) =>
    sendDrawing(c, stage(c.req.param("file").replace(/\.\w+$/, ""))),
  );
};
