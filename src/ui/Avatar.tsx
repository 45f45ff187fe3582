/*
 * Shows a person's picture, or else a letter or the default figure, all cut to the same shape so
 * that a list keeps its layout whichever is drawn.
 */
import { View } from "react-native";
import { fullImageUrl } from "@/api/images";
import { Picture } from "@/platform/Picture";
import { DefaultAvatar } from "./DefaultAvatar";
import { Txt } from "./Txt";
import { useTheme } from "./theme";

export type AvatarProps = {
  /** The path that the service gives. */
  image?: string | null;
  size: number;
  /** In place of a missing picture shows the first letter of this name, not the little walker. */
  letterOf?: string;
  square?: boolean;
};

export function Avatar({ image, size, letterOf, square }: AvatarProps) {
  const { theme } = useTheme();
  const uri = fullImageUrl(image);
  // At size 40 the corner radius is 8 for a square and 20 for a circle.
  const shape = { width: size, height: size, borderRadius: square ? size / 5 : size / 2 };
  if (uri) {
    return <Picture source={uri} style={{ ...shape, backgroundColor: theme.surfaceMuted }} />;
  }
  if (letterOf === undefined) return <DefaultAvatar size={size} style={shape} />;
  // Spreading the string takes a whole code point, so an emoji isn't split in half. Text scales
  // with the box: size 50 gives 21 on a line of 28.
  return (
    <View
      style={[
        shape,
        { backgroundColor: theme.surfaceMuted, alignItems: "center", justifyContent: "center" },
      ]}
    >
      <Txt
        aria-hidden
        weight="800"
        color="textMuted"
        style={{ fontSize: size * 0.42, lineHeight: size * 0.56 }}
      >
        {[...String(letterOf)][0]?.toUpperCase()}
      </Txt>
    </View>
  );
}
