import { StyleSheet } from "react-native";
import type { Comment } from "@/api/records/moderation";
import { Press } from "@/ui/Press";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import type { Given } from "@/ui/themes";
import { StompPumpIcon } from "./StompPumpIcon";

const pumpedColor = "#34d399";

type PumpButtonProps = { comment: Comment; size: number; idleColor: Given; onPress: () => void };

export function PumpButton({ comment, size, idleColor, onPress }: PumpButtonProps) {
  const pumped = !!comment.user_pumped;
  const color = pumped ? pumpedColor : idleColor;
  const count = comment.pump_count ?? 0;
  return (
    <Press
      label={pumped ? "Remove pump" : "Zevo this comment"}
      hitSlop={8}
      onPress={onPress}
      style={styles.button}
    >
      <StompPumpIcon size={size} filled={pumped} color={color} />
      {count > 0 && (
        <Txt kind="caption" color={color} tabular>
          {count}
        </Txt>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: "center", gap: space.xxs, minWidth: 28, padding: space.xs },
});
