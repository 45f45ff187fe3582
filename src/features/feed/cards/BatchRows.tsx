/*
 * Shows a long batch in short form: the first few rows, and below them a button that opens and
 * closes the rest. The caller decides how a row looks through renderRow.
 */
import { useLayoutState } from "@shopify/flash-list";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Press } from "@/ui/Press";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

const limit = 5;

type BatchRowsProps<Entry> = {
  entries: readonly Entry[];
  renderRow: (entry: Entry) => ReactNode;
};

/** The first rows of a batch, with a button for the rest. */
export function BatchRows<Entry>({ entries, renderRow }: BatchRowsProps<Entry>) {
  // Works like useState but also tells the surrounding FlashList that the height of this item
  // changes.
  const [expanded, setExpanded] = useLayoutState(false);
  const shown = expanded ? entries : entries.slice(0, limit);
  // With 8 entries, 5 are shown and the button says "Show 3 more". With 5 or fewer this is 0 or
  // negative, and there is no button.
  const more = entries.length - limit;
  return (
    <View>
      {shown.map((entry, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a batch may tell of the same chart twice
        <QuietBoundary key={index}>{renderRow(entry)}</QuietBoundary>
      ))}
      {more > 0 && (
        <Press expanded={expanded} onPress={() => setExpanded(!expanded)} style={styles.toggle}>
          <Txt kind="small" weight="700" color="accent">
            {expanded ? "Show less" : `Show ${more} more`}
          </Txt>
        </Press>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  toggle: { minHeight: touchSize, alignItems: "center", justifyContent: "center" },
});
