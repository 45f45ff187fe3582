/*
 * Draws a drink in a square of a given size, hidden from screen readers, so the caller has to give
 * the drink's name in text.
 */
import { Text, View } from "react-native";
import type { FridgeItem } from "@/api/records/fridge";
import { Picture } from "@/platform/Picture";

/**
 * `size` is the side of the square. An emoji gets 0.66 of it as font size and 0.86 as line height:
 * at 96 these are about 63 and 83, which fit inside, and they stay so because font scaling is off.
 */
type DrinkArtProps = { drink: FridgeItem; size: number; without: string };

/** A drink's picture, else its emoji, else the one for drinks that have neither. */
export const DrinkArt = ({ drink: { image, emoji }, size, without }: DrinkArtProps) => (
  <View
    aria-hidden
    style={{
      width: size,
      height: size,
      alignSelf: "center",
      alignItems: "center",
      justifyContent: "flex-end",
    }}
  >
    {image ? (
      <Picture
        source={image}
        contentFit="contain"
        fadeMs={200}
        style={{ width: size, height: size }}
      />
    ) : (
      <Text allowFontScaling={false} style={{ fontSize: size * 0.66, lineHeight: size * 0.86 }}>
        {emoji || without}
      </Text>
    )}
  </View>
);
