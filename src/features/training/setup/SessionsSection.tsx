/*
 * Lists the days of the week template as cards and counts sessions and rest days below them. Which
 * card is open is kept here, while the days belong to the form and are altered through `change`.
 */
import { useState } from "react";
import { WEEK_ORDER } from "@/kit/plan/vocabulary";
import { plural } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { Column } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { DayCard } from "./DayCard";
import type { SetupWeek } from "./setupForm";
import type { ChangeForm } from "./usePlanSetup";

type SessionsSectionProps = {
  template: SetupWeek;
  /** Minutes that the player has for a session. */
  longest: number;
  change: ChangeForm;
};

export function SessionsSection({ template, longest, change }: SessionsSectionProps) {
  // One value serves the whole list, so at most one day is open at a time.
  const [openDay, setOpenDay] = useState<number>();
  // A rest day is null, so the truthy entries are the sessions. `7 - sessions` below relies on a
  // template of seven entries.
  const sessions = template.filter(Boolean).length;
  return (
    <Card eyebrow="3 · SESSIONS" title="What does each day look like?">
      <Txt kind="small" color="textMuted">
        Tap a day to change it. Keep at least one rest day; a rest day is kept by not playing.
      </Txt>
      <Column gap="s">
        {WEEK_ORDER.map((weekday) => (
          <DayCard
            key={weekday}
            weekday={weekday}
            day={template[weekday] ?? null}
            longest={longest}
            isOpen={openDay === weekday}
            onToggle={setOpenDay}
            change={change}
          />
        ))}
      </Column>
      <Txt kind="small" color="textMuted">
        {plural(sessions, "session")} a week · {plural(7 - sessions, "rest day")}
      </Txt>
    </Card>
  );
}
