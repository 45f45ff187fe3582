import { type StyleProp, View, type ViewStyle } from "react-native";
import { Picture } from "@/platform/Picture";
import { useTicks } from "./ticker";

const frames = [
  require("../../assets/avatars/scary-walk/frame_000.png"),
  require("../../assets/avatars/scary-walk/frame_001.png"),
  require("../../assets/avatars/scary-walk/frame_002.png"),
  require("../../assets/avatars/scary-walk/frame_003.png"),
  require("../../assets/avatars/scary-walk/frame_004.png"),
  require("../../assets/avatars/scary-walk/frame_005.png"),
  require("../../assets/avatars/scary-walk/frame_006.png"),
  require("../../assets/avatars/scary-walk/frame_007.png"),
];

type DefaultAvatarProps = {
  size: number;
  frameDuration?: number;
  background?: string;
  style?: StyleProp<ViewStyle>;
};

/** The little walker that stands in for a missing picture. */
export function DefaultAvatar(props: DefaultAvatarProps) {
  const { size, frameDuration = 125, background = "#1a1f2e", style } = props;
  const frame = useTicks(frameDuration) % frames.length;
  return (
    <View
      style={[
        {
          width: size,
          height: size,
          borderRadius: size / 2,
          backgroundColor: background,
          overflow: "hidden",
        },
        style,
      ]}
    >
      <Picture source={frames[frame]} contentFit="contain" style={{ width: size, height: size }} />
    </View>
  );
}
