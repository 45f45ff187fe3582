/*
 * Draws one place as a row to press, with its name and below it the longer `display_name`, which
 * may take two lines. The row holds no state: the parent says through `selected` whether it is the
 * chosen one, and learns of a press through `onPress`.
 */
import { StyleSheet, View } from "react-native";
import type { WorldMaxPlaceResult } from "@/api/records/worldMax";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type FoundPlaceProps = { place: WorldMaxPlaceResult; selected: boolean; onPress: () => void };

export function FoundPlace({ place, selected, onPress }: FoundPlaceProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <Press selected={selected} onPress={onPress} style={[styles.row, selected && styles.selected]}>
      <View style={[styles.badge, selected && styles.chosen]}>
        <IconSymbol
          name={selected ? "checkmark" : "mappin.and.ellipse"}
          size={18}
          color={selected ? "textOnAccent" : "accent"}
        />
      </View>
      <Column fill gap="xxs">
        <Txt kind="label" numberOfLines={1}>
          {place.name}
        </Txt>
        <Txt kind="small" color="textMuted" numberOfLines={2}>
          {place.display_name}
        </Txt>
      </Column>
      <IconSymbol name="chevron.right" size={18} color="textDim" />
    </Press>
  );
}

/**
 * `selected` and `chosen` set only a background over `row` and `badge`, so a row keeps its size
 * when it is chosen. The icon must change along with its badge: in the accent colour it would
 * vanish on the accent background.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      padding: space.s,
      borderRadius: radius.m,
    },
    selected: { backgroundColor: theme.accentTint },
    badge: {
      width: 36,
      height: 36,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.full,
      backgroundColor: theme.surfaceMuted,
    },
    chosen: { backgroundColor: theme.accent },
  });
