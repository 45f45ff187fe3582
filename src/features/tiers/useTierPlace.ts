import { useEffect, useMemo, useState } from "react";
import type { TierListMeta } from "@/api/records/tiers";
import { useTierSettings } from "@/kit/chart/useTierSettings";
import { choosePlace, neighbours, offeredLevels, switchMode, type TierPlace } from "./place";

/** The mode and level on show. They live in the stored settings, so that the next start begins there. */
export function useTierPlace(meta: TierListMeta | undefined) {
  const { settings, update, hydrated } = useTierSettings();
  const { showCoOp, lastMode, lastLevel } = settings;
  const [remembered, setRemembered] = useState<number>();
  const levels = useMemo(() => offeredLevels(meta, showCoOp), [meta, showCoOp]);
  const place = hydrated ? choosePlace(levels, meta, settings) : undefined;
  const { mode, level } = place ?? {};
  const { previous, next } = neighbours(levels, place);

  const show = (chosen: TierPlace) => update({ lastMode: chosen.mode, lastLevel: chosen.level });
  // Without this, another default mode would change what is on show.
  useEffect(() => {
    if (!mode || level === undefined || (mode === lastMode && level === lastLevel)) return;
    update({ lastMode: mode, lastLevel: level });
  }, [mode, level, lastMode, lastLevel, update]);

  const stepTo = (target: number | undefined) =>
    place && target !== undefined ? () => show({ ...place, level: target }) : undefined;

  return {
    hydrated,
    place,
    /** Where the player left off, as long as nobody knows which levels there are. */
    expected:
      hydrated && !meta && lastMode && lastLevel !== null
        ? { mode: lastMode, level: lastLevel }
        : undefined,
    previous,
    next,
    /** Missing at the ends of the list. */
    goPrevLevel: stepTo(previous),
    goNextLevel: stepTo(next),
    handleModeCycle() {
      const change = place && switchMode(levels, place, remembered);
      if (!change) return;
      setRemembered(change.remembered);
      show(change.place);
    },
  };
}
