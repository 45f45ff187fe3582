import type { Advancement, PhaseConfig } from "@/api/records/tournaments";
import { PHASE_DEFAULT_CONFIGS, type PhaseFormat } from "@/kit/tournament/formats";

/** A phase while it is being edited. */
export type PhaseDraft = {
  /** Known to this device only. */
  _key: string;
  format: string;
  name: string;
  config: PhaseConfig;
  advancement: Advancement;
};

/** A copy of the format's rules, free to be changed. */
export const freshConfig = (format: string): PhaseConfig =>
  JSON.parse(JSON.stringify(PHASE_DEFAULT_CONFIGS[format as PhaseFormat] ?? {}));

export const freshPhaseDraft = (format: string): PhaseDraft => ({
  _key: `${Date.now()}-${format}-${Math.random().toString(36).slice(2, 7).padEnd(5, "0")}`,
  format,
  name: "",
  config: freshConfig(format),
  advancement: { type: "all" },
});
