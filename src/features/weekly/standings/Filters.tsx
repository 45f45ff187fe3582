import { useWindowDimensions } from "react-native";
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

type FiltersProps = { view: WeekView; onChange: (part: Partial<WeekView>) => void };

export function Filters({ view, onChange }: FiltersProps) {
  const { fontScale } = useWindowDimensions();
  return (
    <>
      {view.division === "main" && (
        <Segments options={modes} value={view.mode} onChange={(mode) => onChange({ mode })} />
      )}
      <Segments
        // Large letters would break its long words.
        scroll={fontScale > 1.15}
        options={families}
        value={view.family}
        onChange={(family) => onChange({ family })}
      />
    </>
  );
}
