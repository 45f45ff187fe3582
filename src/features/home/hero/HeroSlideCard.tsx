/*
 * Draws one announcement as a link that fills a page of the carousel. The layers lie in the order
 * they are written: picture, dark gradient, then the texts at the lower left. The size comes from
 * outside and the texts are limited in lines and growth, so that long ones are cut instead of
 * changing the height.
 */
import { StyleSheet, View } from "react-native";
import type { HeroSlide } from "@/api/records/announcements";
import { Picture } from "@/platform/Picture";
import { thin } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { brand } from "@/ui/themes";

type HeroSlideCardProps = {
  slide: HeroSlide;
  /**
   * Must be the width the carousel scrolls by, or the slides drift away from their pages: slide 2
   * is expected at twice this value.
   */
  width: number;
  height: number;
  /**
   * The carousel decides what a press does, as it has to pause before the link opens.
   */
  onPress: () => void;
};

/** The slide doesn't grow with its texts. */
const mostGrowth = 1.3;

export function HeroSlideCard({ slide, width, height, onPress }: HeroSlideCardProps) {
  const { theme } = useTheme();
  const { title, subtitle, cta_label, image, image_mobile } = slide;
  // `||` and not `??`, so that an empty mobile picture falls back to the general one too. With
  // neither, the muted surface shows under the shade.
  const picture = image_mobile || image;
  return (
    <Press
      role="link"
      label={title || undefined}
      dim={0.92}
      onPress={onPress}
      style={{ width, height, backgroundColor: theme.surfaceMuted }}
    >
      {picture && <Picture source={picture} fadeMs={200} style={StyleSheet.absoluteFill} />}
      <View style={styles.shade} />
      <Column align="flex-start" style={styles.texts}>
        {!!cta_label && (
          <View style={[styles.chip, { backgroundColor: theme.accent }]}>
            <Txt
              kind="eyebrow"
              color="textOnAccent"
              numberOfLines={1}
              maxFontSizeMultiplier={mostGrowth}
            >
              {cta_label.toUpperCase()}
            </Txt>
          </View>
        )}
        <Txt
          kind="title"
          color={brand.white}
          numberOfLines={2}
          maxFontSizeMultiplier={mostGrowth}
          style={styles.title}
        >
          {title}
        </Txt>
        {!!subtitle && (
          <Txt
            kind="small"
            color={thin(brand.white, 0.82)}
            numberOfLines={2}
            maxFontSizeMultiplier={mostGrowth}
          >
            {subtitle}
          </Txt>
        )}
      </Column>
    </Press>
  );
}

/**
 * The shade is clear down to 35% of the height and reaches 90% black at the bottom, where the
 * white texts need it on a light picture. The 90 on the right leaves room for five dots: four of
 * 12 and a wide one of 24 make 72, and with their offset of 11 they reach 83.
 */
const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    backgroundImage:
      "linear-gradient(rgba(5,8,6,0) 35%, rgba(5,8,6,0.25) 60%, rgba(5,8,6,0.9) 100%)",
  },
  // Clear of the dots.
  texts: { position: "absolute", left: space.l, bottom: space.l, right: 90, gap: space.xs },
  chip: { paddingHorizontal: space.s, paddingVertical: space.xxs, borderRadius: radius.s },
  title: {
    textShadowColor: "rgba(0,0,0,0.6)",
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 6,
  },
});
