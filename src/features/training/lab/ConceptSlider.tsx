/*
 * Puts a concept's name, its current figure and an optional hint above a slider track, and adds
 * the concept's id to the values that the track reports. It keeps no value of its own: the figure
 * changes when the parent passes a new one.
 */
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import type { LabSliders } from "./energyModel";
import { CONCEPT_META, fmtWhole } from "./labTexts";
import { SliderTrack } from "./SliderTrack";

type ConceptSliderProps = {
  id: keyof LabSliders;
  value: number;
  onChange: (id: keyof LabSliders, value: number) => void;
  /** What the value means. */
  hint?: string;
};

export function ConceptSlider({ id, value, onChange, hint }: ConceptSliderProps) {
  const { label, color } = CONCEPT_META[id];
  // The row with name and figure is hidden from screen readers, because the track below carries
  // the same label and value itself.
  return (
    <Column gap="xs">
      <Row aria-hidden gap="s" align="baseline" justify="space-between">
        <Txt kind="label">{label}</Txt>
        <Txt kind="title" tabular>
          {fmtWhole(value)}
        </Txt>
      </Row>
      {hint && (
        // Said when a step has changed it.
        <Txt kind="small" color="textMuted" aria-live="polite">
          {hint}
        </Txt>
      )}
      <SliderTrack
        label={label}
        value={value}
        color={color}
        onChange={(next) => onChange(id, next)}
      />
    </Column>
  );
}
