import { inks, thin } from "@/ui/colors";

/** The colour of update notices, the same in every theme. */
export const amber = {
  strong: inks.amber,
  outline: thin(inks.amber, 0.55),
  tint: thin(inks.amber, 0.12),
  text: "#0a0f1c",
} as const;
