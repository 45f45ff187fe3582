/*
 * Sets a player's measured strengths in one mode beside the level to aim for next; strengths
 * counts just the charts that isIn admits, and the level comes from targetLevel.
 */
import type { TrainingGap, TrainingMode } from "@/api/records/training";
import type { Account } from "../accounts.ts";
import { strengths } from "../standings.ts";
import type { World } from "../world.ts";
import { targetLevel } from "./loadTarget.ts";
import { isIn } from "./modes.ts";

export function trainingGapOf(world: World, player: Account, mode: TrainingMode): TrainingGap {
  // An overall of 0 makes supply null, whatever the four attributes hold.
  const { overall, attributes } = strengths(world, player, (chart) => isIn(mode, chart));
  const { speed, stamina, mobility, tech } = attributes;
  return {
    concepts: {
      supply: overall
        ? {
            pattern_recognition: tech,
            movement_control: mobility,
            speed_reserve: speed,
            stamina_reserve: stamina,
          }
        : null,
    },
    selection: { target_level: targetLevel(world, player, mode) },
  };
}
