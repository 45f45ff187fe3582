/** The modes that a player makes progress in. */
export const progressModes = [
  { value: "single", mode: "Single", label: "Singles", letter: "S", color: "single" },
  { value: "double", mode: "Double", label: "Doubles", letter: "D", color: "double" },
] as const;
