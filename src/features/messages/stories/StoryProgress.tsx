import { Animated, StyleSheet, View } from "react-native";
import { Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { described } from "@/ui/spoken";

type StoryProgressProps = {
  index: number;
  count: number;
  /** Of the current story, from 0 to 1. */
  progress: Animated.Value;
};

/** A bar for each story: full before the current one, empty after it. */
export function StoryProgress({ index, count, progress }: StoryProgressProps) {
  const bars = Array.from({ length: Math.max(1, count) }, (_, place) => place);
  return (
    <Row gap="xs" {...(count > 0 && described(`Story ${index + 1} of ${count}`))}>
      {bars.map((place) => (
        <View key={place} style={styles.bar}>
          {/* Two views: Android would lay the last animated width over that of a full bar. */}
          {count > 0 && place < index && <View style={styles.fill} />}
          {count > 0 && place === index && (
            <Animated.View style={[styles.fill, { transform: [{ scaleX: progress }] }]} />
          )}
        </View>
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  bar: {
    flex: 1,
    height: 3,
    borderRadius: radius.full,
    backgroundColor: "rgba(255,255,255,0.3)",
    overflow: "hidden",
  },
  fill: { flex: 1, backgroundColor: "#fff", transformOrigin: "left" },
});
