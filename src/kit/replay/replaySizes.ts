import { clamp } from "@/lib/numbers";

type Room = {
  width: number;
  height: number;
  /** What the phone's own bars cover. */
  top: number;
  bottom: number;
  keyboard: number;
};

const tallestComments = 260;

/** How the player shares the screen with its comments: while someone types, the video makes room. */
export function replaySizes({ width, height, top, bottom, keyboard }: Room) {
  const sheet = Math.min(720, width - 24);
  const video = Math.round((sheet * 9) / 16);
  const marginTop = top + 12;
  if (keyboard <= 0) {
    return {
      sheet: { width: sheet, marginTop, marginBottom: bottom + 12 },
      video: { width: sheet, height: video },
      comments: tallestComments,
    };
  }
  const room = height - keyboard - top - 60;
  const player = clamp(Math.round(room * 0.38), 110, video);
  return {
    sheet: { width: sheet, marginTop, marginBottom: keyboard + 8 },
    video: { width: Math.round((player * 16) / 9), height: player },
    comments: clamp(room - 44 - player - 16, 150, tallestComments),
  };
}
