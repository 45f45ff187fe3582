import { StyleSheet, View } from "react-native";
import { thin } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { Row } from "@/ui/Row";
import { radius, touchSize } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { brand } from "@/ui/themes";

type SlideDotsProps = { count: number; index: number; onPress: (index: number) => void };

/** Which slide is shown, and a way to the others. */
export function SlideDots({ count, index, onPress }: SlideDotsProps) {
  const { theme } = useTheme();
  if (count < 2) return null;
  return (
    <Row style={styles.dots}>
      {Array.from({ length: count }, (_, slide) => (
        <Press
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its position
          key={slide}
          label={`Slide ${slide + 1} of ${count}`}
          selected={slide === index}
          // Not towards the other dots: Android gives a touch on both to the later one.
          hitSlop={{
            top: reach,
            bottom: reach,
            left: slide === 0 ? reach : 0,
            right: slide === count - 1 ? reach : 0,
          }}
          onPress={() => onPress(slide)}
          style={styles.target}
        >
          <View
            style={[
              styles.dot,
              slide === index && [styles.wide, { backgroundColor: theme.accent }],
            ]}
          />
        </Press>
      ))}
    </Row>
  );
}

const dot = 6;
const gap = 6;
const edge = 14;
/** How far around the dots a finger still hits them. */
const reach = 8;

const styles = StyleSheet.create({
  dots: { position: "absolute", right: edge - gap / 2, bottom: 0 },
  // Within the frame: a browser scrolls what is hidden into view, and the slides with it.
  target: {
    height: touchSize,
    justifyContent: "flex-end",
    paddingHorizontal: gap / 2,
    paddingBottom: edge,
  },
  dot: {
    width: dot,
    height: dot,
    borderRadius: radius.full,
    backgroundColor: thin(brand.white, 0.45),
  },
  wide: { width: 18 },
});
