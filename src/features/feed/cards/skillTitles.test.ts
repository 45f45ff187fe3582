/*
 * Checks the label, tier and details that `titleFacts` derives from differently filled entries.
 */
import type { TitleUnlockEntry } from "@/api/records/social";
import { SKILL_TITLE_TIERS, titleFacts } from "./skillTitles";

const { beginner, silver, gold, blue } = SKILL_TITLE_TIERS;

// In the fourth row the label follows the name, while tier and details follow the separate family
// fields. In the fifth, "Advanced dancer" is cut down to its family, and the score of 1,500 serves
// as the points required.
test.each<[TitleUnlockEntry, string, object, string]>([
  [{ title_name: "EXPERT LV.05" }, "Expert Lv.5", gold, "Expert"],
  [{ title_family: "Master", title_level: 1 }, "The Master", blue, "Master Lv.1"],
  [{ title_family: "Master", title_level: "3" }, "Master Lv.3", blue, "Master Lv.3"],
  [
    { title_name: "Advanced Lv.3", title_family: "Expert", title_level: 4, level: 19 },
    "Advanced Lv.3",
    gold,
    "Expert Lv.4 · Lv.19 track",
  ],
  [
    { song_title: "Advanced dancer", title_earned_points: 1200, score: 1500 },
    "Advanced",
    silver,
    "Advanced · 1,200 / 1,500 pts",
  ],
  [{ title_name: "Night Owl" }, "Night Owl", beginner, ""],
  [{}, "Skill Title", beginner, ""],
])("%j is called %s", (entry, label, tier, details) => {
  expect(titleFacts(entry)).toMatchObject({ label, tier, details });
});
