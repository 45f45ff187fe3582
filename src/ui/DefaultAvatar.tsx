/*
 * Draws a round, clipped box with a walking figure in it, in one of two ways. At the default pace
 * it shows a single picture that needs no renders to move; at any other pace it counts ticks and
 * swaps still frames. The choice depends on `frameDuration` alone.
 */
import { type StyleProp, View, type ViewStyle } from "react-native";
import { Picture } from "@/platform/Picture";
import { useTicks } from "./ticker";

/** One walk cycle a second, without React: a feed full of walkers would re-render eight times a second. */
const walk = require("../../assets/avatars/scary-walk/walk.png");
/**
 * Milliseconds for a frame: 8 frames of 125 make the cycle of 1000. It doesn't set the pace of
 * `walk`, but decides when that picture is used.
 */
const ownPace = 125;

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

/** The little walker shown in place of a missing picture. */
export function DefaultAvatar(props: DefaultAvatarProps) {
  const { size, frameDuration = ownPace, background = "#1a1f2e", style } = props;
  // A caller who passes 125 gets `Walk` too. Changing between the two paces mounts another
  // component, so the figure starts afresh.
  const Figure = frameDuration === ownPace ? Walk : TimedWalk;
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
      <Figure size={size} frameDuration={frameDuration} />
    </View>
  );
}

type FigureProps = { size: number; frameDuration: number };

const Walk = ({ size }: FigureProps) => (
  <Picture source={walk} contentFit="contain" style={{ width: size, height: size }} />
);

function TimedWalk({ size, frameDuration }: FigureProps) {
  // Wraps the count around the list: with 8 frames, a count of 10 shows the one at index 2.
  const frame = useTicks(frameDuration) % frames.length;
  return (
    <Picture source={frames[frame]} contentFit="contain" style={{ width: size, height: size }} />
  );
}
