/*
 * Edits one weekday: first the type of session, then the fields that this type allows. The type
 * goes through setDayType, since it can turn a rest day into a session or back, while the other
 * fields go through patchDay. Both are handed to change as functions of the form, and the editor
 * keeps no state.
 */
import { sessionMeta } from "@/kit/plan/vocabulary";
import { SwitchRow } from "@/ui/SwitchRow";
import { Txt } from "@/ui/Txt";
import { ChipChoice } from "./ChipChoice";
import { DAY_MODES, DAY_TYPES, DRILL_SKILLS, MINUTE_OPTIONS, TARGET_GRADES } from "./options";
import type { SetupDay } from "./setupForm";
import type { ChangeForm } from "./usePlanSetup";
import { mostSkills, patchDay, setDayType, toggleSkill } from "./week";

type DayEditorProps = {
  weekday: number;
  day: SetupDay | null;
  longest: number;
  change: ChangeForm;
};

export function DayEditor({ weekday, day, longest, change }: DayEditorProps) {
  // Binds the weekday once, so SessionFields can send partial changes without knowing which day it
  // edits.
  const patch = (changes: Partial<SetupDay>) => change((form) => patchDay(form, weekday, changes));
  return (
    <>
      <ChipChoice
        options={DAY_TYPES}
        chosen={day?.type ?? "rest"}
        onPress={(type) => change((form) => setDayType(form, weekday, type))}
      />
      {day && <SessionFields day={day} longest={longest} patch={patch} />}
    </>
  );
}

type SessionFieldsProps = {
  day: SetupDay;
  longest: number;
  patch: (changes: Partial<SetupDay>) => void;
};

/**
 * Minutes are offered up to longest, but at least up to 30: a longest of 20 still leaves the
 * options up to 30, one of 60 those up to 60. At mostSkills the unchosen skills are disabled, and
 * the chosen ones can still be pressed to make room.
 */
const SessionFields = ({ day, longest, patch }: SessionFieldsProps) => (
  <>
    <Txt kind="small" color="textMuted">
      {sessionMeta(day.type).blurb}
    </Txt>
    <ChipChoice
      label="MINUTES"
      options={MINUTE_OPTIONS.filter(({ value }) => value <= Math.max(longest, 30))}
      chosen={day.minutes}
      onPress={(minutes) => patch({ minutes })}
    />
    <ChipChoice
      label="MODE"
      options={DAY_MODES}
      chosen={day.mode}
      onPress={(mode) => patch({ mode })}
    />
    {day.type !== "vo2max" && day.type !== "competition" && (
      <ChipChoice
        label="GRADE TARGET"
        options={TARGET_GRADES}
        chosen={day.grade}
        onPress={(grade) => patch({ grade })}
      />
    )}
    {day.type === "technique" && (
      <ChipChoice
        label="SKILLS TO DRILL"
        options={DRILL_SKILLS}
        chosen={day.skills}
        isFull={day.skills.length >= mostSkills}
        onPress={(skill) => patch({ skills: toggleSkill(day.skills, skill) })}
      />
    )}
    <SwitchRow label="Hard judge" on={day.hj} onChange={(hj) => patch({ hj })} />
  </>
);
