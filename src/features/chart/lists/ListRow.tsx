import { StyleSheet } from "react-native";
import type { SongList } from "@/api/records/songs";
import { plural } from "@/lib/labels";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type ListRowProps = { list: SongList; done: boolean; onPress: () => void };

export function ListRow({ list, done, onPress }: ListRowProps) {
  const { theme } = useTheme();
  return (
    <Press disabled={done} onPress={onPress} style={styles.row}>
      <Column fill>
        <Txt kind="label" numberOfLines={1}>
          {list.name}
        </Txt>
        <Txt kind="caption" color="textDim">
          {plural(list.items?.length, "chart")}
        </Txt>
      </Column>
      <IconSymbol
        name={done ? "checkmark.circle.fill" : "plus.circle.fill"}
        color={done ? theme.accent : theme.textMuted}
      />
    </Press>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.m, minHeight: touchSize },
});
