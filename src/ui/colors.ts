import { type Given, type Theme, themes } from "./themes";

/** Colours that mean the same everywhere. They are made for dark grounds; `colorOf` makes them readable on light ones. */
const inks = {
  single: "#ff7a7a",
  double: "#4cf4aa",
  coop: "#69c8ff",
  ucs: "#cdb4ff",

  sky: "#7dd3fc",
  ice: "#bae6fd",
  green: "#6ee7b7",
  red: "#f87171",
  amber: "#fbbf24",
  yellow: "#fcd34d",
  violet: "#c084fc",
} as const;

/** A role of the theme, a colour with a meaning, or one that is given. */
export type Color = keyof Theme | keyof typeof inks | Given;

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

/** What small text needs: 4.5 to 1, on the darkest of the light grounds. */
const readable = (luminance(channels(themes.light.bg)) + 0.05) / 4.5 - 0.05;

const darkened = new Map<string, Given>();

/** The same hue, as dark as text has to be on a light ground. */
function darkenedInk(hex: string): Given {
  const known = darkened.get(hex);
  if (known) return known;
  let rgb = channels(hex);
  while (luminance(rgb) > readable) rgb = rgb.map((value) => value * 0.96);
  const ink: Given = `#${rgb.map((value) => Math.round(value).toString(16).padStart(2, "0")).join("")}`;
  darkened.set(hex, ink);
  return ink;
}

/** A colour of six digits as text in this theme: as given on dark grounds, darker on the light one. */
export const inkOf = (theme: Theme, hex: `#${string}`) =>
  theme === themes.light ? darkenedInk(hex) : hex;

/** What to draw a text or an icon with. */
export function colorOf(theme: Theme, color: Color): Given {
  // On the light ground the accent itself is too pale to read.
  if (color === "accent") return theme === themes.light ? theme.accentDeep : theme.accent;
  if (isRole(theme, color)) return theme[color];
  return isInk(color) ? inkOf(theme, inks[color]) : color;
}

/** A thinner layer of a colour of six digits, for lines and grounds. */
export const thin = (hex: string, share: number): Given =>
  `#${hex.slice(1)}${Math.round(share * 255)
    .toString(16)
    .padStart(2, "0")}`;
