/*
 * Edits the settings of one phase: format, name, levels, numbers and who advances. It keeps no
 * draft of its own. Each control builds a partial phase and sends it up through onChange, and the
 * new values return as props. Which fields appear depends on the format and on the kind of
 * advancement.
 */
import type { PhaseConfig } from "@/api/records/tournaments";
import { FORMAT_LABELS } from "@/kit/tournament/formats";
import { recordsIn } from "@/lib/records";
import { Chips } from "@/ui/Chips";
import { Field } from "@/ui/Field";
import { FieldFrame } from "@/ui/FieldFrame";
import { Column, Row } from "@/ui/Row";
import { NumberRow } from "./NumberRow";
import { freshConfig, type PhaseDraft } from "./phaseDraft";
import { formats, settingsOf } from "./phaseSettings";
import { RoundLevelsEditor } from "./RoundLevelsEditor";

/**
 * The values are what is stored in advancement.type. Both "Top N" kinds use count, and "Threshold"
 * uses threshold.
 */
const advancements = [
  { value: "all", label: "All" },
  { value: "top_n", label: "Top N" },
  { value: "per_pool_top_n", label: "Top N / pool" },
  { value: "threshold", label: "Threshold" },
];

type PhaseConfigBlockProps = {
  phase: PhaseDraft;
  onChange: (part: Partial<PhaseDraft>) => void;
};

/** Everything about a phase that can be set. */
export function PhaseConfigBlock({ phase, onChange }: PhaseConfigBlockProps) {
  const { format, config, advancement } = phase;
  // The list merges only the top level of a phase, so the whole config has to be sent. Passing the
  // part alone would drop the other settings.
  const changeConfig = (part: PhaseConfig) => onChange({ config: { ...config, ...part } });
  // Values of another kind are kept: { type: "top_n", count: 8 } switched to "threshold" becomes {
  // type: "threshold", count: 8 }, and the 8 is there again after switching back.
  const changeAdvancement = (part: PhaseDraft["advancement"]) =>
    onChange({ advancement: { ...advancement, ...part } });
  // Choosing a format replaces the config with a fresh one, because settings differ between
  // formats, while name and advancement stay. Pressing the chips can therefore discard numbers
  // already entered. A phase without an advancement type shows as "All", though nothing is written
  // until a chip is chosen.
  return (
    <>
      <FieldFrame label="FORMAT">
        <Row wrap gap="s">
          <Chips
            options={formats}
            value={format}
            onChange={(chosen) => onChange({ format: chosen, config: freshConfig(chosen) })}
          />
        </Row>
      </FieldFrame>
      <Field
        label="PHASE NAME (OPTIONAL)"
        placeholder={FORMAT_LABELS[format]}
        value={phase.name}
        onChangeText={(name) => onChange({ name })}
      />
      {format === "single_elim" && (
        <RoundLevelsEditor
          levels={recordsIn(config.round_levels)}
          onChange={(round_levels) => changeConfig({ round_levels })}
        />
      )}
      <Column gap="xs">
        {settingsOf(phase).map(({ key, label }) => (
          <NumberRow
            key={key}
            label={label}
            value={config[key]}
            onChange={(value) => changeConfig({ [key]: value })}
          />
        ))}
      </Column>
      <FieldFrame label="ADVANCEMENT">
        <Row wrap gap="s">
          <Chips
            options={advancements}
            value={advancement.type || "all"}
            onChange={(type) => changeAdvancement({ type })}
          />
        </Row>
        {(advancement.type === "top_n" || advancement.type === "per_pool_top_n") && (
          <NumberRow
            label="Count"
            value={advancement.count}
            onChange={(count) => changeAdvancement({ count })}
          />
        )}
        {advancement.type === "threshold" && (
          <NumberRow
            label="Threshold"
            value={advancement.threshold}
            onChange={(threshold) => changeAdvancement({ threshold })}
          />
        )}
      </FieldFrame>
    </>
  );
}
