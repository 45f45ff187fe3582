/** The one scale for spacing, corners and type. A bare number in a screen's style is a smell. */
export const space = { xxs: 2, xs: 4, s: 8, m: 12, l: 16, xl: 24, xxl: 32 } as const;
export const radius = { s: 8, m: 12, l: 16, xl: 24, full: 999 } as const;

/** The smallest side of a touch target. */
export const touchSize = 44;

export const font = {
  display: { fontSize: 28, lineHeight: 34, fontWeight: "800" },
  title: { fontSize: 20, lineHeight: 26, fontWeight: "800" },
  heading: { fontSize: 16, lineHeight: 22, fontWeight: "700" },
  body: { fontSize: 15, lineHeight: 21, fontWeight: "400" },
  label: { fontSize: 14, lineHeight: 19, fontWeight: "600" },
  small: { fontSize: 13, lineHeight: 18, fontWeight: "400" },
  caption: { fontSize: 11, lineHeight: 15, fontWeight: "500" },
  /** The small capitals above a block. */
  eyebrow: { fontSize: 11, lineHeight: 15, fontWeight: "800", letterSpacing: 1.2 },
} as const;

export type Space = keyof typeof space;
export type FontKind = keyof typeof font;
