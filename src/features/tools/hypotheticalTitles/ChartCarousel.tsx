import { useEffect, useRef, useState } from "react";
import { ScrollView, type ScrollViewInstance } from "react-native";
import type { JacketLookup } from "@/api/records/songs";
import type { HypotheticalChart } from "@/api/records/tools";
import { clamp } from "@/lib/numbers";
import { InTurn } from "@/ui/InTurn";
import { Column } from "@/ui/Row";
import { ChartRow } from "./ChartRow";
import { CHARTS_PER_PAGE, chunk, pageLabel } from "./figures";
import { Pager } from "./Pager";

type ChartCarouselProps = {
  charts: readonly HypotheticalChart[];
  counted: number;
  jackets?: JacketLookup;
};

/** Pages of charts, side by side. */
export function ChartCarousel({ charts, counted, jackets }: ChartCarouselProps) {
  const pages = chunk(charts, CHARTS_PER_PAGE);
  const last = Math.max(0, pages.length - 1);
  const [inView, setInView] = useState(0);
  const [width, setWidth] = useState(0);
  const scroller = useRef<ScrollViewInstance>(null);
  // A refresh may bring fewer pages.
  const page = Math.min(inView, last);

  const goTo = (wanted: number) => {
    const next = clamp(wanted, 0, last);
    setInView(next);
    scroller.current?.scrollTo({ x: next * width, animated: true });
  };
  // A turned phone shows the same page as before. A frame later: Android scrolls before it widens the pages.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another width moves the pages
  useEffect(() => {
    const x = page * width;
    requestAnimationFrame(() => scroller.current?.scrollTo({ x, animated: false }));
  }, [width]);

  return (
    <Column gap="s">
      <ScrollView
        ref={scroller}
        horizontal
        pagingEnabled
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }) => setWidth((now) => nativeEvent.layout.width || now)}
        onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
          // While the phone is being turned, the pages still have their old width.
          if (Math.abs(layoutMeasurement.width - width) > 1) return;
          setInView(clamp(Math.round(contentOffset.x / Math.max(1, width)), 0, last));
        }}
      >
        {pages.map((rows, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a page is its place in the list
          <Column key={place} gap="m" style={width ? { width } : undefined}>
            <InTurn>
              {rows.map((chart, index) => (
                <ChartRow
                  // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place in the list
                  key={index}
                  chart={chart}
                  place={place * CHARTS_PER_PAGE + index + 1}
                  jackets={jackets}
                />
              ))}
            </InTurn>
          </Column>
        ))}
      </ScrollView>
      {pages.length > 1 && (
        <Pager
          page={page}
          pages={pages.length}
          label={pageLabel(page, pages.length, counted)}
          onChange={goTo}
        />
      )}
    </Column>
  );
}
