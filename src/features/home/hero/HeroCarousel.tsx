/*
 * Shows the announcements as a row of pages that can be swiped. The outer component loads the
 * slides, reserves their height and measures its own width; the inner one is mounted once both
 * slides and width are there. `useCarousel` then holds the current index, which the dots show, and
 * the scroll view reports its movements back to it. Presses on slides and dots first pause the
 * automatic advance.
 */
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import type { HeroSlide } from "@/api/records/announcements";
import { openLink } from "@/shell/openWebLink";
import { radius, space } from "@/ui/scale";
import { OnDarkGround, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { useBreakpoint } from "@/ui/useBreakpoint";
import { useDailyQuery } from "@/ui/useDailyQuery";
import { useFirstRows } from "@/ui/useFirstRows";
import { HeroSlideCard } from "./HeroSlideCard";
import { heroSlidesQuery } from "./queries";
import { SlideDots } from "./SlideDots";
import { slideHeight } from "./slides";
import { useCarousel } from "./useCarousel";

/** The administrators' announcements, as large pictures. */
export function HeroCarousel() {
  const { data = [], isLoading, failureCount } = useDailyQuery(heroSlidesQuery);
  const slides = useFirstRows(data, 5);
  // 0 means not measured yet. A layout that reports 0 later keeps the last width, since a page of
  // no width would unmount the slides.
  const [width, setWidth] = useState(0);
  // An estimate for the height until the first layout: the window less a margin on both sides. The
  // slides themselves wait for the measured width, as scroll positions are multiples of it.
  const page = useBreakpoint().width - 2 * space.l;
  // Its place is kept for the first answer, so that what is below doesn't jump. After a failure none may come.
  const isExpected = isLoading && failureCount === 0;
  // An empty answer or a failed first try gives up the place; while the first try is under way an
  // empty box holds it.
  if (slides.length === 0 && !isExpected) return null;
  return (
    <View
      testID="hero"
      onLayout={({ nativeEvent }) => setWidth(Math.round(nativeEvent.layout.width) || width)}
      style={{ height: slideHeight(width || page) }}
    >
      {width > 0 && slides.length > 0 && (
        // Their texts are white, even on a slide without a picture.
        <OnDarkGround>
          <Slides slides={slides} width={width} />
        </OnDarkGround>
      )}
    </View>
  );
}

/**
 * A component of its own, so that the scroll view exists when `useCarousel` runs its mount
 * effects. The one for dragging by mouse runs once and would otherwise find no scroller.
 */
function Slides({ slides, width }: { slides: readonly HeroSlide[]; width: number }) {
  const styles = useThemedStyles(makeStyles);
  const { index, moveTo, pause, scrollerProps } = useCarousel(slides.length, width);
  return (
    <View style={styles.frame}>
      <ScrollView
        {...scrollerProps}
        horizontal
        pagingEnabled
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
      >
        {slides.map((slide) => (
          <HeroSlideCard
            key={slide.id}
            slide={slide}
            width={width}
            height={slideHeight(width)}
            onPress={() => {
              // A press may come without touch events, from a keyboard for instance, so the rest
              // is asked for here as well.
              pause();
              openLink(slide.link);
            }}
          />
        ))}
      </ScrollView>
      <SlideDots
        count={slides.length}
        index={index}
        onPress={(slide) => {
          // The dots lie outside the scroll view, whose touch handlers don't see this press.
          // Without the pause, a slide chosen 6.4 seconds after a tick would be gone 0.1 seconds
          // later.
          pause();
          moveTo(slide);
        }}
      />
      <View style={styles.border} />
    </View>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    frame: {
      flex: 1,
      borderRadius: radius.l,
      backgroundColor: theme.card,
      overflow: "hidden",
    },
    // Above the slides: around them it would take from their width.
    border: {
      ...StyleSheet.absoluteFill,
      borderRadius: radius.l,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.border,
      pointerEvents: "none",
    },
  });
