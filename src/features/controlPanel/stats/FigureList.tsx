import { StyleSheet } from "react-native";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type Entry = {
  title: string;
  /** The figure that counts. */
  figure: string;
  /** What else there is to know, a line each. */
  lines: readonly string[];
  /** A last line that stands out. */
  remark?: string;
};

type FigureListProps = { entries: readonly Entry[]; empty: string };

/** Entries below each other, each with its main figure beside its name. */
export function FigureList({ entries, empty }: FigureListProps) {
  const { theme } = useTheme();
  if (!entries.length) return <AdminEmpty>{empty}</AdminEmpty>;
  return (
    <Column>
      {entries.map(({ title, figure, lines, remark }, place) => (
        <Column
          // biome-ignore lint/suspicious/noArrayIndexKey: several may be of deleted accounts
          key={place}
          gap="xxs"
          style={[styles.entry, { borderTopColor: theme.border }]}
          {...spoken([title, figure, ...lines, remark].filter(Boolean).join(", "))}
        >
          <Row wrap justify="space-between" align="baseline" style={styles.head}>
            <Txt kind="label" style={styles.title}>
              {title}
            </Txt>
            <Txt kind="label" weight="800" tabular>
              {figure}
            </Txt>
          </Row>
          {lines.filter(Boolean).map((line) => (
            <Txt key={line} kind="small" color="textMuted" tabular>
              {line}
            </Txt>
          ))}
          {remark && (
            <Txt kind="small" weight="600" color="accent">
              {remark}
            </Txt>
          )}
        </Column>
      ))}
    </Column>
  );
}

const styles = StyleSheet.create({
  entry: { paddingVertical: space.s, borderTopWidth: StyleSheet.hairlineWidth },
  head: { columnGap: space.m },
  // A long name breaks within itself; it never pushes the figure out of the card.
  title: { flexShrink: 1 },
});
