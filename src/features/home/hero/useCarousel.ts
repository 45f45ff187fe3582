import { useEffect, useEffectEvent, useRef, useState } from "react";
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from "react-native";
import { useReduceMotion } from "@/platform/reduceMotion";
import { isReadAloud } from "@/platform/screenReader";
import { scrollByMouse } from "@/ui/dragScroll";
import { useIsInFront } from "@/ui/InFront";
import { wrapIndex } from "./slides";

const AUTO_ADVANCE_MS = 6_500;
const INTERACTION_PAUSE_MS = 15_000;

/** Browsers don't report the end of a fling: it is over once nothing has moved for this long. */
const stillMs = 150;

/** Slides that move on by themselves while their page is shown and nobody touches them or has them read. */
export function useCarousel(count: number, width: number) {
  const scroller = useRef<ScrollViewInstance>(null);
  /** The same as `index`, for the timer: it must not continue from an earlier slide. */
  const shown = useRef(0);
  const [index, setIndex] = useState(0);
  const restsUntil = useRef(0);
  const stillness = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isInFront = useIsInFront();
  const reduceMotion = useReduceMotion();

  const show = (slide: number) => {
    shown.current = slide;
    setIndex(slide);
  };
  const moveTo = (slide: number) => {
    if (!scroller.current || !width || !count) return;
    const next = wrapIndex(slide, count);
    scroller.current.scrollTo({ x: next * width, animated: !reduceMotion });
    show(next);
  };
  const pause = () => {
    restsUntil.current = Date.now() + INTERACTION_PAUSE_MS;
  };

  const advance = useEffectEvent(async () => {
    if (Date.now() >= restsUntil.current && !(await isReadAloud())) moveTo(shown.current + 1);
  });
  const moves = count > 1 && width > 0 && isInFront && !reduceMotion;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each slide of a new set or size gets its whole time
  useEffect(() => {
    if (!moves) return;
    const timer = setInterval(advance, AUTO_ADVANCE_MS);
    return () => clearInterval(timer);
  }, [moves, count, width]);

  // A turned phone would otherwise stop between two slides. In browsers it costs a layout, which the first slide spares.
  useEffect(() => {
    const x = shown.current * width;
    // A frame later: Android scrolls before it widens the slides.
    if (x) requestAnimationFrame(() => scroller.current?.scrollTo({ x, animated: false }));
  }, [width]);
  useEffect(() => scrollByMouse(scroller.current), []);
  useEffect(() => () => clearTimeout(stillness.current), []);

  return {
    index,
    moveTo,
    pause,
    scrollerProps: {
      ref: scroller,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        const { x } = nativeEvent.contentOffset;
        clearTimeout(stillness.current);
        stillness.current = setTimeout(() => show(Math.round(x / width)), stillMs);
      },
      scrollEventThrottle: 16,
      onScrollBeginDrag: pause,
      onTouchStart: () => {
        restsUntil.current = Number.POSITIVE_INFINITY;
      },
      onTouchEnd: pause,
      onTouchCancel: pause,
    },
  };
}
