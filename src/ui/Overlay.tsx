import { StatusBar } from "expo-status-bar";
import { type ReactNode, useRef, useState } from "react";
import { Modal, StyleSheet, View, type ViewInstance, type ViewStyle } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Backdrop } from "./Backdrop";
import { Button } from "./Button";
import { FailureBoundary } from "./FailureBoundary";
import { HeadLineArea } from "./HeadLine";
import { useIsInFront } from "./InFront";
import { OverlayShown } from "./overlayShown";
import { Resting } from "./Rest";
import { useHasMoved } from "./Settled";
import { space } from "./scale";
import { ErrorState } from "./states";
import { useTheme } from "./theme";
import { markRefusalsSeen } from "./unseenRefusals";

export type OverlayProps = {
  visible?: boolean;
  /** Called by the back key and, unless switched off, a tap on the backdrop. */
  onClose: () => void;
  dismissOnBackdrop?: boolean;
  /** Makes the backdrop a button for screen readers. */
  backdropLabel?: string;
  /** How dark the screen below becomes. */
  dim?: number;
  motion?: "none" | "fade" | "slide";
  placement?: "bottom" | "centre" | "top";
  /** For content that handles the side insets of a phone in landscape itself. */
  edgeToEdge?: boolean;
  style?: ViewStyle;
  children: ReactNode;
};

/** In the browser, clicks also bubble to the row that rendered the overlay. */
const keepClicks = process.env.EXPO_OS === "web" && {
  onClick: (event: { stopPropagation: () => void }) => event.stopPropagation(),
};

/** The browser's modal would focus the backdrop or a scroll view, if that comes first. */
function focusFirstControl(content: ViewInstance | null) {
  const element = content as unknown as HTMLElement | null;
  if (process.env.EXPO_OS !== "web" || element?.contains(document.activeElement)) return;
  const first = element?.querySelector<HTMLElement>('[tabindex="0"], input, textarea');
  // It may stand at the end of a text that is to be read.
  first?.focus({ preventScroll: true });
}

const justify = { bottom: "flex-end", centre: "center", top: "flex-start" } as const;

/**
 * A layer above the whole app, for everything that opens over a screen. It is mounted only while open or fading out: in
 * the browser, overlays are stacked in the order they were mounted.
 */
export function Overlay(props: OverlayProps) {
  const { visible = true, dismissOnBackdrop = true, dim = 0.55, motion = "none" } = props;
  const { left, right } = useSafeAreaInsets();
  const content = useRef<ViewInstance>(null);
  const [lingers, setLingers] = useState(false);
  const [isShown, setShown] = useState(false);
  const isInFront = useIsInFront();
  // The second half of a double tap was meant for the button that opens it.
  const hasMoved = useHasMoved([visible]);
  const close = () => {
    markRefusalsSeen();
    props.onClose();
  };
  if (visible && motion !== "none" && !lingers) setLingers(true);
  if (!visible && isShown) setShown(false);
  if (!visible && !lingers) return null;
  return (
    <Modal
      visible={visible}
      transparent
      animationType={motion}
      onRequestClose={close}
      onShow={() => {
        focusFirstControl(content.current);
        // Android gives the focus to a new window a little later.
        setTimeout(() => setShown(true), process.env.EXPO_OS === "web" ? 0 : 100);
      }}
      onDismiss={() => setLingers(false)}
      statusBarTranslucent
      navigationBarTranslucent
    >
      {visible && isInFront && dim > 0.7 && <StatusBar style="light" />}
      <View style={styles.fill} onStartShouldSetResponderCapture={hasMoved} {...keepClicks}>
        <Backdrop
          label={props.backdropLabel}
          onPress={dismissOnBackdrop ? close : undefined}
          color={`rgba(0,0,0,${dim})`}
        />
        <View
          ref={content}
          style={[
            styles.fill,
            styles.content,
            !props.edgeToEdge && { marginHorizontal: Math.max(left, right) },
            { justifyContent: justify[props.placement ?? "bottom"] },
            props.style,
          ]}
        >
          <FailureBoundary fallback={(retry) => <Broken onRetry={retry} onClose={close} />}>
            <OverlayShown value={isShown}>
              <HeadLineArea>
                {/* It doesn't rest with what it opened above. */}
                <Resting value={false}>{props.children}</Resting>
              </HeadLineArea>
            </OverlayShown>
          </FailureBoundary>
        </View>
      </View>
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
  // Taps beside the content reach the backdrop.
  content: { pointerEvents: "box-none" },
});
