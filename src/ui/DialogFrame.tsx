import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Overlay } from "./Overlay";
import { radius, space } from "./scale";
import { useThemedStyles } from "./theme";
import type { Theme } from "./themes";
import { useKeyboardHeight } from "./useKeyboardHeight";

type DialogFrameProps = {
  /** For screen readers. */
  title: string;
  /** Called by the back key and a tap beside the card. */
  onClose: () => void;
  /** Needs an answer, such as a question. */
  isAlert?: boolean;
  /** Stays below the scrolling content. */
  footer?: ReactNode;
  children: ReactNode;
};

/** A card in the middle of the screen, above the keyboard. */
export function DialogFrame({ title, onClose, isAlert, footer, children }: DialogFrameProps) {
  const styles = useThemedStyles(makeStyles);
  const { top, bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardHeight();
  return (
    <Overlay
      onClose={onClose}
      placement="centre"
      style={{
        ...styles.place,
        paddingTop: top + space.xl,
        paddingBottom: keyboard ? keyboard + space.m : bottom + space.xl,
      }}
    >
      <View
        role={isAlert ? "alertdialog" : "dialog"}
        aria-modal
        aria-label={title}
        style={styles.card}
      >
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.content}>
          {children}
        </ScrollView>
        {footer}
      </View>
    </Overlay>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    place: { alignItems: "center", paddingHorizontal: space.xl },
    card: {
      width: "100%",
      maxWidth: 400,
      flexShrink: 1,
      backgroundColor: theme.card,
      borderRadius: radius.l,
      borderWidth: 1,
      borderColor: theme.border,
      overflow: "hidden",
    },
    content: { flexGrow: 0, flexShrink: 1 },
  });
