import { useId } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Defs, LinearGradient, Stop, Text, TSpan, type TSpanProps } from "react-native-svg";
import { emblemLayout, metals, outlineColor } from "./gradeEmblem";
import { getGradeDisplayLabel, getGradeTier } from "./grades";

type TierGradeOverlayProps = {
  grade?: unknown;
  score?: number | string | null;
  width: number;
  height: number;
  /** Draws it faded. */
  isBroken?: boolean;
  /** The percentage of the width that the letters may take. */
  overlaySize?: number;
};

/** A grade in big metal letters, laid over all of its parent. Touches go through. */
export function TierGradeOverlay(props: TierGradeOverlayProps) {
  const { grade, score = 0, width, height, isBroken = false, overlaySize = 94 } = props;
  // In the browser ids count for the whole page, and a gradient of a hidden screen isn't drawn.
  const gradientId = useId();
  const label = getGradeDisplayLabel(grade, score);
  const [top, middle, bottom] = metals[getGradeTier(grade, score)];
  const { letters, plus } = emblemLayout({ label, width, height, overlaySize });
  const fill = `url(#${gradientId})`;
  return (
    <View role="img" aria-label={`Grade ${label}`} style={styles.cover}>
      <Svg width={width} height={height}>
        <Defs>
          <LinearGradient id={gradientId} gradientUnits="userSpaceOnUse" x2={0} y2={height}>
            <Stop offset={0} stopColor={top} />
            <Stop offset={0.28} stopColor={top} />
            <Stop offset={0.45} stopColor={middle} />
            <Stop offset={0.7} stopColor={middle} />
            <Stop offset={1} stopColor={bottom} />
          </LinearGradient>
        </Defs>
        <Text
          fontFamily="sans-serif"
          fontWeight="900"
          fontStyle="italic"
          opacity={isBroken ? 0.55 : 1}
        >
          {[...letters].reverse().map((letter) => (
            <Glyph key={letter.x} {...letter} fill={fill} textAnchor="middle" />
          ))}
          {plus && <Glyph {...plus} fill={fill} textAnchor="end" />}
        </Text>
      </Svg>
    </View>
  );
}

type GlyphProps = TSpanProps & { text: string; size: number; outline: number; y: number };

/** A letter over a thicker copy of itself, as one text draws its outline over its fill. */
function Glyph({ text, size, outline, y, fill, ...place }: GlyphProps) {
  // Half the height of a capital below its middle: the platforms disagree on named baselines.
  const shape = { ...place, y: y + size * 0.355, fontSize: size };
  return (
    <>
      <TSpan
        {...shape}
        fill={outlineColor}
        stroke={outlineColor}
        strokeWidth={outline}
        strokeLinejoin="round"
      >
        {text}
      </TSpan>
      <TSpan {...shape} fill={fill}>
        {text}
      </TSpan>
    </>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    pointerEvents: "none",
  },
});
