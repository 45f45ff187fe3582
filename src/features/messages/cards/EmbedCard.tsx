import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { inkOn } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import type { Given } from "@/ui/themes";
import type { Ground } from "../themes";

/** What every card gets from its bubble. */
export type CardProps<Embed> = {
  embed: Embed;
  /** In the viewer's own bubble. */
  own: boolean;
  /** The card's own, with the colours for what is on it. */
  ground: Ground;
  /** For screen readers: whose message it is. */
  hint?: string;
  onLongPress?: () => void;
  /** Opens somebody's stories above the conversation. */
  onStory?: (ownerId: string) => void;
};

type EmbedCardProps = Omit<CardProps<unknown>, "embed"> & {
  kind: string;
  kindColor?: Given;
  tag?: string | number | null;
  tagColor?: Given;
  footer?: string | null;
  /** Missing for a card that opens nothing. */
  onPress?: () => void;
  children?: ReactNode;
};

/** The frame of a card in a message: what it is, its content, and where it comes from. */
export function EmbedCard(props: EmbedCardProps) {
  const { ground, kind, kindColor, tag, tagColor, footer, children } = props;
  const ink = (color: Given | undefined) => (color ? inkOn(ground.color, color) : ground.soft);
  return (
    <Press
      role={props.onPress ? "button" : "none"}
      hint={props.hint}
      onPress={props.onPress}
      onLongPress={props.onLongPress}
      delayLongPress={280}
      style={[styles.card, { backgroundColor: ground.color, borderColor: ground.line }]}
    >
      <Row gap="s" justify="space-between">
        <Txt kind="caption" weight="800" color={ink(kindColor)} style={styles.kind}>
          {kind}
        </Txt>
        {!!tag && (
          <Txt
            kind="caption"
            weight="700"
            color={ink(tagColor)}
            numberOfLines={1}
            style={styles.tag}
          >
            {tag}
          </Txt>
        )}
      </Row>
      {children}
      {!!footer && (
        <Txt kind="caption" color={ground.soft} numberOfLines={1}>
          {footer}
        </Txt>
      )}
    </Press>
  );
}

const styles = StyleSheet.create({
  card: {
    minWidth: 220,
    maxWidth: 280,
    gap: space.s,
    padding: space.m,
    borderRadius: radius.m,
    borderWidth: StyleSheet.hairlineWidth,
  },
  kind: { flexShrink: 0 },
  tag: { flexShrink: 1 },
});
