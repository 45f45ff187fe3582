/*
 * Draws the app's icon centred in a round disc, where the caller's `style` comes last and can
 * override the disc's own.
 */
import { type StyleProp, View, type ViewStyle } from "react-native";
import { Picture } from "@/platform/Picture";

type SystemAvatarProps = { size: number; background?: string; style?: StyleProp<ViewStyle> };

/** The picture of the app's own account. */
export function SystemAvatar({ size, background = "#0d1017", style }: SystemAvatarProps) {
  // Leaves a whole-number margin on each side: for size 36, 4.32 rounds to 4, so the icon is 28
  // wide.
  const side = size - 2 * Math.round(size * 0.12);
  const disc: ViewStyle = {
    width: size,
    height: size,
    borderRadius: size / 2,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: background,
  };
  return (
    <View style={[disc, style]}>
      <Picture
        source={require("../../../assets/brand/icon.png")}
        contentFit="contain"
        style={{ width: side, height: side }}
      />
    </View>
  );
}
