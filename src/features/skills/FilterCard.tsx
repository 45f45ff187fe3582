/*
 * Lets the viewer narrow a skill's charts by mode and level range and choose their order. The card
 * keeps no state: it draws the filter it is given and answers each change with a whole new filter
 * through onChange. An impossible range is still passed on, along with a warning, and it is up to
 * the owner of the filter to hold back the request.
 */
import { StyleSheet } from "react-native";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Chips } from "@/ui/Chips";
import { Field } from "@/ui/Field";
import { Outcome } from "@/ui/Outcome";
import { Rail } from "@/ui/Rail";
import { Column, Row } from "@/ui/Row";
import { type SegmentOption, Segments } from "@/ui/Segments";
import { Txt } from "@/ui/Txt";
import {
  isRangeInvalid,
  openFilter,
  readLevelText,
  type SkillFilter,
  type SkillMode,
  type SkillSort,
} from "./skillCharts";

/**
 * The values are sent to the server as they stand, while the labels are free to change.
 */
const modes: readonly SegmentOption<SkillMode>[] = [
  { value: "both", label: "Both" },
  { value: "single", label: "Singles" },
  { value: "double", label: "Doubles" },
];

const sorts: readonly { value: SkillSort; label: string }[] = [
  { value: "level_asc", label: "Level ↑" },
  { value: "level_desc", label: "Level ↓" },
  { value: "score_desc", label: "Score ↓" },
  { value: "score_asc", label: "Score ↑" },
];

/**
 * One text for both eye and ear: it is shown in the card and given to Outcome as its spoken form.
 */
const rangeWarning = "Min level must be ≤ max level";

/**
 * The owner has to pass the new filter back in, or the controls go on showing the old one.
 */
type FilterCardProps = { filter: SkillFilter; onChange: (filter: SkillFilter) => void };

/** Which of a skill's charts are listed, and in which order. */
export function FilterCard({ filter, onChange }: FilterCardProps) {
  const { mode, minLevel, maxLevel, sort } = filter;
  // Spreads the change over the current filter, so the other fields survive: with "8" as the lower
  // level, a new sort keeps that "8". Reset goes past this and hands over openFilter whole, which
  // also puts mode and sort back.
  const change = (part: Partial<SkillFilter>) => onChange({ ...filter, ...part });
  return (
    <Card>
      <Column gap="xs">
        <Label text="Mode" />
        <Segments
          look="accent"
          options={modes}
          value={mode}
          onChange={(value) => change({ mode: value })}
        />
      </Column>
      <Row gap="s" align="flex-end">
        <LevelField
          label="Min level"
          value={minLevel}
          onChange={(value) => change({ minLevel: value })}
        />
        <LevelField
          label="Max level"
          value={maxLevel}
          onChange={(value) => change({ maxLevel: value })}
        />
        <Button label="Reset" variant="secondary" onPress={() => onChange(openFilter)} />
      </Row>
      {isRangeInvalid(filter) && (
        <Outcome isError stay spoken={rangeWarning}>
          <Txt kind="small" color="amber">
            {rangeWarning}
          </Txt>
        </Outcome>
      )}
      <Column gap="xs">
        <Label text="Sort" />
        <Rail>
          <Chips options={sorts} value={sort} onChange={(value) => change({ sort: value })} />
        </Rail>
      </Column>
    </Card>
  );
}

const Label = ({ text }: { text: string }) => (
  <Txt kind="eyebrow" color="textDim" style={styles.label}>
    {text}
  </Txt>
);

type LevelFieldProps = { label: string; value: string; onChange: (value: string) => void };

/**
 * A number pad does not keep other characters from being pasted, so readLevelText strips them
 * before the owner sees the text: "1a" arrives as "1". A cleared field gives "", which stands for
 * no limit on that side.
 */
const LevelField = ({ label, value, onChange }: LevelFieldProps) => (
  <Column fill gap="xs">
    <Label text={label} />
    <Field
      accessibilityLabel={label}
      value={value}
      onChangeText={(typed) => onChange(readLevelText(typed))}
      keyboardType="number-pad"
      maxLength={2}
      placeholder="—"
    />
  </Column>
);

const styles = StyleSheet.create({ label: { textTransform: "uppercase" } });
