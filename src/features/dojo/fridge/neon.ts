import type { ViewStyle } from "react-native";

/** The machine's own colours: it looks the same in either theme. */
export const neon = {
  green: "#5dffb0",
  greenGlow: "rgba(93,255,176,0.55)",
  amber: "#ffc247",
  amberGlow: "rgba(255,170,30,0.6)",
  ink: "#e6edf7",
  faint: "#8fa0b8",
  steel: "#2b3548",
  edge: "#46546d",
  dark: "#05080e",
} as const;

export const glow = (color: string, radius: number) => ({
  textShadowColor: color,
  textShadowOffset: { width: 0, height: 0 },
  textShadowRadius: radius,
  // Or phones cut it at the edges of the text's box.
  overflow: "visible" as const,
});

/** In browsers, a layer of its own: without it, all these lights are drawn anew for each step of a movement. */
export const ownLayer = process.env.EXPO_OS === "web" && ({ willChange: "transform" } as ViewStyle);
