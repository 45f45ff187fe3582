import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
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
  const content = (
    <>
      {left}
      <Column fill gap="xs">
        <Txt kind="label" weight="700" color={isOwn ? "accent" : "text"} numberOfLines={1}>
          {title}
        </Txt>
        {line}
      </Column>
      {right}
    </>
  );
  const style = [styles.card, isOwn && styles.own];
  return onPress ? (
    <Press onPress={onPress} role={role} pressedColor={theme.surfaceMuted} style={style}>
      {content}
    </Press>
  ) : (
    <View accessible style={style}>
      {content}
    </View>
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
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.card,
    },
    own: { borderColor: theme.accent },
  });
