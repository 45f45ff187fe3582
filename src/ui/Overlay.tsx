import type { ReactNode } from "react";
import { Modal, Pressable, StyleSheet, View, type ViewStyle } from "react-native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { Button } from "./Button";
import { FailureBoundary } from "./FailureBoundary";
import { space } from "./scale";
import { ErrorState } from "./states";
import { useTheme } from "./theme";

export type OverlayProps = {
  visible?: boolean;
  /** The back key and, unless switched off, a tap beside the content. */
  onClose: () => void;
  dismissOnBackdrop?: boolean;
  /** Makes the ground beside the content a button for screen readers. */
  backdropLabel?: string;
  /** How dark the screen below becomes. */
  dim?: number;
  motion?: "none" | "fade" | "slide";
  placement?: "bottom" | "centre" | "top";
  style?: ViewStyle;
  children: ReactNode;
};

/** In the browser a click inside also reaches the row that opened the layer, as if it lay in there. */
const keepClicks = process.env.EXPO_OS === "web" && {
  onClick: (event: { stopPropagation: () => void }) => event.stopPropagation(),
};

const justify = { bottom: "flex-end", centre: "center", top: "flex-start" } as const;

/**
 * A layer above the whole app, for everything that opens over a screen. It exists only while it is open: in the
 * browser layers lie in the order in which they were made.
 */
export function Overlay(props: OverlayProps) {
  const { visible = true, onClose, dismissOnBackdrop = true, dim = 0.55, motion = "none" } = props;
  if (!visible) return null;
  return (
    <Modal
      transparent
      animationType={motion}
      onRequestClose={onClose}
      statusBarTranslucent
      navigationBarTranslucent
    >
      <GestureHandlerRootView style={styles.fill} {...keepClicks}>
        <Pressable
          accessible={!!props.backdropLabel}
          accessibilityLabel={props.backdropLabel}
          role={props.backdropLabel ? "button" : undefined}
          tabIndex={-1}
          onPress={dismissOnBackdrop ? onClose : undefined}
          style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0,0,0,${dim})` }]}
        />
        <View
          style={[
            styles.fill,
            styles.content,
            { justifyContent: justify[props.placement ?? "bottom"] },
            props.style,
          ]}
        >
          <FailureBoundary fallback={(retry) => <Broken onRetry={retry} onClose={onClose} />}>
            {props.children}
          </FailureBoundary>
        </View>
      </GestureHandlerRootView>
    </Modal>
  );
}

type BrokenProps = { onRetry: () => void; onClose: () => void };

function Broken({ onRetry, onClose }: BrokenProps) {
  const { theme } = useTheme();
  return (
    <View style={[styles.broken, { backgroundColor: theme.card }]}>
      <ErrorState error={null} fallback="This could not be shown." onRetry={onRetry} />
      <Button variant="text" label="Close" onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  broken: { padding: space.l },
  fill: { flex: 1 },
  // Taps that meet nothing fall through to the ground behind.
  content: { pointerEvents: "box-none" },
});
