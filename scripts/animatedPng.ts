import { crc32 } from "node:zlib";

type Chunk = { type: string; data: Buffer };

function chunksOf(png: Buffer) {
  const chunks: Chunk[] = [];
  for (let at = 8; at < png.length; ) {
    const size = png.readUInt32BE(at);
    chunks.push({
      type: png.toString("latin1", at + 4, at + 8),
      data: png.subarray(at + 8, at + 8 + size),
    });
    at += 12 + size;
  }
  return chunks;
}

const numbers = (...values: number[]) => {
  const bytes = Buffer.alloc(4 * values.length);
  for (const [index, value] of values.entries()) bytes.writeUInt32BE(value, 4 * index);
  return bytes;
};

function write(type: string, ...parts: Buffer[]) {
  const body = Buffer.concat([Buffer.from(type, "latin1"), ...parts]);
  return Buffer.concat([numbers(body.length - 4), body, numbers(crc32(body))]);
}

/** Joins frames of the same size and format into an animated PNG. Each is shown for `duration` ms. */
export function animatedPng(frames: readonly Buffer[], duration: number) {
  let order = 0;
  const moving = frames.map(chunksOf).flatMap((chunks, index) => {
    const head = chunks[0]?.data ?? Buffer.alloc(0);
    // The size and no offset, then the delay in milliseconds. Each frame replaces the previous one.
    const timing = Buffer.from([duration >> 8, duration & 255, 1000 >> 8, 1000 & 255, 0, 0]);
    const frame = write("fcTL", numbers(order++), head.subarray(0, 8), numbers(0, 0), timing);
    const pixels = Buffer.concat(chunks.filter((c) => c.type === "IDAT").map((c) => c.data));
    return [frame, index ? write("fdAT", numbers(order++), pixels) : write("IDAT", pixels)];
  });
  const head = frames[0]?.subarray(0, 33) ?? Buffer.alloc(0);
  return Buffer.concat([head, write("acTL", numbers(frames.length, 0)), ...moving, write("IEND")]);
}
