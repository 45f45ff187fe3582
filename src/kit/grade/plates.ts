/*
 * Holds the plate codes with their names and chip colours, and decides what counts as a code.
 * `normalizePlate` tidies a value before the check and `getPlateName` builds on it, whereas
 * `getPlateStyle` checks the value as it is.
 */
import { inks, thin } from "@/ui/colors";
import type { Given } from "@/ui/themes";

/** The clear mark of a play, from best to lowest. */
export type PlateCode = "PG" | "UG" | "EG" | "SG" | "MG" | "TG" | "FG" | "RG";

/**
 * Its keys are also the list that `isPlateCode` checks against at run time.
 */
export const PLATE_NAMES: Readonly<Record<PlateCode, string>> = {
  PG: "PERFECT GAME",
  UG: "ULTIMATE GAME",
  EG: "EXTREME GAME",
  SG: "SUPERB GAME",
  MG: "MARVELOUS GAME",
  TG: "TALENTED GAME",
  FG: "FAIR GAME",
  RG: "ROUGH GAME",
};

type PlateStyle = { background: string; text: string; border: string };

/**
 * Derives a whole chip from its text colour: 0.15 of it for the background and 0.4 for the border.
 */
const faint = (text: Given): PlateStyle => ({
  background: thin(text, 0.15),
  text,
  border: thin(text, 0.4),
});

const chipStyles: Readonly<Record<PlateCode, PlateStyle>> = {
  PG: faint(inks.sky),
  UG: faint(inks.violet),
  EG: faint("#f472b6"),
  SG: faint("#FFE06B"),
  MG: faint("#FFC400"),
  TG: faint("#cd7f32"),
  FG: { background: "rgba(124,124,130,0.15)", text: "#a8a8ae", border: "rgba(124,124,130,0.4)" },
  RG: { background: "rgba(120,120,120,0.1)", text: "#737373", border: "rgba(120,120,120,0.3)" },
};

const isPlateCode = (value: unknown): value is PlateCode =>
  typeof value === "string" && Object.hasOwn(PLATE_NAMES, value);

export function normalizePlate(value: unknown): PlateCode | null {
  // Null and undefined become an empty string, which is no code, so they end as null.
  const code = String(value ?? "")
    .trim()
    .toUpperCase();
  return isPlateCode(code) ? code : null;
}

/** Empty for anything but a plate's code. */
export function getPlateName(value: unknown) {
  const code = normalizePlate(value);
  return code ? PLATE_NAMES[code] : "";
}

/** The colours of a plate's chip, for a code exactly as `normalizePlate` gives it. */
export const getPlateStyle = (code: unknown) => (isPlateCode(code) ? chipStyles[code] : undefined);
