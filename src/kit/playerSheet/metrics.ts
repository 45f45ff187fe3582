import type { PumbilityMetric } from "@/api/records/boards";

/** The three ratings. `mode` narrows the boards of single charts to theirs. */
export const pumbilityMetrics: readonly {
  value: PumbilityMetric;
  label: string;
  mode?: "Single" | "Double";
}[] = [
  { value: "overall", label: "Overall" },
  { value: "singles", label: "Singles", mode: "Single" },
  { value: "doubles", label: "Doubles", mode: "Double" },
];
