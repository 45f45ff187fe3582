import { StyleSheet, View } from "react-native";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { winsOf } from "./battle";
import { inkOfSide, type Side } from "./sides";

type TeamScoreProps = {
  side: Side;
  /** As many as there are sets. */
  pips: number;
  /** From right to left. */
  mirrored?: boolean;
};

/** A team with the sets that it has won. */
export function TeamScore({ side, pips, mirrored }: TeamScoreProps) {
  const { theme } = useTheme();
  const align = mirrored ? "right" : "left";
  const won = winsOf(side.team);
  return (
    <Column fill gap="xxs">
      <Txt kind="heading" weight="900" color={inkOfSide(theme, side, side.color)} align={align}>
        {side.code}
      </Txt>
      <Txt kind="caption" color="textMuted" numberOfLines={1} align={align}>
        {side.name}
      </Txt>
      <Row wrap style={[styles.pips, mirrored && styles.mirrored]}>
        {Array.from({ length: pips }, (_, set) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: the marks have nothing but their place
            key={set}
            style={[styles.pip, { backgroundColor: set < won ? side.color : theme.borderStrong }]}
          />
        ))}
      </Row>
    </Column>
  );
}

const styles = StyleSheet.create({
  pips: { gap: 3, paddingTop: space.xs },
  mirrored: { flexDirection: "row-reverse" },
  pip: { width: 13, height: 5, borderRadius: radius.full },
});
