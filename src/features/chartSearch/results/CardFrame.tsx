import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { Card } from "@/ui/Card";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type CardFrameProps = {
  /** A picture or a place. */
  left?: ReactNode;
  title: string;
  line: ReactNode;
  right: ReactNode;
  /** Stands out as the viewer's own. */
  isOwn?: boolean;
  onPress?: () => void;
  role?: "button" | "none";
};

/** What the cards of all results have in common. */
export function CardFrame(props: CardFrameProps) {
  const { left, title, line, right, isOwn, onPress, role } = props;
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  return (
    <Card
      small
      padded={false}
      // Read as one text, unless it is a button or holds some.
      accessible={!onPress || undefined}
      onPress={onPress}
      role={role}
      pressedColor={theme.surfaceMuted}
      style={[styles.card, isOwn && styles.own]}
    >
      {left}
      <Column fill gap="xs">
        <Txt kind="label" weight="700" color={isOwn ? "accent" : "text"} numberOfLines={1}>
          {title}
        </Txt>
        {line}
      </Column>
      {right}
    </Card>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.s,
      padding: space.s,
      paddingRight: space.m,
    },
    own: { borderColor: theme.accent },
  });
