import { useFocusEffect } from "expo-router";
import { useCallback, useEffect, useRef, useState } from "react";
import { View, type ViewInstance, type ViewProps } from "react-native";
import { space } from "./scale";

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
 * Once a row has been measured, the browser can skip its content until it comes near the screen. On a covered page all rows
 * count as far away, and those on the screen would be missing from the first frame when it comes back: there they stay.
 */
const resting = new IntersectionObserver((entries) => {
  for (const { target, boundingClientRect } of entries) {
    const { style } = target as HTMLElement;
    const isCovered = !boundingClientRect.height;
    if (isCovered) style.contentVisibility = "visible";
    else if (style.contentVisibility !== "auto") {
      style.containIntrinsicHeight = `auto ${boundingClientRect.height}px`;
      style.contentVisibility = "auto";
    }
  }
});

function rest(row: unknown) {
  if (row) resting.observe(row as HTMLElement);
}

/** The outer view of each row in a list that renders ahead. */
export const RestingRow = (props: ViewProps) => <View ref={rest} {...props} />;

/** Around the blocks of a long page, which rest in the same way. */
export function RestingBlocks(props: ViewProps) {
  const box = useRef<ViewInstance>(null);
  useEffect(() => {
    const page = box.current as unknown as HTMLElement;
    const restAll = (blocks: Iterable<Node>) => {
      for (const block of blocks) {
        // Rails are wider than the page's content.
        (block as HTMLElement).style.setProperty("overflow-clip-margin", `${space.l}px`);
        rest(block);
      }
    };
    restAll(page.children);
    const added = new MutationObserver((changes) => {
      for (const { addedNodes } of changes) restAll(addedNodes);
    });
    added.observe(page, { childList: true });
    return () => added.disconnect();
  }, []);
  return <View ref={box} {...props} />;
}
