import { StyleSheet, Text, type TextStyle, View } from "react-native";
import { metals, outlineColor } from "@/kit/grade/gradeEmblem";
import { getGradeTier } from "@/kit/grade/grades";

type GradeOverlayProps = {
  label: string;
  score: unknown;
  width: number;
  height: number;
  /** The percentage of the width that the letters may take. */
  overlaySize: number;
};

/**
 * A grade written across a jacket, in the upper two colours of its metal. As texts: of a drawing the phone would keep
 * a bitmap for each of the hundreds of charts. Touches go through.
 */
export function GradeOverlay(props: GradeOverlayProps) {
  const { label, score, width, height, overlaySize } = props;
  const [top, middle] = metals[getGradeTier(label, score)];
  const hasPlus = label.length > 1 && label.endsWith("+");
  const letters = hasPlus ? label.slice(0, -1) : label;
  const size = Math.min(
    height * 0.95,
    (width * overlaySize) / 100 / (letters.length * 0.62),
    // Three wide letters, such as "AAA", take more than that, and would be cut.
    width / (letters.length * 0.7),
  );
  const own: TextStyle = {
    fontSize: size,
    // They overlap a little.
    letterSpacing: -0.08 * size,
    lineHeight: height,
    width,
  };
  const draw = (text: string, style: TextStyle) => (
    <Text numberOfLines={1} allowFontScaling={false} style={[styles.letters, own, style]}>
      {text}
    </Text>
  );
  return (
    <View style={styles.cover}>
      {draw(letters, { ...outline(size), color: middle })}
      <View style={[styles.shine, { height: height * 0.46 }]}>{draw(letters, { color: top })}</View>
      {hasPlus &&
        draw("+", {
          ...styles.plus,
          ...outline(size),
          color: top,
          fontSize: size * 0.55,
          letterSpacing: 0,
          lineHeight: size * 0.6,
        })}
    </View>
  );
}

const outline = (size: number): TextStyle => ({
  textShadowColor: outlineColor,
  textShadowRadius: Math.max(2, size * 0.1),
  textShadowOffset: { width: 0, height: 1 },
});

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  letters: { fontWeight: "900", fontStyle: "italic", textAlign: "center" },
  shine: { position: "absolute", top: 0, left: 0, right: 0, overflow: "hidden" },
  plus: { position: "absolute", top: 0, right: 2, textAlign: "right" },
});
