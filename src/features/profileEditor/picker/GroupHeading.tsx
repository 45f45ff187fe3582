/*
 * Draws the heading of a gallery group: its title, the number given as `count`, and a thin line
 * that fills the rest of the row.
 */
import { View } from "react-native";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/**
 * The title comes in its normal case and is put in capitals only for display.
 */
export function GroupHeading({ title, count }: { title: string; count: number }) {
  const { theme } = useTheme();
  return (
    <Row gap="s" style={{ paddingVertical: space.s }}>
      <Txt kind="eyebrow" color="accent" role="heading">
        {title.toUpperCase()}
      </Txt>
      <Txt kind="caption" color="textDim" tabular>
        {count}
      </Txt>
      <View style={{ flex: 1, height: 1, backgroundColor: theme.border }} />
    </Row>
  );
}
