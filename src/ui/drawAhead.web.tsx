import { useFocusEffect } from "expo-router";
import { useCallback, useState } from "react";
import { View, type ViewProps } from "react-native";

const step = 150;
/** Between two steps, so that a press comes through. */
const breath = 32;
/** After the last sign of a finger. */
const pause = 160;
/** Enough for a row of any height, with those that were scrolled past. */
const perRow = 500;
/** Of lists that are longer still, the browser holds what is nearest. */
const limit = 50_000;

/**
 * How far beyond the screen a list of so many rows is drawn. A browser needs several frames to draw a card, but next to
 * nothing to keep it: so the list grows by a few at a time while nobody scrolls, and scrolling has nothing left to do.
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

/** Once a row has its size, the browser need not think of what is in it until it comes near the screen. */
const measured = new ResizeObserver((entries) => {
  for (const { target, contentRect } of entries) {
    if (!contentRect.height) continue;
    const { style } = target as HTMLElement;
    style.containIntrinsicHeight = `auto ${contentRect.height}px`;
    style.contentVisibility = "auto";
    measured.unobserve(target);
  }
});

function rest(row: unknown) {
  if (row) measured.observe(row as HTMLElement);
}

/** The outer view of a row in a list that is drawn ahead. */
export const RestingRow = (props: ViewProps) => <View ref={rest} {...props} />;
