/*
 * Works out how to show a skill title from loosely filled fields. `titleFacts` settles on a name
 * and a family, taking the family from the name if it isn't given, and from these derives the
 * label, the colours of the tier and a line of details. The family patterns and the tier map use
 * the same words and must change together.
 */
import type { TitleUnlockEntry } from "@/api/records/social";
import { fmtNum } from "@/lib/figures";
import { readNumber } from "@/lib/numbers";

export const SKILL_TITLE_TIERS = {
  beginner: {
    color: "#94a3b8",
    tint: "rgba(148,163,184,0.12)",
    border: "rgba(148,163,184,0.40)",
  },
  bronze: { color: "#f59e0b", tint: "rgba(245,158,11,0.12)", border: "rgba(245,158,11,0.42)" },
  silver: { color: "#cbd5e1", tint: "rgba(203,213,225,0.14)", border: "rgba(203,213,225,0.42)" },
  gold: { color: "#facc15", tint: "rgba(250,204,21,0.12)", border: "rgba(250,204,21,0.42)" },
  blue: { color: "#60a5fa", tint: "rgba(96,165,250,0.12)", border: "rgba(96,165,250,0.42)" },
} as const;

type TierKey = keyof typeof SKILL_TITLE_TIERS;

/**
 * Keys are in lower case, as the lookup lowers the family first. "beginner" isn't listed because
 * it is the fallback, which unknown families get too.
 */
const tierKeys = new Map<string, TierKey>([
  ["intermediate", "bronze"],
  ["advanced", "silver"],
  ["expert", "gold"],
  ["master", "blue"],
]);

const tierKeyForFamily = (family: string): TierKey =>
  tierKeys.get(family.trim().toLowerCase()) ?? "beginner";

const families = "beginner|intermediate|advanced|expert|master";
const familyWord = new RegExp(`\\b(${families})\\b`, "i");
/**
 * Matches "Expert Lv.5", "expert level 5" and "Expert 5" alike. The word boundary in front keeps
 * it from matching inside a longer word.
 */
const familyAndLevel = new RegExp(`\\b(${families})\\s*(?:lv|lvl|level)?\\.?\\s*(\\d+)\\b`, "i");

const capitalised = (word: string) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();

/** The family in a title's name; empty if it has none. */
const familyFromName = (name: string) => capitalised(familyWord.exec(name)?.[1] ?? "");

function formatLabel(name: string, family: string, level: number) {
  // Without a match `exec` gives null, and the empty array leaves both parts undefined. A level in
  // the name wins over `level`, and "LV.05" becomes "Lv.5".
  const [, word, digits] = familyAndLevel.exec(name) ?? [];
  if (word) return `${capitalised(word)} Lv.${Number(digits)}`;
  // The first level of this family goes by "The Master" without a number, and so does one with no
  // level. Level 3 gives "Master Lv.3".
  if (family.toLowerCase() === "master" || /the\s+master/i.test(name)) {
    return level > 1 ? `Master Lv.${level}` : "The Master";
  }
  if (family) return level > 0 ? `${family} Lv.${level}` : family;
  return name || "Skill Title";
}

export function titleFacts(entry: TitleUnlockEntry) {
  const name = String(entry.title_name || entry.song_title || "").trim();
  const family = String(entry.title_family ?? "").trim() || familyFromName(name);
  const titleLevel = readNumber(entry.title_level);
  const track = readNumber(entry.level);
  // `||` moves on to `score` when the required points are 0 as well as when they are missing. With
  // 1,200 earned and a score of 1,500 the details read "1,200 / 1,500 pts".
  const required = readNumber(entry.title_required_points) || readNumber(entry.score);
  const earned = readNumber(entry.title_earned_points);
  // Parts that don't apply are false or empty and are filtered out before joining, so no stray
  // separators appear.
  const details = [
    family && titleLevel > 0 ? `${family} Lv.${titleLevel}` : family,
    track > 0 && `Lv.${track} track`,
    required > 0 && `${fmtNum(earned)} / ${fmtNum(required)} pts`,
  ];
  return {
    label: formatLabel(name, family, titleLevel),
    level: titleLevel,
    tier: SKILL_TITLE_TIERS[tierKeyForFamily(family)],
    details: details.filter(Boolean).join(" · "),
  };
}
