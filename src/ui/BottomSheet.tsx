import type { ReactNode } from "react";
import { Animated, type DimensionValue, ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { CloseButton } from "./CloseButton";
import { Overlay, type OverlayProps } from "./Overlay";
import { Rest } from "./Rest";
import { Column, Row } from "./Row";
import { radius, space } from "./scale";
import { Txt, type TxtProps } from "./Txt";
import { useThemedStyles } from "./theme";
import type { Given, Theme } from "./themes";
import { useKeyboardHeight } from "./useKeyboardHeight";
import { useSheetSlide } from "./useSheetSlide";

export type BottomSheetProps = Pick<
  OverlayProps,
  "dim" | "dismissOnBackdrop" | "backdropLabel" | "motion"
> & {
  visible: boolean;
  onClose: () => void;
  title?: string;
  eyebrow?: string;
  eyebrowColor?: TxtProps["color"];
  subtitle?: string;
  /** In the header, before the close button. */
  right?: ReactNode;
  /** The close button's accessibility label; null for a sheet without the button. */
  closeLabel?: string | null;
  /** Before the title. */
  icon?: ReactNode;
  /** In place of the title and its lines, where they need more than plain text. */
  head?: ReactNode;
  headColor?: Given;
  maxHeight?: DimensionValue;
  /** Off for content that scrolls by itself. */
  scroll?: boolean;
  /** Whether the content is being sent, as in `Row`. The sheet can still be closed. */
  rests?: boolean;
  /** Stays below the scrolling content and above the keyboard, such as a composer or the main button. */
  footer?: ReactNode;
  children: ReactNode;
};

/** A panel at the bottom of the screen, above the keyboard and inside the safe area. */
export function BottomSheet(props: BottomSheetProps) {
  const slides = props.motion === "slide";
  const { mounted, offset, onSheetLayout } = useSheetSlide(props.visible, slides);
  return (
    <Overlay
      visible={mounted}
      // The overlay's own slide would move the backdrop as well.
      motion={slides ? "none" : props.motion}
      onClose={props.onClose}
      dim={props.dim}
      dismissOnBackdrop={props.dismissOnBackdrop}
      backdropLabel={props.backdropLabel}
    >
      <Panel {...props} offset={offset} onLayout={onSheetLayout} />
    </Overlay>
  );
}

type PanelProps = BottomSheetProps & {
  offset: ReturnType<typeof useSheetSlide>["offset"];
  onLayout: ReturnType<typeof useSheetSlide>["onSheetLayout"];
};

function Panel(props: PanelProps) {
  const { title, eyebrow, subtitle, right, maxHeight = "85%", scroll = true, footer } = props;
  const content = <Rest when={!!props.rests}>{props.children}</Rest>;
  const styles = useThemedStyles(makeStyles);
  const { top, bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  const edge = { paddingBottom: keyboard ? space.m : bottom + space.m };
  return (
    <Animated.View
      onLayout={props.onLayout}
      style={[
        styles.panel,
        {
          maxHeight,
          marginTop: top + space.xl,
          marginBottom: keyboard,
          transform: [{ translateY: props.offset }],
        },
      ]}
    >
      <View style={{ backgroundColor: props.headColor }}>
        <View style={styles.handle} />
        <Row gap="s" align="flex-start" style={styles.head}>
          {props.icon}
          <Column fill>
            {props.head}
            {eyebrow && (
              <Txt kind="eyebrow" color={props.eyebrowColor ?? "accent"} numberOfLines={1}>
                {eyebrow}
              </Txt>
            )}
            {title && (
              <Txt kind="title" numberOfLines={2} role="heading">
                {title}
              </Txt>
            )}
            {subtitle && (
              <Txt kind="small" color="textMuted">
                {subtitle}
              </Txt>
            )}
          </Column>
          {right}
          {props.closeLabel !== null && (
            <CloseButton label={props.closeLabel} onPress={props.onClose} />
          )}
        </Row>
      </View>
      {scroll ? (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={styles.shrink}
          contentContainerStyle={[styles.content, !footer && edge]}
        >
          {content}
        </ScrollView>
      ) : (
        <View style={[styles.shrink, !footer && edge]}>{content}</View>
      )}
      {footer && <View style={[styles.footer, edge]}>{footer}</View>}
    </Animated.View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    panel: {
      alignSelf: "center",
      width: "100%",
      maxWidth: 640,
      flexShrink: 1,
      backgroundColor: theme.card,
      borderTopLeftRadius: radius.xl,
      borderTopRightRadius: radius.xl,
      borderWidth: 1,
      borderBottomWidth: 0,
      borderColor: theme.border,
      overflow: "hidden",
    },
    handle: {
      alignSelf: "center",
      width: 36,
      height: 4,
      marginTop: space.s,
      borderRadius: radius.full,
      backgroundColor: theme.borderStrong,
    },
    head: { paddingHorizontal: space.l, paddingVertical: space.m },
    shrink: { flexShrink: 1 },
    content: { paddingHorizontal: space.l, paddingBottom: space.m, gap: space.m },
    footer: {
      paddingHorizontal: space.l,
      paddingTop: space.m,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderTopColor: theme.border,
    },
  });
