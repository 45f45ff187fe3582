/*
 * Turns the service's loosely shaped scouting report into one flat record of values ready for
 * display, and puts that record into words for the small card. readScoutingCard does the checking
 * in one place, so that components can rely on plain conventions: a level of 0 or an empty text
 * means that there is nothing to show. The name and the pumbility come from the player's own
 * record instead.
 */
import type { Figure } from "@/api/records/plays";
import type { ScoutAttribute, ScoutingCard } from "@/api/records/standings";
import { fmtNum, formatNumber } from "@/lib/figures";
import { clamp, readNumber, readWhole } from "@/lib/numbers";
import { text } from "@/lib/recordReader";
import { asRecord, recordsIn } from "@/lib/records";

/** The player on a scouting card. Each screen passes its own kind of record. */
export type ScoutPlayer = {
  name?: string | null;
  username?: string | null;
  avatar?: string | null;
  skill_title?: string | null;
  pumbility?: Figure;
};

/**
 * The key is the field's name under attributes.overall in the service's report.
 */
type AttributeName = { key: ScoutAttribute; label: string; glyph: string };

/**
 * This order is kept in the report's attributes and so in the sentence of scoutInWords.
 */
const SCOUT_ATTRIBUTES: readonly AttributeName[] = [
  { key: "speed", label: "Speed", glyph: "⚡" },
  { key: "stamina", label: "Stamina", glyph: "🔥" },
  { key: "mobility", label: "Mobility", glyph: "🌀" },
  { key: "tech", label: "Tech", glyph: "⚙\uFE0F" },
];

/**
 * Uses || and not ??, so that an empty name also gives way to the next choice.
 */
export const scoutName = ({ name, username }: ScoutPlayer) => name || username || "?";

const words = (value: unknown) => String(text(value) ?? "").trim();

/** A rating out of 100; empty without one. */
const rating = (value?: { score100?: Figure }) => {
  // A score of 0 counts as no rating; 63.5 becomes "64".
  const score = readNumber(asRecord(value)?.score100);
  return score > 0 ? fmtNum(Math.round(score)) : "";
};

/** Everything that the cards show. What is missing or odd in the service's report counts as empty. */
export function readScoutingCard(report: ScoutingCard | null | undefined) {
  // Each nested section goes through asRecord, so that one of the wrong type, such as a signature
  // of 7, leaves its fields empty instead of breaking the whole card.
  const card = asRecord(report) ?? {};
  const competitive = asRecord(card.competitive) ?? {};
  const scores = asRecord(asRecord(card.attributes)?.overall) ?? {};
  const ratings = asRecord(card.ratings) ?? {};
  const days = readNumber(asRecord(card.cadence)?.activeDaysPerWeek);
  return {
    hasData: !!asRecord(card.coverage)?.hasPiuData,
    singleLevel: readWhole(competitive.singleLevel),
    doubleLevel: readWhole(competitive.doubleLevel),
    dominantLabel: words(competitive.dominantLabel),
    attributes: SCOUT_ATTRIBUTES.map((attribute) => {
      // Clamped before rounding: 150 gives "100" and -3 gives "0". The unrounded score decides
      // isTop, so 69.6 reads "70" without being at the top.
      const score = clamp(readNumber(scores[attribute.key]), 0, 100);
      return { ...attribute, score, value: String(Math.round(score)), isTop: score >= 70 };
    }),
    overall: rating(ratings.overall),
    singles: rating(ratings.singles),
    doubles: rating(ratings.doubles),
    specialties: [...new Set(recordsIn(card.specialties).map(({ label }) => words(label)))].filter(
      Boolean,
    ),
    activity: words(asRecord(card.cadence)?.label),
    activeDays: days > 0 ? `${fmtNum(days, 1)} days/wk` : "",
    signature: words(asRecord(card.signature)?.summaryLabel),
  };
}

/**
 * Derived from the function, so a field added there is known to the components at once.
 */
export type ScoutReport = ReturnType<typeof readScoutingCard>;

export const scoutPumbility = ({ pumbility }: ScoutPlayer) =>
  readNumber(pumbility) > 0 ? formatNumber(pumbility) : "";

/** The small card in one sentence. */
export const scoutInWords = (player: ScoutPlayer, report: ScoutReport) =>
  [
    scoutName(player),
    report.singleLevel !== 0 && `Single ${report.singleLevel}`,
    report.doubleLevel !== 0 && `Double ${report.doubleLevel}`,
    report.overall && `overall ${report.overall}`,
    ...(report.hasData
      ? report.attributes.map(({ label, value }) => `${label} ${value}`)
      : ["No scouting data"]),
    ...report.specialties.slice(0, 3),
  ]
    .filter(Boolean)
    .join(", ");
