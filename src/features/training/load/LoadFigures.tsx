import type { TrainingModeProfile } from "@/api/records/training";
import { fmtNum } from "@/lib/figures";
import { StatGrid } from "@/ui/StatGrid";
import { HelpTile } from "../help/HelpTile";
import type { HelpTopic } from "../help/trainingHelp";

type LoadFiguresProps = { profile: TrainingModeProfile; onHelp: (topic: HelpTopic) => void };

export const LoadFigures = ({ profile, onHelp }: LoadFiguresProps) => (
  <StatGrid>
    <HelpTile
      topic="base_skill"
      onHelp={onHelp}
      label="BASE SKILL"
      value={fmtNum(profile.base_skill, 0)}
      sub="long-term load"
    />
    <HelpTile
      topic="current_form"
      onHelp={onHelp}
      label="CURRENT FORM"
      value={fmtNum(profile.current_form, 0)}
      sub="last ~7 days"
    />
    <HelpTile
      topic="play_days"
      onHelp={onHelp}
      label="PLAY DAYS"
      value={String(profile.play_days || 0)}
      sub="distinct days"
    />
    {typeof profile.avg_play_load === "number" ? (
      <HelpTile
        topic="avg_play_load"
        onHelp={onHelp}
        label="AVG LOAD"
        value={fmtNum(profile.avg_play_load, 0)}
        sub="per play"
      />
    ) : (
      <HelpTile
        topic="chronic_clears"
        onHelp={onHelp}
        label="CHRONIC CLEARS"
        value={fmtNum(profile.chronic_clear_count, 1)}
        sub="last 7d"
      />
    )}
  </StatGrid>
);
