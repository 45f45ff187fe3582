import { useState } from "react";
import { type Comparison, getModeKey, type Mode } from "../comparison";
import { averagesOnly, type LevelRange, wholeRange } from "./levelTrend";

/** What the trend shows. Kept above the results, which go whenever another comparison is asked for. */
export function useTrend(series: Comparison["series"] | undefined) {
  const [mode, setMode] = useState<Mode>("Both");
  const [visibility, setVisibility] = useState(averagesOnly);
  const [chosen, setRange] = useState<LevelRange>();
  const points = series?.[getModeKey(mode)] ?? [];
  return {
    points,
    range: chosen ?? wholeRange(points),
    setRange,
    visibility,
    setVisibility,
    mode,
    setMode(next: Mode) {
      setMode(next);
      setRange(undefined);
    },
  };
}

export type Trend = ReturnType<typeof useTrend>;
