import { inkOn, layered, thin } from "@/ui/colors";
import type { Given, Theme } from "@/ui/themes";
import { type ChatThemePalette, palettes } from "./palettes";

export type { ChatThemePalette } from "./palettes";

type FixedKey = keyof typeof palettes;
export type ChatThemeKey = "" | FixedKey;

const isFixed = (key: unknown): key is FixedKey =>
  typeof key === "string" && Object.hasOwn(palettes, key);

/** In the order in which they are offered; the empty one follows the app's own theme. */
export const CHAT_THEME_KEYS: readonly ChatThemeKey[] = [
  "",
  ...Object.keys(palettes).filter(isFixed),
];

const defaultPalette = (theme: Theme): ChatThemePalette => ({
  label: "Default",
  description: "Tavoro default",
  isLight: false,
  viewportBg: theme.bg,
  surfaceBg: theme.surface,
  surfaceBorder: theme.border,
  ownBubbleBg: theme.accent,
  ownBubbleText: theme.bg,
  otherBubbleBg: theme.card,
  otherBubbleText: theme.text,
  bubbleBorder: theme.border,
  accent: theme.accent,
});

/** Makes a value once per key, so that memoised rows get the same one again. */
function once<Key extends object, Value>(make: (key: Key) => Value) {
  const made = new WeakMap<Key, Value>();
  return (key: Key) => {
    const value = made.get(key) ?? make(key);
    made.set(key, value);
    return value;
  };
}

const defaultPaletteOf = once(defaultPalette);

/** Keys that this app doesn't know get the default. */
export const getChatThemePalette = (key: string | null | undefined, theme: Theme) =>
  isFixed(key) ? (palettes[key] as ChatThemePalette) : defaultPaletteOf(theme);

type Hex = `#${string}`;

/** A surface of a chat with what can be read on it. All colours are opaque. */
export type Ground = {
  color: Hex;
  text: Hex;
  /** For what matters less. */
  soft: Hex;
  /** Its hairline border, or one drawn on it. */
  line: Hex;
};

const groundOf = (color: Hex, text: Given): Ground => {
  const ink = inkOn(color, layered(color, text));
  return {
    color,
    text: ink,
    soft: inkOn(color, layered(color, thin(ink, 0.7))),
    line: layered(color, thin(ink, 0.12)),
  };
};

/** A box that stands out a little from the ground below. */
const boxOn = ({ color, text }: Ground) => groundOf(layered(color, thin(text, 0.06)), text);

/** In strong colours a box is darker than the ground: as much as the bubble's own text colour needs or allows. */
function shadeOn(color: Hex, text: Hex) {
  const isDarkText = inkOn("#ffffff", text) === text;
  const shadedBy = (share: number) => layered(color, `rgba(0,0,0,${share})`);
  let share = 0.18;
  while (share > 0 && inkOn(shadedBy(share), text) !== text) share += isDarkText ? -0.02 : 0.02;
  return groundOf(shadedBy(share), text);
}

/**
 * Everything in a chat but the bubbles' own text takes its colours from here: the background (`page`) and chips on it, and
 * for each side the bubble, the bubble of an unsent message, and the boxes in a bubble.
 */
export const chatGrounds = once((palette: ChatThemePalette) => {
  const page = groundOf(layered("#000000", palette.viewportBg), palette.otherBubbleText);
  const sideOf = (background: Given, text: Given) => {
    const color = layered(page.color, background);
    return {
      bubble: groundOf(color, text),
      unsent: groundOf(layered(page.color, thin(color, 0.6)), text),
    };
  };
  const own = sideOf(palette.ownBubbleBg, palette.ownBubbleText);
  const other = sideOf(palette.otherBubbleBg, palette.otherBubbleText);
  return {
    page,
    chip: boxOn(page),
    own: { ...own, box: shadeOn(own.bubble.color, layered("#000000", palette.ownBubbleText)) },
    other: { ...other, box: boxOn(other.bubble) },
  };
});

export type ChatGrounds = ReturnType<typeof chatGrounds>;
