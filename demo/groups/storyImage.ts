/*
 * Answers a request for a play's story image with a JPEG of 360 × 640 pixels that it encodes
 * itself. Colours per square become differences, those become one string of bits, and the bits
 * become the bytes between the header segments. The Huffman tables in the header must match the
 * codes that the bits use.
 */
import type { Endpoints } from "../call.ts";
import { hash } from "../world/random.ts";

const columns = 45;
const rows = 80;

const segment = (marker: number, body: number[]) => {
  // The length counts its own two bytes but not the marker: a body of 29 gives 31.
  const length = body.length + 2;
  return [0xff, marker, length >> 8, length & 255, ...body];
};

/** The difference from the previous square: its number of bits, then the bits. */
function difference(value: number) {
  const size = value ? Math.floor(Math.log2(Math.abs(value))) + 1 : 0;
  // A negative value is shifted to start with a 0 bit: 5 gives 0011 and 101, -5 gives 0011 and
  // 010.
  const bits = value < 0 ? value + 2 ** size - 1 : value;
  return size.toString(2).padStart(4, "0") + (size ? bits.toString(2).padStart(size, "0") : "");
}

/** A JPEG of single-coloured 8 × 8 blocks, which only needs the first coefficient of each block. */
function jpeg(colorAt: (x: number, y: number) => readonly [y: number, cb: number, cr: number]) {
  const last = [0, 0, 0];
  let bits = "";
  for (let square = 0; square < columns * rows; square++) {
    const color = colorAt(square % columns, Math.floor(square / columns));
    for (const [part, value] of color.entries()) {
      // The last 0 is the only code of the second Huffman table and ends the block.
      bits += `${difference(value - (last[part] as number))}0`;
      last[part] = value;
    }
  }
  const bytes = bits.match(/.{1,8}/g) ?? [];
  const data = bytes.flatMap((byte) => {
    const value = Number.parseInt(byte.padEnd(8, "1"), 2);
    // In JPEG data, a 255 needs a 0 after it, or decoders take it for a marker.
    return value === 255 ? [255, 0] : [value];
  });
  // Height goes before width.
  const size = [rows * 8, columns * 8].flatMap((side) => [side >> 8, side & 255]);
  const sizes = Array.from({ length: 12 }, (_, index) => index);
  return Uint8Array.from([
    ...[0xff, 0xd8],
    ...segment(0xdb, [0, ...Array<number>(64).fill(8)]),
    ...segment(0xc0, [8, ...size, 3, ...[1, 2, 3].flatMap((part) => [part, 0x11, 0])]),
    ...segment(0xc4, [0x00, 0, 0, 0, 12, ...Array<number>(12).fill(0), ...sizes]),
    ...segment(0xc4, [0x10, 1, ...Array<number>(15).fill(0), 0]),
    ...segment(0xda, [3, 1, 0, 2, 0, 3, 0, 0, 63, 0]),
    ...data,
    ...[0xff, 0xd9],
  ]);
}

/** The image of a play for sharing with other apps. */
export const endpoints: Endpoints = (app, world) => {
  app.get("/og/play/:id/story.jpg", (c) => {
    const id = c.req.param("id");
    if (!world().plays.play(id)) return c.notFound();
    const seed = hash(`play ${id}`);
    const picture = jpeg((x, y) => {
      const far = Math.hypot(x - columns / 2, y - rows / 2);
      const light = far < 16 ? 90 - far * 3 : -60 - Math.round(y / 3);
      return [Math.round(light), (seed % 90) - 45, ((seed >> 7) % 90) - 45];
    });
    return c.body(picture, 200, { "Content-Type": "image/jpeg" });
  });
};
