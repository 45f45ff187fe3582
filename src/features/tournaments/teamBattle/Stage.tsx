import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { radius } from "@/ui/scale";
import { OnDarkGround } from "@/ui/theme";
import { nearBlack } from "./sides";

type StageProps = {
  /** The grounds of both sides, from left to right. */
  tints: readonly string[];
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Dark in every theme, so that the two sides glow. */
export function Stage({
  tints: [left = nearBlack, right = nearBlack],
  style,
  children,
}: StageProps) {
  const backgroundImage = `linear-gradient(100deg, ${left}, ${nearBlack} 50%, ${right})`;
  return (
    <OnDarkGround>
      <View style={[styles.stage, { backgroundImage }, style]}>{children}</View>
    </OnDarkGround>
  );
}

const styles = StyleSheet.create({
  stage: { overflow: "hidden", borderRadius: radius.l, backgroundColor: nearBlack },
});
