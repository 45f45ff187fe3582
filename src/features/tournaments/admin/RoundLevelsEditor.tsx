/*
 * Edits the lowest and highest level for each round of a bracket, one row per round. The list
 * belongs to the parent, and each edit, removal or addition sends it a complete new one. Edits and
 * removals pass through numbered, and an added round comes from withRound, so the helpers in
 * phaseSettings settle what a band holds and this editor only picks which one changes.
 */
import { StyleSheet } from "react-native";
import type { RoundLevels } from "@/api/records/tournaments";
import { Chip } from "@/ui/Chip";
import { Field } from "@/ui/Field";
import { FieldFrame } from "@/ui/FieldFrame";
import { IconButton } from "@/ui/IconButton";
import { Column, Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { numbered, readLevel, withRound } from "./phaseSettings";

type RoundLevelsEditorProps = {
  levels: readonly RoundLevels[];
  onChange: (levels: RoundLevels[]) => void;
};

/** The levels of a bracket, round by round. */
export function RoundLevelsEditor({ levels, onChange }: RoundLevelsEditorProps) {
  // The band is found by identity, not by its number, so it must be one of the objects in levels.
  // With three bands, a new minimum for the second replaces that object and hands on the other
  // two.
  const change = (band: RoundLevels, part: Partial<RoundLevels>) =>
    onChange(numbered(levels.map((other) => (other === band ? { ...band, ...part } : other))));
  // The hint depends on whether there are bands, since without them the phase's flat minimum and
  // maximum apply.
  return (
    <FieldFrame
      label="LEVELS PER BRACKET ROUND"
      hint={
        levels.length
          ? "Rounds past the list use the last band, so the final stays at the maximum."
          : "No per-round bands — the flat difficulty min/max below applies to every round."
      }
    >
      {levels.map((band, index) => {
        // Rounds count from 1. The last row gets a plus because it also covers the rounds after
        // it: with three bands it reads "Round 3+". Removing the second of them makes the third
        // the new "Round 2+".
        const round = index + 1;
        return (
          // Bands have no identity but their place.
          <Row key={round} gap="s">
            <Txt kind="label" style={styles.round}>
              Round {round}
              {round === levels.length && "+"}
            </Txt>
            {(["min", "max"] as const).map((end) => (
              <Column key={end} fill>
                <Field
                  accessibilityLabel={`Round ${round} ${end}`}
                  placeholder={end}
                  keyboardType="number-pad"
                  value={String(band[end] ?? "")}
                  onChangeText={(text) => change(band, { [end]: readLevel(text) })}
                  style={styles.level}
                />
              </Column>
            ))}
            <IconButton
              icon="xmark"
              label={`Remove round ${round} levels`}
              size={18}
              box={36}
              onPress={() => onChange(numbered(levels.filter((other) => other !== band)))}
            />
          </Row>
        );
      })}
      <Row>
        <Chip label="+ Add round" onPress={() => onChange(withRound(levels))} />
      </Row>
    </FieldFrame>
  );
}

/**
 * The label has a fixed share of the width, so the fields line up from row to row with or without
 * the plus.
 */
const styles = StyleSheet.create({
  round: { width: "32%" },
  level: { textAlign: "center", fontVariant: ["tabular-nums"] },
});
