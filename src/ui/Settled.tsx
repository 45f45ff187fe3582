import { type ComponentProps, useLayoutEffect, useRef, useState } from "react";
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

type SettledProps = ComponentProps<typeof Column> & {
  /** Of rows that come, go or change places. */
  ids?: readonly unknown[];
};

/**
 * For what moves under a finger on a page that scrolls: by itself, or because something above it in the same parent comes or
 * goes. In a list that scrolls by itself, `useHasMoved` goes around each row: Android would keep the whole list from
 * scrolling.
 */
export function Settled({ ids = [], ...rest }: SettledProps) {
  const [top, setTop] = useState(0);
  return (
    <Column
      {...rest}
      onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)}
      onStartShouldSetResponderCapture={useHasMoved([top, ...ids])}
    />
  );
}
