/*
 * Lets the player choose weekdays, the minutes of a session and a preset to start from. It keeps
 * no state: a press hands `change` a function that builds the next form from the current one. The
 * helpers for days and minutes also get the presets, since a week that still follows its preset is
 * laid out anew.
 */
import type { PlanPreset } from "@/api/records/trainingPlans";
import { Card } from "@/ui/Card";
import { FieldFrame } from "@/ui/FieldFrame";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column } from "@/ui/Row";
import { ChipChoice } from "./ChipChoice";
import { MINUTE_OPTIONS, WEEKDAYS } from "./options";
import { PresetCard } from "./PresetCard";
import type { PlanSetupForm } from "./setupForm";
import type { ChangeForm } from "./usePlanSetup";
import { choosePreset, setMinutesPerSession, toggleDay } from "./week";

type WeekSectionProps = Pick<PlanSetupForm, "days" | "minutes" | "presetKey"> & {
  /**
   * If this is empty, the whole choice of presets is left out, label included.
   */
  presets: readonly PlanPreset[];
  change: ChangeForm;
};

/**
 * The updaters work on the form handed to them, as these props hold only a part of it.
 */
export const WeekSection = ({ days, minutes, presetKey, presets, change }: WeekSectionProps) => (
  <Card eyebrow="2 · YOUR WEEK" title="Which days can you play?">
    <ChipChoice
      fill
      options={WEEKDAYS}
      chosen={days}
      onPress={(weekday) => change((form) => toggleDay(form, presets, weekday))}
    />
    <ChipChoice
      label="MINUTES PER SESSION"
      options={MINUTE_OPTIONS}
      chosen={minutes}
      onPress={(value) => change((form) => setMinutesPerSession(form, presets, value))}
    />
    {presets.length > 0 && (
      <FieldFrame label="START FROM A PRESET">
        <Column gap="s">
          {presets.map((preset) => (
            <QuietBoundary key={preset.key}>
              <PresetCard
                preset={preset}
                isChosen={preset.key === presetKey}
                onPress={() => change((form) => choosePreset(form, preset))}
              />
            </QuietBoundary>
          ))}
        </Column>
      </FieldFrame>
    )}
  </Card>
);
