/** The clear mark of a play, from best to lowest. */
export type PlateCode = "PG" | "UG" | "EG" | "SG" | "MG" | "TG" | "FG" | "RG";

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

const chipStyles: Readonly<Record<PlateCode, PlateStyle>> = {
  PG: { background: "rgba(125,211,252,0.15)", text: "#7dd3fc", border: "rgba(125,211,252,0.4)" },
  UG: { background: "rgba(192,132,252,0.15)", text: "#c084fc", border: "rgba(192,132,252,0.4)" },
  EG: { background: "rgba(244,114,182,0.15)", text: "#f472b6", border: "rgba(244,114,182,0.4)" },
  SG: { background: "rgba(255,224,107,0.15)", text: "#FFE06B", border: "rgba(255,224,107,0.4)" },
  MG: { background: "rgba(255,196,0,0.15)", text: "#FFC400", border: "rgba(255,196,0,0.4)" },
  TG: { background: "rgba(205,127,50,0.15)", text: "#cd7f32", border: "rgba(205,127,50,0.4)" },
  FG: { background: "rgba(124,124,130,0.15)", text: "#a8a8ae", border: "rgba(124,124,130,0.4)" },
  RG: { background: "rgba(120,120,120,0.1)", text: "#737373", border: "rgba(120,120,120,0.3)" },
};

const isPlateCode = (value: unknown): value is PlateCode =>
  typeof value === "string" && Object.hasOwn(PLATE_NAMES, value);

export function normalizePlate(value: unknown): PlateCode | null {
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
