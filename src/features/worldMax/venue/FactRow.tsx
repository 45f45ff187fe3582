/*
 * Draws one fact about a venue as an icon, a label in capitals and a value, with set words where
 * the value is missing.
 */
import { StyleSheet, View } from "react-native";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type FactRowProps = { icon: IconName; label: string; value: string | null | undefined };

export function FactRow({ icon, label, value }: FactRowProps) {
  const { theme } = useTheme();
  // `||` replaces an empty string as well as null, where `??` would leave a blank line. The colour
  // below tests `value` and not `shown`, so the fallback is muted while a real value is not.
  const shown = value || "Not added";
  return (
    <Row gap="m" align="flex-start" {...spoken(`${label}: ${shown}`)}>
      <View style={[styles.icon, { backgroundColor: theme.accentTint }]}>
        <IconSymbol name={icon} size={15} color="accent" />
      </View>
      <Column fill gap="xxs">
        <Txt kind="eyebrow" color="textDim">
          {label.toUpperCase()}
        </Txt>
        <Txt kind="label" weight="400" color={value ? "text" : "textMuted"}>
          {shown}
        </Txt>
      </Column>
    </Row>
  );
}

const styles = StyleSheet.create({
  icon: {
    width: 32,
    height: 32,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: radius.s,
  },
});
