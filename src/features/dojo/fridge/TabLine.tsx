/*
 * Shows one tab entry with its time, quantity and price, and lets the member remove it unless a
 * payment already covers it.
 */
import { ActivityIndicator, StyleSheet } from "react-native";
import type { FridgeTabEntry } from "@/api/records/fridge";
import { formatPence } from "@/lib/money";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { formatWhen } from "./formatWhen";
import { useRemoveEntry } from "./queries";

/**
 * `settling_payment_id` switches between two states: with it, the line says "settling…" and has no
 * remove button; without it, the button is there.
 */
export function TabLine({ entry }: { entry: FridgeTabEntry }) {
  // `price_pence` is for one piece: 3 at 150 are shown as "×3" and 450 pence. A single one gets no
  // "×1".
  const { item_name, emoji, qty, price_pence, created_at, settling_payment_id } = entry;
  const { theme } = useTheme();
  // Called in each line for its own entry, so the spinner is tied to this removal.
  const { write, isPending } = useRemoveEntry(entry);
  return (
    <Row gap="m" style={styles.line}>
      <Row fill gap="m" accessible>
        <Txt kind="title" aria-hidden>
          {emoji || "🧊"}
        </Txt>
        <Column fill>
          <Txt kind="label" numberOfLines={2}>
            {item_name}
            {qty > 1 && ` ×${qty}`}
          </Txt>
          <Txt kind="caption" color="textMuted">
            {formatWhen(created_at)}
          </Txt>
        </Column>
        <Txt kind="label" tabular>
          {formatPence(price_pence * qty)}
        </Txt>
        {!!settling_payment_id && (
          <Txt kind="caption" color="accent">
            settling…
          </Txt>
        )}
      </Row>
      {!settling_payment_id && (
        <Press
          label="Remove"
          hint={item_name}
          busy={isPending}
          onPress={() => write()}
          style={styles.remove}
        >
          {isPending ? (
            <ActivityIndicator size="small" color={theme.spinner} />
          ) : (
            <Txt kind="label" color="textMuted">
              ✕
            </Txt>
          )}
        </Press>
      )}
    </Row>
  );
}

/**
 * The remove button keeps its full touch size, but the negative margins make it take up less room:
 * the left one cancels the row's gap and the right one lets it reach past the line's end. As width
 * and height are fixed, changing the cross for the spinner moves nothing.
 */
const styles = StyleSheet.create({
  line: { minHeight: touchSize },
  remove: {
    width: touchSize,
    height: touchSize,
    marginHorizontal: -space.m,
    alignItems: "center",
    justifyContent: "center",
  },
});
