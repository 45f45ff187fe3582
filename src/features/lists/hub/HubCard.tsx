/*
 * Lays out the card that own lists and watchlists have in common: a link with the name and the
 * caller's content, and a column of icon buttons beside it. The buttons stand outside the link, so
 * that pressing one doesn't open the list as well. The card knows nothing of what the buttons do;
 * their state and handlers come from the caller.
 */
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { openPath } from "@/shell/openPath";
import { Card } from "@/ui/Card";
import type { IconName } from "@/ui/glyphs";
import { IconButton } from "@/ui/IconButton";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt, type TxtProps } from "@/ui/Txt";

type CardButton = {
  icon: IconName;
  /**
   * Also serves as the React key, so no two buttons of one card may have the same label.
   */
  label: string;
  color?: "textMuted" | "danger";
  /**
   * Passed on to the IconButton, for an action whose write is still under way.
   */
  busy?: boolean;
  onPress: () => void;
};

type HubCardProps = {
  name?: string;
  path: string;
  buttons: readonly CardButton[];
  children: ReactNode;
};

/** A list of the player's own, with what can be done to it at the side. */
export function HubCard({ name, path, buttons, children }: HubCardProps) {
  return (
    <Card padded={false} style={styles.card}>
      <Press role="link" onPress={() => openPath(path)} style={styles.content}>
        <Txt kind="heading" numberOfLines={1}>
          {name}
        </Txt>
        {children}
      </Press>
      <Column justify="center" style={styles.buttons}>
        {buttons.map(({ color = "textMuted", ...button }) => (
          <IconButton key={button.label} {...button} size={20} box={40} color={color} />
        ))}
      </Column>
    </Card>
  );
}

/** In the line below the name. */
export const Figure = (props: TxtProps) => <Txt kind="small" weight="800" {...props} />;

/**
 * The card itself has no padding, so the link's own padding can be pressed too. minWidth 0 lets
 * the text column shrink below the width of a long name, which is then cut to one line instead of
 * pushing the buttons out.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row" },
  content: {
    flex: 1,
    minWidth: 0,
    justifyContent: "center",
    gap: space.s,
    padding: space.l,
    paddingRight: space.xs,
  },
  buttons: { paddingVertical: space.xs, paddingRight: space.xs },
});
