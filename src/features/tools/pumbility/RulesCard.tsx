/*
 * Lists the notes of the explanation as bullets in a card, and renders nothing when the record has
 * no list of them.
 */
import { StyleSheet, View } from "react-native";
import type { PumbilityExplanation } from "@/api/records/tools";
import { Card } from "@/ui/Card";
import { Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useColor } from "@/ui/theme";

export function RulesCard({ record }: { record: PumbilityExplanation }) {
  const color = useColor();
  // The reader in queries.ts leaves notes undefined when the answer holds no array.
  if (!record.notes) return null;
  // The text of a note is also its key, so no two notes may read alike.
  return (
    <Card title="Rules that catch people out">
      {record.notes.map((note) => (
        <Row key={note} gap="s" align="flex-start">
          <View style={[styles.dot, { backgroundColor: color("accent") }]} />
          <Txt kind="small" style={styles.note}>
            {note}
          </Txt>
        </Row>
      ))}
    </Card>
  );
}

/**
 * Rows align at the top, so the margin lowers the dot to the first line of a note that wraps.
 */
const styles = StyleSheet.create({
  dot: { width: 6, height: 6, marginTop: 6, borderRadius: radius.full },
  note: { flex: 1 },
});
