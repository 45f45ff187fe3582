import type { TrainingGap } from "@/api/records/training";
import { clamp, readNumber } from "@/lib/numbers";
import { asRecord } from "@/lib/records";
import type { LabSliders } from "./energyModel";

/** Where the sliders stand until the service has told of the player. */
export const startingSliders: LabSliders = {
  difficulty: 50,
  pattern: 40,
  movement: 40,
  speed: 50,
  stamina: 50,
};

const share = (value: unknown) => clamp(readNumber(value), 0, 100);

/** The sliders as the service sees the player. What it doesn't know stays where it starts. */
export function slidersFrom(answer: TrainingGap | null | undefined): LabSliders {
  const { concepts, selection } = asRecord(answer) ?? {};
  const supply = asRecord(asRecord(concepts)?.supply) ?? {};
  const target = readNumber(asRecord(selection)?.target_level);
  const start = startingSliders;
  return {
    difficulty: target ? share((target - 5) * 5) : start.difficulty,
    pattern: share(supply.pattern_recognition ?? start.pattern),
    movement: share(supply.movement_control ?? start.movement),
    speed: share(supply.speed_reserve ?? start.speed),
    stamina: share(supply.stamina_reserve ?? start.stamina),
  };
}
