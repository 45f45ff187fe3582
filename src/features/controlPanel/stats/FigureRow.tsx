import { StyleSheet } from "react-native";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type FigureRowProps = {
  title: string;
  /** The figure that counts. */
  figure: string;
  /** What else there is to know, a line each. */
  lines: readonly (string | false | undefined)[];
  /** A last line that stands out. */
  remark?: string;
};

/** One entry of a list, with its main figure beside its name. */
export function FigureRow({ title, figure, lines, remark }: FigureRowProps) {
  const { theme } = useTheme();
  return (
    <Column gap="xxs" style={[styles.row, { borderBottomColor: theme.border }]}>
      <Row wrap justify="space-between" align="baseline" style={styles.head}>
        <Txt kind="label" style={styles.title}>
          {title}
        </Txt>
        <Txt kind="label" weight="800" tabular>
          {figure}
        </Txt>
      </Row>
      {lines.map(
        (line) =>
          !!line && (
            <Txt key={line} kind="small" color="textMuted" tabular>
              {line}
            </Txt>
          ),
      )}
      {remark && (
        <Txt kind="small" weight="600" color="accent">
          {remark}
        </Txt>
      )}
    </Column>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: space.s, borderBottomWidth: StyleSheet.hairlineWidth },
  head: { columnGap: space.m },
  // A long name breaks within itself; it never pushes the figure out of the card.
  title: { flexShrink: 1 },
});
