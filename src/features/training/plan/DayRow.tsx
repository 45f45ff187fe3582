/*
 * Draws one pressable row for a day of the plan: a dot in the colour of the session's type, the
 * date, and a line of text that the caller has worded. A press opens that day's page.
 */
import type { DayKey } from "@/api/records/trainingPlans";
import { fmtDay, sessionMeta } from "@/kit/plan/vocabulary";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Dot } from "@/ui/Dot";
import { ItemRow } from "@/ui/ItemRow";

type DayRowProps = { day: DayKey; type: unknown; text: string };

/** A day of the plan with one line about its session. */
export const DayRow = ({ day, type, text }: DayRowProps) => (
  <ItemRow
    role="link"
    onPress={() => openPath(links.planDay(day))}
    picture={<Dot color={sessionMeta(type).color} size={10} />}
    title={fmtDay(day)}
    line={text}
  />
);
