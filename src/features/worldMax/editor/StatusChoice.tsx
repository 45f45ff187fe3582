/*
 * Offers the machine statuses as radio buttons and hands the key of the pressed one to the caller.
 * It keeps no state: the mark moves once the new value comes back in.
 */
import { StyleSheet, View } from "react-native";
import { FieldFrame } from "@/ui/FieldFrame";
import { RadioRow } from "@/ui/RadioRow";
import { space } from "@/ui/scale";
import { INSTALLATION_STATUS } from "../labels";

type StatusChoiceProps = {
  value: string;
  onChange: (status: string) => void;
  disabled: boolean;
  error: string | undefined;
};

/**
 * The spread copies the shared record, so the shorter word is used in this form alone. A repeated
 * key keeps its place, so "unknown" stays last.
 */
const labels = { ...INSTALLATION_STATUS, unknown: "Unknown" };

/** Whether a machine can be played. */
export const StatusChoice = ({ value, onChange, disabled, error }: StatusChoiceProps) => (
  <FieldFrame
    label="Machine status"
    hint="Removed machines retain their history and can be restored later."
    error={error}
  >
    <View role="radiogroup" aria-label="Machine status" style={styles.group}>
      {Object.entries(labels).map(([status, label]) => (
        <RadioRow
          key={status}
          label={label}
          chosen={status === value}
          disabled={disabled}
          onPress={() => onChange(status)}
          style={styles.status}
        />
      ))}
    </View>
  </FieldFrame>
);

const styles = StyleSheet.create({
  group: { flexDirection: "row", flexWrap: "wrap", gap: space.s },
  status: { flexGrow: 1, flexBasis: 150 },
});
