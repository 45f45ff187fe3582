import { StyleSheet, Text } from "react-native";
import { radius, space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { useTheme } from "@/ui/theme";
import { playsLikeLabel, playsLikeSentence } from "./playsLike";
import { useTierSettings } from "./useTierSettings";

type PlaysLikeTagProps = {
  mode?: string | null;
  level?: number | string | null;
  playsLike?: number | null;
  size?: "sm" | "xs";
  /** Off on jackets, whose grades don’t grow either. */
  allowFontScaling?: boolean;
};

/** The measured level beside a chart's printed one, unless the player has turned these tags off. */
export function PlaysLikeTag(props: PlaysLikeTagProps) {
  const { mode, level, playsLike, size = "sm", allowFontScaling } = props;
  const { settings } = useTierSettings();
  const { themeKey } = useTheme();
  const label = playsLikeLabel(level, playsLike);
  const sentence = playsLikeSentence(mode, level, playsLike);
  if (!label || !sentence || !settings.showPlaysLike) return null;
  return (
    <Text
      {...described(sentence)}
      numberOfLines={1}
      allowFontScaling={allowFontScaling}
      style={[styles.tag, size === "xs" && styles.small, themeKey === "light" && styles.onLight]}
    >
      ≈ {label}
    </Text>
  );
}

const styles = StyleSheet.create({
  tag: {
    alignSelf: "flex-start",
    paddingHorizontal: space.xs,
    paddingVertical: 1,
    borderRadius: radius.s,
    backgroundColor: "rgba(0,0,0,0.38)",
    color: "rgba(255,255,255,0.62)",
    fontSize: 10,
    lineHeight: 13,
    fontWeight: "600",
    letterSpacing: 0.2,
    fontVariant: ["tabular-nums"],
    includeFontPadding: false,
  },
  small: { fontSize: 8.5, lineHeight: 11.5 },
  // The usual shade leaves too little between the tag and its text there.
  onLight: { backgroundColor: "rgba(0,0,0,0.75)" },
});
