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
const chunk = (name: string, text: string) => [
  0,
  0,
  0,
  text.length,
  ...codes(`${name}${text}....`),
];

const jpeg = [0xff, 0xd8];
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
