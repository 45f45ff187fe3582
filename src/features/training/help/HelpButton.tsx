/*
 * Draws a small round "?" and reports its topic through `onHelp` when it is pressed. It doesn't
 * open anything itself: the parent decides what to do with the topic. The title from
 * `TRAINING_HELP` serves as the spoken hint, as the label is the same for every topic.
 */
import { StyleSheet } from "react-native";
import { type Color, colorOf } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { radius, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { type HelpTopic, TRAINING_HELP } from "./trainingHelp";

type HelpButtonProps = {
  topic: HelpTopic;
  onHelp: (topic: HelpTopic) => void;
  /**
   * Colours both the ring and the sign. Without it they differ: the ring takes `borderStrong`, the
   * sign `textMuted`.
   */
  color?: Color;
};

/** The small "?" beside a title. */
export function HelpButton({ topic, onHelp, color }: HelpButtonProps) {
  const { theme } = useTheme();
  return (
    <Press
      label="Show help"
      hint={TRAINING_HELP[topic].title}
      dim={0.6}
      hitSlop={(touchSize - size) / 2}
      onPress={() => onHelp(topic)}
      style={[styles.circle, { borderColor: color ? colorOf(theme, color) : theme.borderStrong }]}
    >
      <Txt kind="caption" weight="900" color={color ?? "textMuted"} maxFontSizeMultiplier={1}>
        ?
      </Txt>
    </Press>
  );
}

/**
 * The hit slop adds half of what the circle lacks to each side, so the area to press measures
 * `touchSize`: were that 44, it would be 13 a side. The sign ignores the phone's font scale
 * because the circle doesn't grow with it.
 */
const size = 18;

const styles = StyleSheet.create({
  circle: {
    width: size,
    height: size,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.full,
    borderWidth: 1,
  },
});
