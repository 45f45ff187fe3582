/*
 * Draws the pump icon of a comment with its count, and reports presses to the host. It keeps no
 * state: colour, fill and spoken action follow from the comment, and the same onPress serves both
 * adding and removing a pump.
 */
import { StyleSheet } from "react-native";
import type { Comment } from "@/api/records/moderation";
import { plural } from "@/lib/labels";
import { colorOf } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { Given } from "@/ui/themes";
import { StompPumpIcon } from "./StompPumpIcon";

type PumpButtonProps = { comment: Comment; size: number; idleColor: Given; onPress: () => void };

export function PumpButton({ comment, size, idleColor, onPress }: PumpButtonProps) {
  const pumped = !!comment.user_pumped;
  // A missing count is taken as 0. At 0 the number is neither drawn nor added to the label, so
  // only the icon and the action remain.
  const count = comment.pump_count ?? 0;
  const { theme } = useTheme();
  const color = pumped ? colorOf(theme, "emerald") : idleColor;
  const action = pumped ? "Remove pump" : "Zevo this comment";
  return (
    <Press
      label={count > 0 ? `${action}, ${plural(count, "pump")}` : action}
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
