/*
 * Draws one of the player's lists as a row that saves a chart to it when tapped. Whether the chart
 * is already there is read from the list itself, not remembered from the tap, so the row turns to
 * its done state when the list's data contains the item.
 */
import { StyleSheet } from "react-native";
import type { NewListItem, SongList } from "@/api/records/lists";
import { holds } from "@/kit/lists/changes";
import { useAddToList } from "@/kit/lists/queries";
import { plural } from "@/lib/labels";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column } from "@/ui/Row";
import { space, touchSize } from "@/ui/scale";
import { ErrorLine } from "@/ui/states";
import { Txt } from "@/ui/Txt";

type ListRowProps = { list: SongList; item: NewListItem };

/** A tap saves the chart to the list. */
export function ListRow({ list, item }: ListRowProps) {
  const { write, isPending, error } = useAddToList(list, item);
  // A list that holds the item disables the row, so this row can't add it twice or take it out. It
  // also hides an earlier error, which no longer matters once the chart is in the list.
  const isDone = holds(list, item);
  return (
    <Press
      selected={isDone}
      disabled={isDone}
      busy={isPending}
      onPress={() => write()}
      style={styles.row}
    >
      <Column fill>
        <Txt kind="label" numberOfLines={1}>
          {list.name || "Untitled list"}
        </Txt>
        <Txt kind="caption" color="textDim">
          {plural(list.items.length, "chart")}
        </Txt>
        {error && !isDone && <ErrorLine error={error} fallback="Failed to save" />}
      </Column>
      <IconSymbol
        name={isDone ? "checkmark.circle.fill" : "plus.circle.fill"}
        color={isDone ? "accent" : "textMuted"}
      />
    </Press>
  );
}

/**
 * The minimum height keeps the row large enough to tap, and it can still grow when the error line
 * appears.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: space.m, minHeight: touchSize },
});
