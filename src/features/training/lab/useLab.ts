import { queryOptions } from "@tanstack/react-query";
import { useState } from "react";
import type { TrainingMode } from "@/api/records/training";
import { songsApi } from "@/api/registry";
import { usePageQuery } from "@/ui/usePageQuery";
import { type LabSliders, round2 } from "./energyModel";
import { slidersFrom, startingSliders } from "./seeds";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "training-gap": [userId: string, mode: TrainingMode];
  }
}

const seedsQuery = (userId: string, mode: TrainingMode) =>
  queryOptions({
    queryKey: ["training-gap", userId, mode],
    queryFn: async () => slidersFrom(await songsApi.trainingGapAnalytics(userId, { mode })),
    // Singles and doubles have an estimate each, and there is none of both together.
    enabled: mode !== "overall",
    staleTime: 300_000,
    meta: { follows: "scores" },
  });

const start = { sliders: startingSliders, isSeeded: false };

/**
 * The sliders of each mode. The service's first answer sets them; from then on they are the player's, whatever later ones
 * say.
 */
export function useLab(userId: string, mode: TrainingMode) {
  const seeds = usePageQuery(seedsQuery(userId, mode));
  const [labs, setLabs] = useState({ overall: start, single: start, double: start });
  const { sliders, isSeeded } = labs[mode];
  if (seeds.data && !isSeeded) {
    setLabs({ ...labs, [mode]: { sliders: seeds.data, isSeeded: true } });
  }

  const move = (slider: keyof LabSliders, value: number) =>
    setLabs((before) => {
      const lab = before[mode];
      const moved = { ...lab.sliders, [slider]: round2(value) };
      return { ...before, [mode]: { ...lab, sliders: moved } };
    });
  return { sliders, move, seeds };
}
