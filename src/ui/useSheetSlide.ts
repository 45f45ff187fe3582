import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import { Animated, Easing, type LayoutChangeEvent } from "react-native";
import { nativeDriver } from "@/platform/animation";

const SHEET_SLIDE_MS = 240;
const closingMs = 192;
/** The travel of a sheet that hasn't been measured yet. */
const unmeasured = 900;

/** Slides a sheet in and out, and keeps it mounted until it is off the screen. `along` is the side that it travels. */
export function useSheetSlide(
  visible: boolean,
  animated = true,
  along: "height" | "width" = "height",
) {
  const [mounted, setMounted] = useState(visible);
  const [size, setSize] = useState(0);
  // A sheet that is open from the start slides in, too.
  const [progress] = useState(() => new Animated.Value(visible && animated ? 1 : 0));
  const shown = useRef(visible);

  useEffect(() => {
    if (!animated) {
      progress.setValue(0);
      shown.current = visible;
      setMounted(visible);
      return;
    }
    if (visible) {
      shown.current = true;
      setMounted(true);
      progress.setValue(1);
    } else if (!shown.current) return;
    Animated.timing(progress, {
      toValue: visible ? 0 : 1,
      duration: visible ? SHEET_SLIDE_MS : closingMs,
      easing: visible ? Easing.out(Easing.cubic) : Easing.in(Easing.cubic),
      useNativeDriver: nativeDriver,
    }).start(({ finished }) => {
      if (!finished || visible) return;
      shown.current = false;
      setMounted(false);
    });
  }, [visible, animated, progress]);

  const offset = useMemo(() => Animated.multiply(progress, size || unmeasured), [progress, size]);
  const onSheetLayout = useCallback(
    (event: LayoutChangeEvent) => {
      const measured = event.nativeEvent.layout[along];
      setSize((largest) => Math.max(largest, measured));
    },
    [along],
  );

  return { mounted: animated ? mounted : visible, offset, onSheetLayout };
}
