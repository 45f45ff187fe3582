import { StyleSheet, View } from "react-native";
import { markOf } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { Figure } from "./figure";

/** The end of a card. No wider than it must be: on a narrow phone the line beside it needs the room. */
export function FigureColumn({ text, label, color, move }: Figure) {
  const { theme } = useTheme();
  const { ink } = markOf(theme, color);
  return (
    <View style={styles.column}>
      <Row gap="xs" style={styles.top}>
        {move && (
          <>
            <Txt kind="small" color="textMuted" tabular style={styles.former}>
              {move.from}
            </Txt>
            <IconSymbol
              name={move.isUp ? "arrow.up.circle.fill" : "arrow.down.circle.fill"}
              size={12}
              color={ink}
            />
          </>
        )}
        <Txt
          kind="heading"
          weight="800"
          color={ink}
          tabular
          numberOfLines={1}
          maxFontSizeMultiplier={1.2}
          style={styles.figure}
        >
          {text}
        </Txt>
      </Row>
      <Txt kind="caption" color="textDim" tabular numberOfLines={1} maxFontSizeMultiplier={1.2}>
        {label}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  // Some figures come with all their decimals.
  column: { alignItems: "flex-end", maxWidth: 104 },
  top: { maxWidth: "100%" },
  figure: { flexShrink: 1 },
  former: { textDecorationLine: "line-through" },
});
