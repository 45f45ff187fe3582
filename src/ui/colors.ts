import { type Given, type Theme, themes } from "./themes";

/**
 * The named colours, picked for dark backgrounds. `colorOf` makes them readable on light ones. What needs six digits,
 * such as a fill, a gradient or `thin`, takes them from here.
 */
export const inks = {
  single: "#ff7a7a",
  double: "#4cf4aa",
  coop: "#69c8ff",
  ucs: "#cdb4ff",

  sky: "#7dd3fc",
  ice: "#bae6fd",
  green: "#6ee7b7",
  emerald: "#34d399",
  red: "#f87171",
  amber: "#fbbf24",
  yellow: "#fcd34d",
  violet: "#c084fc",
} as const;

/** A theme role, a colour with a meaning, or a literal colour. */
export type Color = keyof Theme | keyof typeof inks | Given;

/** Roles picked for icons and large figures that are also used for small text. */
const marks = new Set<string>(["danger", "success", "skill", "gold", "silver", "bronze"]);

const isRole = (theme: Theme, color: string): color is keyof Theme => Object.hasOwn(theme, color);
const isInk = (color: string): color is keyof typeof inks => Object.hasOwn(inks, color);

const channels = (hex: string) => [1, 3, 5].map((at) => Number.parseInt(hex.slice(at, at + 2), 16));

function luminance(rgb: readonly number[]) {
  const [red = 0, green = 0, blue = 0] = rgb.map((value) => {
    const share = value / 255;
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

type Hex = `#${string}`;

const toHex = (rgb: readonly number[]): Hex =>
  `#${rgb.map((value) => Math.round(value).toString(16).padStart(2, "0")).join("")}`;

const readable = new Map<string, Hex>();

/** The same hue, as far towards black or white as small text on that ground needs: 4.5 : 1. */
export function inkOn(ground: Hex, color: Given): Hex {
  const known = readable.get(ground + color);
  if (known) return known;
  const below = luminance(channels(ground)) + 0.05;
  const takesWhite = 1.05 / below >= 4.5;
  let rgb = channels(layered(ground, color));
  for (;;) {
    const above = luminance(rgb) + 0.05;
    if (Math.max(above, below) / Math.min(above, below) >= 4.5) break;
    rgb = rgb.map((value) => (takesWhite ? 255 - (255 - value) * 0.96 : value * 0.96));
  }
  const ink = toHex(rgb);
  readable.set(ground + color, ink);
  return ink;
}

/** The darkest light background: a muted box on the page. */
const lightGround = "#e5ebe7";
/** A muted box on a card of the classic theme. */
const classicGround = "#21223b";

/** A six-digit colour as text in this theme: unchanged on dark backgrounds, darker on the light one. */
export const inkOf = (theme: Theme, hex: Hex) =>
  theme === themes.light ? inkOn(lightGround, hex) : hex;

/** The colour to draw text or an icon in. */
export function colorOf(theme: Theme, color: Color): Given {
  // The accent itself is too pale to read on the light theme, the grey too dark on the classic one.
  if (color === "accent") return theme === themes.light ? theme.accentDeep : theme.accent;
  if (color === "textDim" && theme === themes.classic) return inkOn(classicGround, theme.textDim);
  if (isRole(theme, color)) {
    const given = theme[color];
    return marks.has(color) && given.startsWith("#") ? inkOf(theme, given as `#${string}`) : given;
  }
  return isInk(color) ? inkOf(theme, inks[color]) : color;
}

const isHex = (color: string): color is Hex => /^#[\da-f]{6}$/i.test(color);

/** A colour that the service chose, of three or six hexadecimal digits. */
export function readColor<Fallback extends Color>(value: unknown, fallback: Fallback) {
  const digits = String(value ?? "")
    .trim()
    .replace(/^#/, "");
  const color = `#${digits.length === 3 ? digits.replace(/./g, "$&$&") : digits}`;
  return isHex(color) ? color : fallback;
}

/**
 * A colour that marks something, with the faint layer of it that lies behind: `ink` can be read on both, even if
 * it was given as a literal.
 */
export function markOf(theme: Theme, color: Color) {
  const given = colorOf(theme, color);
  const ink = isHex(given) ? inkOf(theme, given) : given;
  return { ink, tint: thin(ink, theme === themes.light ? 0.06 : 0.14) };
}

/** Of text fields. Android takes the selection's colour as it is: on an opaque one, the letters couldn't be read. */
export const caretColors = (theme: Theme) => ({
  selectionColor: thin(theme.accent, 0.35),
  cursorColor: theme.accent,
  selectionHandleColor: theme.accent,
});

/** A six-digit colour made translucent, for lines and backgrounds. */
export const thin = (hex: string, share: number): Given =>
  `#${hex.slice(1)}${Math.round(share * 255)
    .toString(16)
    .padStart(2, "0")}`;

/** What the eye sees of a colour, translucent or not, on an opaque ground. */
export function layered(ground: Hex, color: Given): Hex {
  const [, red, green, blue, alpha] = /^rgba\((.+),(.+),(.+),(.+)\)$/.exec(color) ?? [];
  const rgb = alpha ? [red, green, blue].map(Number) : channels(color);
  const share = alpha ? Number(alpha) : Number.parseInt(color.slice(7) || "ff", 16) / 255;
  return toHex(channels(ground).map((below, at) => below + ((rgb[at] ?? 0) - below) * share));
}
