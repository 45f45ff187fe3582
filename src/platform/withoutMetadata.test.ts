/*
 * Builds tiny JPEGs and PNGs byte by byte and compares what is left of them with the expected
 * bytes. The helpers write segments, chunks and a camera's note in either byte order; the last
 * test then damages such a photo at each position.
 */
import { withoutMetadata } from "./withoutMetadata";

const codes = (text: string) => [...text].map((letter) => letter.charCodeAt(0));
const bytes = (...parts: (string | number[])[]) =>
  new Uint8Array(parts.flatMap((part) => (typeof part === "string" ? codes(part) : part)));

/** The length counts itself, but not the marker. */
const segment = (marker: number, text: string) => [
  0xff,
  marker,
  0,
  text.length + 2,
  ...codes(text),
];
/**
 * The length counts the text alone; the four dots take the place of the checksum. So "at home"
 * gives 7 + 12 = 19 bytes.
 */
const chunk = (name: string, text: string) => [
  0,
  0,
  0,
  text.length,
  ...codes(`${name}${text}....`),
];

/** A camera's name, how the picture is turned, and where it was taken. */
function note(order: "II" | "MM", orientation: number) {
  const two = (value: number) =>
    order === "II" ? [value & 255, value >> 8] : [value >> 8, value & 255];
  const four = (value: number) => (order === "II" ? [...two(value), 0, 0] : [0, 0, ...two(value)]);
  // An entry takes 12 bytes. This one comes first, so the search has to step over it to find the
  // turn.
  const name = [...two(0x110), ...two(2), ...four(4), ...codes("cam.")];
  const turn = [...two(0x112), ...two(3), ...four(1), ...two(orientation), 0, 0];
  const list = [...two(2), ...name, ...turn, ...four(0)];
  // The list starts 8 bytes after the order mark, right behind this head.
  const head = [...codes(`Exif\0\0${order}`), ...two(42), ...four(8)];
  return segment(0xe1, String.fromCharCode(...head, ...list, ...codes("at home")));
}

const jpeg = [0xff, 0xd8];
/**
 * The second segment looks like a note but follows the start of the scan, so it has to stay.
 */
const scan = [...segment(0xda, "as it is"), ...segment(0xe1, "not a note"), 0xff, 0xd9];
const png = [0x89, ...codes("PNG\r\n\x1a\n")];
const header = chunk("IHDR", "13 bytes long");
const end = chunk("IEND", "");

test.each([
  [
    "a JPEG",
    bytes(jpeg, segment(0xe0, "JFIF"), segment(0xe1, "Exif: at home"), segment(0xe1, "XMP"), scan),
    bytes(jpeg, segment(0xe0, "JFIF"), scan),
  ],
  ["a JPEG that lies right", bytes(jpeg, note("MM", 1), scan), bytes(jpeg, scan)],
  [
    "a PNG",
    bytes(png, header, chunk("eXIf", "at home"), chunk("IDAT", "x"), end),
    bytes(png, header, chunk("IDAT", "x"), end),
  ],
  ["a cut JPEG", bytes(jpeg, [0xff, 0xe1, 0xff, 0xff], "Exif: at home"), bytes(jpeg)],
  ["another format", bytes("GIF89a and more"), bytes("GIF89a and more")],
])("%s is sent without what its camera noted", (_, photo, expected) => {
  expect(withoutMetadata(photo)).toEqual(expected);
});

test.each(["II", "MM"] as const)("of a note in %s, only the picture's turn is left", (order) => {
  const photo = bytes(jpeg, note(order, 6), segment(0xe1, "XMP"), segment(0xe0, "JFIF"), scan);
  // The note left is big-endian for both orders: 14 + 14 + 4 bytes, with the turn 6 near the end
  // of the second part.
  const left = ["Exif\0\0MM\0*\0\0\0\x08", "\0\x01\x01\x12\0\x03\0\0\0\x01\0\x06\0\0", "\0\0\0\0"];
  // A copy, because the function moves bytes within the array it gets, and the loop below needs
  // the photo whole.
  expect(withoutMetadata(photo.slice())).toEqual(
    bytes(jpeg, segment(0xe1, left.join("")), segment(0xe0, "JFIF"), scan),
  );
  // Cut or broken anywhere, it is still sent.
  for (const at of photo.keys()) {
    withoutMetadata(photo.slice(0, at));
    // Nothing is compared here: the test fails only if a call throws. A 255 in a length, for
    // instance, makes a segment reach beyond the photo's end.
    withoutMetadata(photo.slice().fill(255, at, at + 1));
  }
});
