/** The colour of update notices, the same in every theme. */
export const amber = {
  strong: "#fbbf24",
  outline: "rgba(251,191,36,0.55)",
  tint: "rgba(251,191,36,0.12)",
  text: "#0a0f1c",
} as const;
