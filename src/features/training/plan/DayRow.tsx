import { View } from "react-native";
import type { DayKey } from "@/api/records/trainingPlans";
import { fmtDay, sessionMeta } from "@/kit/plan/vocabulary";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { ItemRow } from "@/ui/ItemRow";
import { radius } from "@/ui/scale";

type DayRowProps = { day: DayKey; type: unknown; text: string };

/** A day of the plan with one line about its session. */
export const DayRow = ({ day, type, text }: DayRowProps) => (
  <ItemRow
    role="link"
    onPress={() => openPath(links.planDay(day))}
    picture={<View style={[dot, { backgroundColor: sessionMeta(type).color }]} />}
    title={fmtDay(day)}
    line={text}
  />
);

const dot = { width: 10, height: 10, borderRadius: radius.full };
