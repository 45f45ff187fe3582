/*
 * Lists short texts as chips that wrap onto further lines, or renders nothing when there are none.
 */
import { StyleSheet } from "react-native";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type PerksProps = { texts: readonly string[] | undefined; isFaint?: boolean };

/** What a belt or a stripe brings. */
export function Perks({ texts = [], isFaint }: PerksProps) {
  const { theme } = useTheme();
  // Covers a missing list too, which the default has turned into an empty one.
  if (!texts.length) return null;
  const chip = [styles.chip, { backgroundColor: theme.surfaceMuted }];
  return (
    <Row wrap gap="xs" style={isFaint && styles.faint}>
      {texts.map((text) => (
        <Txt key={text} kind="caption" weight="700" color="textMuted" style={chip}>
          {text}
        </Txt>
      ))}
    </Row>
  );
}

/**
 * Opacities multiply: inside a faint LadderRow card at 0.82 these chips come out at about 0.45.
 */
const styles = StyleSheet.create({
  chip: {
    paddingHorizontal: space.s,
    paddingVertical: space.xs,
    borderRadius: radius.s,
    overflow: "hidden",
  },
  faint: { opacity: 0.55 },
});
