import { StyleSheet, View } from "react-native";
import { Avatar } from "@/ui/Avatar";
import { Press } from "@/ui/Press";
import { Column, listRow } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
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
  const { kind, name, avatar, detail } = recipient;
  return (
    <Press disabled={disabled} onPress={onPress} style={[listRow, disabled && styles.off]}>
      <Avatar image={avatar} size={36} />
      <Column fill>
        <Txt kind="label" numberOfLines={1}>
          {kind === "squad" ? `# ${name}` : `@${name}`}
        </Txt>
        <Txt kind="small" color="textMuted" numberOfLines={1}>
          {detail}
        </Txt>
      </Column>
      <View style={[styles.pill, { backgroundColor: tone.color }]}>
        <Txt kind="small" weight="800" color={tone.ink}>
          {action}
        </Txt>
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  off: { opacity: 0.5 },
  pill: { paddingHorizontal: space.m, paddingVertical: space.xs, borderRadius: radius.full },
});
