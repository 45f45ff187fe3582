/*
 * Draws one recipient as a person's row with a colored pill naming the action. It keeps no state:
 * the picker supplies the press handler and disables the row while a send is pending. The pill is
 * a plain view without a handler of its own, so pressing is left to the row.
 */
import { StyleSheet, View } from "react-native";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { PersonRow } from "../people/PersonRow";
import type { Recipient } from "./recipients";
import type { Tone } from "./useTone";

type RecipientRowProps = {
  recipient: Recipient;
  /** The button's label. */
  action: string;
  tone: Tone;
  disabled: boolean;
  onPress: () => void;
};

export function RecipientRow(props: RecipientRowProps) {
  const { recipient, action, tone, disabled, onPress } = props;
  // A squad borrows the person's row: its name fills the username, and the "# " form is passed as
  // the name to show. For a player that name stays undefined.
  const { kind, name, avatar, detail } = recipient;
  return (
    <View style={disabled && styles.off}>
      <PersonRow
        wide
        person={{ username: name, avatar }}
        name={kind === "squad" ? `# ${name}` : undefined}
        line={detail}
        disabled={disabled}
        onPress={onPress}
        right={
          <View style={[styles.pill, { backgroundColor: tone.color }]}>
            <Txt kind="small" weight="800" color={tone.ink}>
              {action}
            </Txt>
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  off: { opacity: 0.5 },
  pill: { paddingHorizontal: space.m, paddingVertical: space.xs, borderRadius: radius.full },
});
