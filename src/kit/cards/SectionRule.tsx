import { StyleSheet, View } from "react-native";
import { Row } from "@/ui/Row";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/** A heading on the table, with a line between it and the text on the right. */
export function SectionRule({ label, right }: { label: string; right?: string }) {
  const { theme } = useTheme();
  return (
    <Row gap="s" accessible>
      <Txt kind="eyebrow" color="textDim">
        {label}
      </Txt>
      <View style={[styles.rule, { backgroundColor: theme.border }]} />
      {!!right && (
        <Txt kind="eyebrow" color="textDim">
          {right}
        </Txt>
      )}
    </Row>
  );
}

const styles = StyleSheet.create({ rule: { flex: 1, height: StyleSheet.hairlineWidth } });
