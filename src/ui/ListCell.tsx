import { useLayoutEffect, useRef } from "react";
import { View, type ViewProps } from "react-native";

/**
 * The frame of each row of a `LongList`. Its size is told a moment later, when a list that has been filtered may no longer
 * have the row: the list would throw, which ends the app on a phone.
 */
export function ListCell({ onLayout, ...props }: ViewProps) {
  const tell = useRef(onLayout);
  useLayoutEffect(() => {
    tell.current = onLayout;
    return () => {
      tell.current = undefined;
    };
  }, [onLayout]);
  return <View {...props} onLayout={(event) => tell.current?.(event)} />;
}
