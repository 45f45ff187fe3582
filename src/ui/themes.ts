/** A literal colour, as opposed to the name of one. */
export type Given = `#${string}` | `rgba(${string})` | "transparent";

/** The colour roles used by every screen. */
export type Theme = {
  bg: Given;
  surface: Given;
  card: Given;
  /**
   * Mostly see-through in each theme, so it tints what lies beneath instead of covering it.
   */
  surfaceMuted: Given;
  border: Given;
  borderStrong: Given;
  accent: Given;
  accentMuted: Given;
  accentDeep: Given;
  accentTint: Given;
  text: Given;
  textMuted: Given;
  textDim: Given;
  textOnAccent: Given;
  danger: Given;
  /**
   * The same red as `danger`, thinned, as is `dangerBorder`: whoever changes one of the three in a
   * theme has to change the others.
   */
  dangerBg: Given;
  dangerBorder: Given;
  success: Given;
  skill: Given;
  gold: Given;
  silver: Given;
  bronze: Given;
  spinner: Given;
};

export type ThemeKey = "dark" | "light" | "classic";
/**
 * `system` has no entry in `themes`, so `themeKeyFor` has to resolve it before a theme is looked
 * up.
 */
export type ThemePreference = "system" | ThemeKey;

/**
 * The dark and light themes share these in different roles: `phoenix` is the accent on dark, but
 * only the muted accent on light, where `phoenixDeep` takes its place. `classic` uses none of
 * them.
 */
export const brand = {
  phoenix: "#3FFF82",
  phoenixHighlight: "#B9FF6A",
  phoenixDeep: "#10B968",
  cyan: "#19D5FF",
  white: "#F2FFF7",
  black: "#050806",
  charcoal: "#07110D",
  graphite: "#0D1712",
  muted: "#789186",
} as const;

/**
 * `useThemedStyles` caches styles by the identity of these objects, so a theme has to be handed on
 * as it is: a copy made at each render would have its styles made anew each time.
 */
export const themes: Record<ThemeKey, Theme> = {
  dark: {
    bg: brand.black,
    surface: brand.charcoal,
    card: brand.graphite,
    surfaceMuted: "rgba(120,145,134,0.12)",
    border: "rgba(120,145,134,0.18)",
    borderStrong: "rgba(120,145,134,0.34)",
    accent: brand.phoenix,
    accentMuted: brand.phoenixHighlight,
    accentDeep: brand.phoenixDeep,
    accentTint: "rgba(63,255,130,0.13)",
    text: brand.white,
    textMuted: "#A8B8B0",
    textDim: brand.muted,
    textOnAccent: brand.black,
    danger: "#ef4444",
    dangerBg: "rgba(239,68,68,0.1)",
    dangerBorder: "rgba(239,68,68,0.3)",
    success: brand.phoenix,
    skill: brand.cyan,
    gold: brand.phoenixHighlight,
    silver: "#B9C9C0",
    bronze: "#8DAA76",
    spinner: brand.phoenix,
  },
  light: {
    bg: "#F1F7F3",
    surface: "#FBFFFC",
    card: "#FFFFFF",
    surfaceMuted: "rgba(5,8,6,0.05)",
    border: "rgba(5,8,6,0.1)",
    borderStrong: "rgba(5,8,6,0.22)",
    accent: brand.phoenixDeep,
    accentMuted: brand.phoenix,
    accentDeep: "#087A45",
    accentTint: "rgba(16,185,104,0.11)",
    text: brand.black,
    textMuted: "#35453D",
    textDim: "#5C6F64",
    textOnAccent: "#041009",
    danger: "#dc2626",
    dangerBg: "rgba(220,38,38,0.08)",
    dangerBorder: "rgba(220,38,38,0.2)",
    success: "#16a34a",
    skill: "#0891b2",
    gold: "#65A30D",
    silver: "#64748B",
    bronze: "#78716C",
    spinner: brand.phoenixDeep,
  },
  classic: {
    bg: "#0a0a1a",
    surface: "#12122a",
    card: "#141428",
    surfaceMuted: "rgba(128,140,200,0.12)",
    border: "rgba(128,140,200,0.18)",
    borderStrong: "rgba(128,140,200,0.34)",
    accent: "#ff3366",
    accentMuted: "#ff6b8f",
    accentDeep: "#d81e4a",
    accentTint: "rgba(255,51,102,0.14)",
    text: "#F7FAFF",
    textMuted: "#9aa3c0",
    textDim: "#6b7299",
    textOnAccent: "#FFFFFF",
    danger: "#ef4444",
    dangerBg: "rgba(239,68,68,0.12)",
    dangerBorder: "rgba(239,68,68,0.32)",
    success: "#33ff66",
    skill: "#c084fc",
    gold: "#ffd700",
    silver: "#c0c0c0",
    bronze: "#cd7f32",
    spinner: "#ff3366",
  },
};

/** For phones that report no colour scheme. */
const DEFAULT_THEME_KEY: ThemeKey = "dark";

/**
 * Asks `themes` itself, so a theme added there is accepted without a change here. Only own keys
 * count: `in` would also let through inherited names such as "toString".
 */
export function isThemePreference(value: unknown): value is ThemePreference {
  return value === "system" || (typeof value === "string" && Object.hasOwn(themes, value));
}

/**
 * An explicit choice wins over the phone: "classic" with a light phone stays "classic". For
 * "system", the phone's "light" or "dark" serves as the key itself, and null, undefined or any
 * other scheme gives "dark". So "classic" is never reached through "system".
 */
export function themeKeyFor(preference: ThemePreference, scheme: string | null | undefined) {
  if (preference !== "system") return preference;
  return scheme === "light" || scheme === "dark" ? scheme : DEFAULT_THEME_KEY;
}
