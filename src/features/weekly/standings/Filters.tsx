/*
 * Offers the choices that narrow a week's standings: chart mode, and skill family. It holds no
 * selection itself: `view` says what is chosen, and the mode choice is drawn for the main division
 * only.
 */
import { type SegmentOption, Segments } from "@/ui/Segments";
import type { ChartMode, SkillFamily, WeekView } from "../week";

const modes: readonly SegmentOption<ChartMode>[] = [
  { value: "both", label: "All" },
  { value: "single", label: "Singles" },
  { value: "double", label: "Doubles" },
];

const families: readonly SegmentOption<SkillFamily>[] = [
  { value: "all", label: "Everyone" },
  { value: "intermediate", label: "Intermediate" },
  { value: "advanced", label: "Advanced" },
];

/**
 * onChange gets just the field that changed, such as { mode: "single" }, so the owner has to merge
 * it into the view.
 */
type FiltersProps = { view: WeekView; onChange: (part: Partial<WeekView>) => void };

export const Filters = ({ view, onChange }: FiltersProps) => (
  <>
    {view.division === "main" && (
      <Segments options={modes} value={view.mode} onChange={(mode) => onChange({ mode })} />
    )}
    <Segments
      longWords
      options={families}
      value={view.family}
      onChange={(family) => onChange({ family })}
    />
  </>
);
