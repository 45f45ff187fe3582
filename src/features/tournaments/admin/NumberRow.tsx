/*
 * Pairs a label with a narrow field for a number that may be unset.
 */
import { StyleSheet, View } from "react-native";
import { Field } from "@/ui/Field";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { readSetting } from "./phaseSettings";

type NumberRowProps = {
  label: string;
  /**
   * Undefined shows as an empty field with a dash, while 0 shows as 0.
   */
  value: number | undefined;
  onChange: (value: number | undefined) => void;
};

/**
 * The text goes through readSetting at each change, and what the parent then hands back is shown.
 * The row keeps no text of its own.
 */
export const NumberRow = ({ label, value, onChange }: NumberRowProps) => (
  <Row gap="m" justify="space-between">
    <Txt kind="label" style={styles.label}>
      {label}
    </Txt>
    <View style={styles.field}>
      <Field
        accessibilityLabel={label}
        placeholder="–"
        keyboardType="number-pad"
        value={String(value ?? "")}
        onChangeText={(text) => onChange(readSetting(text))}
        style={styles.number}
      />
    </View>
  </Row>
);

const styles = StyleSheet.create({
  label: { flexShrink: 1 },
  field: { width: 88 },
  number: { textAlign: "right", fontVariant: ["tabular-nums"] },
});
