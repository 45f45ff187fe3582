import { StyleSheet } from "react-native";
import { FormatGlyph } from "@/kit/cards/FormatGlyph";
import { type Color, markOf } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { Given } from "@/ui/themes";

type PosterTagProps = {
  color?: Color;
  fill?: Given;
  /** Draws the sign of this format before the words. */
  format?: string;
  children: string;
};

/** A few words in a frame, larger than a `Pill`, as a poster is read from afar. */
export function PosterTag({ color, fill, format, children }: PosterTagProps) {
  const { theme } = useTheme();
  const { ink } = markOf(theme, color ?? "text");
  const frame = {
    borderColor: color ? ink : theme.borderStrong,
    backgroundColor: fill ?? theme.surfaceMuted,
  };
  return (
    <Row gap="xs" style={[styles.tag, frame]}>
      {format !== undefined && <FormatGlyph format={format} size={11} color={ink} />}
      <Txt kind="small" weight="700" color={ink} numberOfLines={1} style={styles.words}>
        {children}
      </Txt>
    </Row>
  );
}

const styles = StyleSheet.create({
  tag: {
    maxWidth: "100%",
    flexShrink: 1,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.full,
    borderWidth: 1,
  },
  words: { flexShrink: 1 },
});
