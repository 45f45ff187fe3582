import { useFocusEffect } from "expo-router";
import { useCallback, useState } from "react";
import { View, type ViewProps } from "react-native";

const step = 150;
/** A pause between two steps, so that presses are handled. */
const breath = 32;
/** How long nobody must have touched the page. */
const pause = 160;
/** Higher than any row. */
const perRow = 500;
/** Longer lists only render what is close to the screen. */
const limit = 50_000;

/**
 * How far beyond the screen a list with this many rows renders. A browser needs several frames to render a card, but next
 * to nothing to keep it: so the list grows by a few rows at a time while nobody scrolls.
 */
export function useDrawAhead(rows: number) {
  const [distance, setDistance] = useState(step);
  const isEnough = distance >= Math.min(rows * perRow, limit);
  useFocusEffect(
    useCallback(() => {
      if (isEnough) return;
      const grow = () => setDistance(distance + step);
      let timer = setTimeout(grow, breath);
      const wait = () => {
        clearTimeout(timer);
        timer = setTimeout(grow, pause);
      };
      const busy = new AbortController();
      for (const event of ["scroll", "pointerdown"])
        addEventListener(event, wait, { capture: true, passive: true, signal: busy.signal });
      return () => {
        clearTimeout(timer);
        busy.abort();
      };
    }, [distance, isEnough]),
  );
  return distance;
}

/**
 * The browser can skip the content of a row or rail that is off the screen, until it comes near. On a covered page all of
 * them count as that, and those on the screen would be missing from the first frame when it comes back: they don't rest there.
 */
const resting = new IntersectionObserver((entries) => {
  for (const { target, isIntersecting, boundingClientRect } of entries) {
    const { style } = target as HTMLElement;
    const isCovered = !boundingClientRect.height;
    if (isCovered) style.contentVisibility = "visible";
    else if (!isIntersecting && style.contentVisibility !== "auto") {
      style.containIntrinsicHeight = `auto ${boundingClientRect.height}px`;
      style.contentVisibility = "auto";
    }
  }
});

export function rest(row: unknown) {
  if (row) resting.observe(row as HTMLElement);
}

/** The outer view of each row in a list that renders ahead. */
export const RestingRow = (props: ViewProps) => <View ref={rest} {...props} />;
