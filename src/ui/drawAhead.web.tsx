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

/** Once a row has been measured, the browser can skip its content until it comes near the screen. */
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

/** The outer view of each row in a list that renders ahead. */
export const RestingRow = (props: ViewProps) => <View ref={rest} {...props} />;
