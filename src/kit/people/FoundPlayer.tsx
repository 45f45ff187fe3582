import { ActivityIndicator, StyleSheet } from "react-native";
import { IconSymbol } from "@/ui/IconSymbol";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { PersonRow } from "./PersonRow";
import type { Person } from "./userSearch";

type FoundPlayerProps = {
  player: Person;
  /** In place of "@mina". */
  name?: string;
  /** Below the name. */
  line?: string;
  /** What a press does, such as "+ Add"; an arrow without it. */
  action?: string;
  /** Said in place of the name, as "Add @mina as a co-host". */
  label?: string;
  /** Stands in for a missing picture. */
  fallback?: "walker" | "letter";
  busy?: boolean;
  disabled?: boolean;
  onPress: () => void;
};

/** A player to choose. The whole row is the button, so that a screen reader says it in one go. */
export function FoundPlayer(props: FoundPlayerProps) {
  const { player, name, line = "", action, label, fallback, busy, disabled, onPress } = props;
  const { username, avatar } = player;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  return (
    <PersonRow
      person={{ username, avatar }}
      name={name}
      line={line}
      fallback={fallback}
      label={label}
      disabled={disabled || busy}
      onPress={onPress}
      right={
        action ? (
          <Row gap="xs" style={[styles.action, disabled && !busy && styles.off]}>
            {busy && <ActivityIndicator size="small" color={theme.spinner} />}
            <Txt kind="small" weight="700" color={disabled && !busy ? "textMuted" : "accent"}>
              {action}
            </Txt>
          </Row>
        ) : (
          <IconSymbol name="chevron.right" size={20} color="textDim" />
        )
      }
    />
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    action: {
      minHeight: 32,
      paddingHorizontal: space.m,
      borderRadius: radius.s,
      backgroundColor: theme.accentTint,
    },
    off: { backgroundColor: theme.surfaceMuted },
  });
