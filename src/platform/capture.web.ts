/*
 * Rejects every capture, so callers have to handle the failure in a browser.
 */
import type { capturePng as capturePngOnPhone } from "./capture";

export const capturePng: typeof capturePngOnPhone = () =>
  Promise.reject(new Error("The browser takes no pictures of a page"));
