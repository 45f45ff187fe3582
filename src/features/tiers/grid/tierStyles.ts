/*
 * Gives each section of the tier grid its label and colours. `tierStyle` looks a tier's name up in
 * one fixed map, and a name without an entry gets the shared `other` style.
 */
import { inks } from "@/ui/colors";
import { ALL_CHARTS } from "../sections";

type TierStyle = {
  label: string;
  /** Of the stripe and the label. */
  accent: `#${string}`;
  /** Behind the header. */
  tint: `rgba(${string})`;
  /** Behind the charts, dark in every theme. */
  body: `#${string}`;
};

const night = "#0d1426";

const other: TierStyle = {
  label: "Other",
  accent: "#94a3b8",
  tint: "rgba(148, 163, 184, 0.08)",
  body: night,
};

/**
 * Keys must match the tier names letter for letter: "VeryHard" finds the label "Very hard", while
 * "hard" would find nothing. `ALL_CHARTS` is the name `sectionsOf` gives its single merged
 * section, which keeps the colours of `other` under its own label.
 */
const TIER_STYLES: ReadonlyMap<string, TierStyle> = new Map([
  [
    "Overrated",
    { label: "Overrated", accent: "#818cf8", tint: "rgba(99, 102, 241, 0.10)", body: night },
  ],
  [
    "VeryEasy",
    { label: "Very easy", accent: "#22d3ee", tint: "rgba(34, 211, 238, 0.10)", body: "#06182a" },
  ],
  [
    "Easy",
    { label: "Easy", accent: inks.emerald, tint: "rgba(16, 185, 129, 0.10)", body: "#06182a" },
  ],
  ["Medium", { label: "Medium", accent: "#facc15", tint: "rgba(234, 179, 8, 0.12)", body: night }],
  ["Hard", { label: "Hard", accent: "#fb923c", tint: "rgba(249, 115, 22, 0.12)", body: night }],
  [
    "VeryHard",
    { label: "Very hard", accent: "#fb7185", tint: "rgba(244, 63, 94, 0.12)", body: night },
  ],
  [
    "Underrated",
    { label: "Underrated", accent: "#ef4444", tint: "rgba(239, 68, 68, 0.16)", body: "#1a0a0a" },
  ],
  [
    "Unrecorded",
    { label: "Unrecorded", accent: "#64748b", tint: "rgba(100, 116, 139, 0.10)", body: night },
  ],
  [ALL_CHARTS, { ...other, label: "All charts" }],
]);

/**
 * An unknown name such as "New" is shown as "Other", not under its own name.
 */
export const tierStyle = (name: string) => TIER_STYLES.get(name) ?? other;
