/*
 * Announces a newly earned belt with its picture, name and tagline in the belt's own colours. One
 * animated value drives both opacity and size, so the banner fades in as it grows. With reduced
 * motion it stands at full size from the start.
 */
import { useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import type { LoyaltyStanding } from "@/api/records/loyalty";
import { t } from "@/i18n/texts";
import { nativeDriver } from "@/platform/animation";
import { useReduceMotion } from "@/platform/reduceMotion";
import { Outcome } from "@/ui/Outcome";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { BeltImage } from "./BeltImage";
import { useBeltColor } from "./useBeltColor";

/**
 * The belt can't be null here, so the caller has to check for one before rendering the banner.
 */
type BeltUpBannerProps = { belt: NonNullable<LoyaltyStanding["belt"]> };

/** Springs in when a check-in has earned something. */
export function BeltUpBanner({ belt }: BeltUpBannerProps) {
  const { ink, tint } = useBeltColor(belt.color);
  const isStill = useReduceMotion();
  const [scale] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // Without this step the value would stay at 0, and the banner would be both invisible and
    // without size.
    if (isStill) {
      scale.setValue(1);
      return;
    }
    // With so little friction for its tension the spring overshoots 1 and swings back before it
    // rests.
    const spring = { toValue: 1, friction: 5, tension: 90, useNativeDriver: nativeDriver };
    const growing = Animated.spring(scale, spring);
    growing.start();
    return () => growing.stop();
  }, [isStill, scale]);
  return (
    <Outcome spoken={`${t("belt.beltUp")}: ${belt.name}`} style={styles.room}>
      <Animated.View
        style={[
          styles.banner,
          { borderColor: ink, backgroundColor: tint, opacity: scale, transform: [{ scale }] },
        ]}
      >
        <BeltImage image={belt.image} size={84} />
        <Column fill gap="xxs">
          <Txt kind="eyebrow" color={ink}>
            {t("belt.beltUp")}
          </Txt>
          <Txt kind="title">{belt.name}</Txt>
          {!!belt.tagline && (
            <Txt kind="small" color="textMuted">
              {belt.tagline}
            </Txt>
          )}
        </Column>
      </Animated.View>
    </Outcome>
  );
}

/** By which the page above grows at the same moment: it tells of the new visit in two places. */
const growth = 120;

/**
 * The padding of 120 and the margin of -120 cancel out: the box reaches 120 further down, yet what
 * follows stays where it would be without either. The two have to change together.
 */
const styles = StyleSheet.create({
  // Or the page would scroll to where the banner no longer is.
  room: { paddingBottom: growth, marginBottom: -growth },
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    padding: space.m,
    borderRadius: radius.m,
    borderWidth: 1.5,
  },
});
