/*
 * Puts together the page for one mode: status and figures first, then the form chart, the next
 * target, the grades and the comparison with other players, each of these only if there is data
 * for it. The tab owns the one help sheet. Its sections just report a topic through onHelp, and
 * the sheet opens over whatever is shown.
 */
import { useState } from "react";
import type { TrainingLoad, TrainingMode, TrainingPopulation } from "@/api/records/training";
import { HelpSheet } from "../help/HelpSheet";
import type { HelpTopic } from "../help/trainingHelp";
import { PlayerLandscapeChart } from "../standing/PlayerLandscapeChart";
import { PopulationSection } from "../standing/PopulationSection";
import { FormChart } from "./FormChart";
import { GradePredictions } from "./GradePredictions";
import { LikelyPassCard } from "./LikelyPassCard";
import { LoadFigures } from "./LoadFigures";
import { StatusCard } from "./StatusCard";
import { buildEwmaSeries } from "./series";

type LoadTabProps = {
  load: TrainingLoad;
  population?: TrainingPopulation;
  mode: TrainingMode;
  color: string;
};

/** One mode's training load, and where the player stands with it. */
export function LoadTab({ load, population, mode, color }: LoadTabProps) {
  // The state's setter serves as onHelp itself: a topic opens the sheet and undefined closes it.
  const [help, onHelp] = useState<HelpTopic>();
  const profile = load[mode];
  // Comes after the hook, which must run on each render even if the mode has no profile.
  if (!profile) return null;
  const { likely_pass: pass, grade_predictions: grades } = profile;
  // One day makes no line, so the chart below waits for a second.
  const days = buildEwmaSeries(load.ewma_history, mode);
  return (
    <>
      <StatusCard profile={profile} onHelp={onHelp} />
      <LoadFigures profile={profile} onHelp={onHelp} />
      {days.length > 1 && <FormChart days={days} color={color} onHelp={onHelp} />}
      {pass?.level != null && (
        <LikelyPassCard pass={pass} comfortableLevel={profile.comfortable_level} onHelp={onHelp} />
      )}
      {grades && <GradePredictions grades={grades} onHelp={onHelp} />}
      {mode !== "overall" && population?.[mode] && (
        <>
          <PopulationSection population={population[mode]} onHelp={onHelp} />
          <PlayerLandscapeChart scatter={population[mode].scatter ?? []} mode={mode} />
        </>
      )}
      {help && <HelpSheet topic={help} onClose={() => onHelp(undefined)} />}
    </>
  );
}
