/*
 * Sums up the people now typing in one line, and draws nothing if there are none.
 */
import { StyleSheet } from "react-native";
import type { TypingUser } from "@/api/records/messages";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

/** Who else is writing right now. */
export function TypingRow({ people }: { people: readonly TypingUser[] }) {
  const [first] = people;
  if (!first) return null;
  // One person is named, or called "Somebody" without a username; three give "3 people are".
  const who =
    people.length > 1 ? `${people.length} people are` : `${first.username || "Somebody"} is`;
  return (
    <Txt kind="small" color="textMuted" numberOfLines={1} aria-live="polite" style={styles.row}>
      ●●● {who} typing…
    </Txt>
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: space.s } });
