/*
 * Draws the box under the publishing form that says whether the post can be sent, with the
 * format's note below. It keeps no state: the caller decides on readiness, and the colours, icon
 * and heading all follow that one flag.
 */
import { StyleSheet } from "react-native";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/** Whether a post has all that it needs, and what Instagram asks of its file. */
export function Readiness({ isReady, note }: { isReady: boolean; note: string }) {
  const { theme } = useTheme();
  // Colours depend on the theme, so they are picked at each render, while the fixed shape sits in
  // the stylesheet below.
  const colors = isReady
    ? { borderColor: theme.accentDeep, backgroundColor: theme.accentTint }
    : { borderColor: theme.border, backgroundColor: theme.surfaceMuted };
  return (
    <Row gap="m" pad="m" align="flex-start" style={[styles.box, colors]}>
      <IconSymbol
        name={isReady ? "checkmark.circle.fill" : "info.circle"}
        size={20}
        color={isReady ? "success" : "textDim"}
      />
      <Column fill gap="xxs">
        <Txt kind="label">{isReady ? "Ready for final review" : "Media required"}</Txt>
        <Txt kind="small" color="textMuted">
          {note}
        </Txt>
      </Column>
    </Row>
  );
}

const styles = StyleSheet.create({ box: { borderWidth: 1, borderRadius: radius.m } });
