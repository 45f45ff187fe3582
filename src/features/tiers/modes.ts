import type { ChartMode } from "@/kit/chart/modes";

export type TierMode = Exclude<ChartMode, "UCS">;

type ModeLook = { label: string; letter: string; color: `#${string}` };

/** The first one that has tier lists is shown to whoever has no other preference. */
export const TIER_MODES: Readonly<Record<TierMode, ModeLook>> = {
  Single: { label: "SINGLES", letter: "S", color: "#ef4444" },
  Double: { label: "DOUBLES", letter: "D", color: "#10b981" },
  CoOp: { label: "CO-OP", letter: "C", color: "#f59e0b" },
};

export const tierModes = Object.keys(TIER_MODES) as TierMode[];
