import { useEffectEvent, useLayoutEffect, useState } from "react";
import { Animated, Easing } from "react-native";
import { nativeDriver } from "@/platform/animation";
import { isReadAloud } from "@/platform/screenReader";

const storyMs = 6_000;

type Timed = {
  running: boolean;
  storyId: string | undefined;
  /** How many stories there are. */
  count: number;
};

/**
 * Fills from 0 to 1 while a story is shown, then calls `onEnd`. It starts anew with each story and after each pause, and
 * with nothing else: counts and comments come in all the time.
 */
export function useStoryTimer({ running, storyId, count }: Timed, onEnd: () => void) {
  const [progress] = useState(() => new Animated.Value(0));
  const end = useEffectEvent(onEnd);
  // Before the next story is drawn, or its bar would be full for a moment.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another story or another number of them starts it anew
  useLayoutEffect(() => {
    if (!running) return;
    progress.setValue(0);
    const filling = Animated.timing(progress, {
      toValue: 1,
      duration: storyMs,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    });
    filling.start();
    // An animation reports its end even when it is stopped.
    let isShown = true;
    const timer = setTimeout(async () => {
      if (!(await isReadAloud()) && isShown) end();
    }, storyMs);
    return () => {
      isShown = false;
      clearTimeout(timer);
      filling.stop();
    };
  }, [running, storyId, count, progress]);
  return progress;
}
