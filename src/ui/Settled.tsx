import { type ComponentProps, useLayoutEffect, useRef } from "react";
import { Column } from "./Row";

/** How long a finger may have been on its way to what stood there before. */
const onItsWayMs = 300;

/**
 * Tells whether what is known by these ids has only just come into its place. As `onStartShouldSetResponderCapture` of a
 * view, it takes the touches that were meant for something else.
 */
export function useHasMoved(ids: readonly unknown[]) {
  const movedAt = useRef(0);
  const order = ids.join();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is the change that counts
  useLayoutEffect(() => {
    movedAt.current = performance.now();
  }, [order]);
  return () => performance.now() - movedAt.current < onItsWayMs;
}

type SettledProps = ComponentProps<typeof Column> & { ids: readonly unknown[] };

/**
 * For rows that move up under a finger, on a page that scrolls. In a list that scrolls by itself, `useHasMoved` goes around
 * each row: Android would keep the whole list from scrolling.
 */
export const Settled = ({ ids, ...rest }: SettledProps) => (
  <Column {...rest} onStartShouldSetResponderCapture={useHasMoved(ids)} />
);
