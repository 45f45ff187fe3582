/*
 * Gives the setup, connect and empty cards of the inbox one common look: a tilted icon, a heading,
 * a text and, below them, whatever the caller passes as children.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Card } from "@/ui/Card";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type StateCardProps = {
  icon: IconName;
  /** Nothing to do but wait. */
  isMuted?: boolean;
  title: string;
  text: string;
  children: ReactNode;
};

/** Takes the place of the conversations while there can't be any. */
export function StateCard({ icon, isMuted, title, text, children }: StateCardProps) {
  // Without isMuted the mark has the accent color. Its background and icon color switch together,
  // since each icon color is meant for its own background.
  const { theme } = useTheme();
  return (
    <Card style={styles.card}>
      <View style={[styles.mark, { backgroundColor: isMuted ? theme.surfaceMuted : theme.accent }]}>
        <IconSymbol name={icon} size={26} color={isMuted ? "textMuted" : "textOnAccent"} />
      </View>
      <Txt kind="title" role="heading">
        {title}
      </Txt>
      <Txt color="textMuted">{text}</Txt>
      {children}
    </Card>
  );
}

/**
 * No margin at the top, because the list's header above already ends with its own padding.
 */
const styles = StyleSheet.create({
  card: { margin: space.l, marginTop: 0 },
  mark: {
    width: 52,
    height: 52,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.l,
    transform: [{ rotate: "-4deg" }],
  },
});
