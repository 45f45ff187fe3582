/*
 * Divides a window between a replay's video and its comments. Margins and the head come off the
 * height first; what is left decides between side by side, stacked, and stacked above a keyboard.
 * Each case returns the same shape, so `beside` alone tells a caller how to arrange the parts.
 */
import { clamp } from "@/lib/numbers";

type Room = {
  width: number;
  height: number;
  /** The safe-area insets. */
  top: number;
  bottom: number;
  left?: number;
  right?: number;
  keyboard: number;
  withComments?: boolean;
};

const widest = 720;
const head = 60;
const comments = { lowest: 150, tallest: 260, narrowest: 240 };

const heightOf = (width: number) => Math.round((width * 9) / 16);
const widthOf = (height: number) => Math.round((height * 16) / 9);

/** How video and comments share the screen. On a phone in landscape they are side by side, if there is room for both. */
export function replaySizes(room: Room) {
  const { width, height, top, bottom, left = 0, right = 0, keyboard, withComments = true } = room;
  const marginTop = top + 12;
  const marginBottom = keyboard > 0 ? keyboard + 8 : bottom + 12;
  const free = height - marginTop - marginBottom - head;
  const sheet = Math.min(widest, width - 24);
  const tallest = heightOf(sheet);
  const below = withComments ? comments.lowest : 0;
  const most = width - 24 - 2 * Math.max(left, right);

  // A 1280 × 800 tablet stays stacked, since its free 676 hold 405 of video and 150 of comments.
  // So does a 412 × 400 window, whose 388 of usable width is under 480.
  if (width > height && free < tallest + below && most >= 2 * comments.narrowest) {
    const video = Math.min(widthOf(free), withComments ? most - comments.narrowest : most);
    return {
      beside: true,
      sheet: { width: withComments ? most : video, marginTop, marginBottom },
      video: { width: video, height: heightOf(video) },
      comments: free - 12,
    };
  }
  if (keyboard <= 0) {
    // The comments' lowest height is set aside first. Rounding can overshoot: a 376 sheet gives
    // 212 of height, which turns back into 377 of width, hence the minimum with the sheet below.
    const video = clamp(free - below, 110, tallest);
    return {
      beside: false,
      sheet: { width: sheet, marginTop, marginBottom },
      video: { width: Math.min(sheet, widthOf(video)), height: video },
      comments: clamp(free - video, comments.lowest, comments.tallest),
    };
  }
  const typing = height - keyboard - top - 60;
  const video = clamp(Math.round(typing * 0.38), 110, tallest);
  return {
    beside: false,
    sheet: { width: sheet, marginTop, marginBottom },
    video: { width: widthOf(video), height: video },
    comments: clamp(typing - 44 - video - 16, comments.lowest, comments.tallest),
  };
}
