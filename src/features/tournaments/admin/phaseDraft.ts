import type { Advancement, PhaseConfig } from "@/api/records/tournaments";
import { PHASE_DEFAULT_CONFIGS, type PhaseFormat } from "@/kit/tournament/formats";
import { newKey } from "@/shell/settle";

/** A phase while it is being edited. */
export type PhaseDraft = {
  /** See `shell/settle.ts`. */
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
  _key: newKey(),
  format,
  name: "",
  config: freshConfig(format),
  advancement: { type: "all" },
});
