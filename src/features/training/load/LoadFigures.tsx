/*
 * Shows four figures of a training profile as tiles, each opening its own help topic. The topic is
 * also the tile's key, so no topic may appear twice.
 */
import type { TrainingModeProfile } from "@/api/records/training";
import { fmtNum } from "@/lib/figures";
import { StatGrid } from "@/ui/StatGrid";
import { StatTile } from "@/ui/StatTile";
import type { HelpTopic } from "../help/trainingHelp";

type LoadFiguresProps = { profile: TrainingModeProfile; onHelp: (topic: HelpTopic) => void };

export function LoadFigures({ profile, onHelp }: LoadFiguresProps) {
  // The fourth tile depends on the data: the average load if it is a number, even 0, and otherwise
  // the chronic clears, with one decimal because they needn't be whole.
  const figures: [topic: HelpTopic, label: string, value: string, sub: string][] = [
    ["base_skill", "BASE SKILL", fmtNum(profile.base_skill, 0), "long-term load"],
    ["current_form", "CURRENT FORM", fmtNum(profile.current_form, 0), "last ~7 days"],
    ["play_days", "PLAY DAYS", String(profile.play_days || 0), "distinct days"],
    typeof profile.avg_play_load === "number"
      ? ["avg_play_load", "AVG LOAD", fmtNum(profile.avg_play_load, 0), "per play"]
      : ["chronic_clears", "CHRONIC CLEARS", fmtNum(profile.chronic_clear_count, 1), "last 7d"],
  ];
  return (
    <StatGrid>
      {figures.map(([topic, label, value, sub]) => (
        <StatTile key={topic} label={label} value={value} sub={sub} onHelp={() => onHelp(topic)} />
      ))}
    </StatGrid>
  );
}
