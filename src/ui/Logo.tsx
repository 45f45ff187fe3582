/*
 * Draws one of three brand images at a chosen height. The width follows from proportions kept
 * beside each source, and on the light theme a black plate with rounded corners goes around it.
 */
import { View } from "react-native";
import { Picture } from "@/platform/Picture";
import { useTheme } from "./theme";
import { brand } from "./themes";

/**
 * `ratio` is width divided by height. A replaced image with other proportions needs a new one
 * here.
 */
const variants = {
  horizontal: { source: require("../../assets/brand/both.png"), ratio: 128 / 35 },
  icon: { source: require("../../assets/brand/icon.png"), ratio: 1 },
  wordmark: { source: require("../../assets/brand/text.png"), ratio: 512 / 73 },
};

type PumpTavoroLogoProps = { variant?: keyof typeof variants; size?: number };

/** The artwork is light, so the light theme puts it on a dark plate. */
export function PumpTavoroLogo({ variant = "horizontal", size = 48 }: PumpTavoroLogoProps) {
  const { themeKey } = useTheme();
  const { source, ratio } = variants[variant];
  // At the default size the horizontal artwork is 48 high and round(48 * 128 / 35) = 176 wide.
  const image = (
    <Picture
      source={source}
      contentFit="contain"
      style={{ width: Math.round(size * ratio), height: size }}
    />
  );
  // The icon gets no plate on either theme.
  if (themeKey !== "light" || variant === "icon") return image;
  // The padding adds to `size`: at 48, it is 7 above and below, so the plate stands 62 high.
  return (
    <View
      style={{
        alignSelf: "flex-start",
        backgroundColor: brand.black,
        borderRadius: Math.round(size * 0.28),
        paddingHorizontal: Math.round(size * 0.22),
        paddingVertical: Math.round(size * 0.14),
      }}
    >
      {image}
    </View>
  );
}
