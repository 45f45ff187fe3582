import { useEffect, useRef } from "react";
import {
  type LayoutChangeEvent,
  type LayoutRectangle,
  type ScrollViewInstance,
  useWindowDimensions,
} from "react-native";

/** Moves a `Rail` so that the chosen one is in view, since a link may choose one that lies beyond the edge. */
export function useChosenInView<T>(chosen: T) {
  const rail = useRef<ScrollViewInstance>(null);
  const places = useRef(new Map<T, LayoutRectangle>());
  const { width } = useWindowDimensions();
  const show = (animated: boolean) => {
    const place = places.current.get(chosen);
    if (!place) return;
    const x = Math.max(0, place.x + (place.width - width) / 2);
    rail.current?.scrollTo({ x, animated });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another choice moves the row
  useEffect(() => show(true), [chosen]);
  return {
    rail,
    /** For `onLayout` of each. */
    place: (value: T) => (event: LayoutChangeEvent) => {
      places.current.set(value, event.nativeEvent.layout);
      if (value === chosen) show(false);
    },
  };
}
