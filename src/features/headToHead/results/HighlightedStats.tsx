/*
 * Lists four headline figures, one row each, with the label between the two players' values. Plain
 * figures are formatted by written, while competitive levels pass through CompetitiveStatRow,
 * which adds a letter and a grade. Both ways end in StatRow, which does the drawing and takes
 * finished text, so what a missing value looks like is settled before it gets there.
 */
import { StyleSheet, View } from "react-native";
import { t } from "@/i18n/texts";
import { formatNumber } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { type Color, markOf, thin } from "@/ui/colors";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import type { Comparison, ReachedLevel, Sides } from "../comparison";

const singles = "#fb7185";
const doubles = "double";

/**
 * Doubles as a signal: StatRow compares a value with it to decide whether to fade the cell, so
 * whoever has nothing to show must pass exactly this text.
 */
const nothing = "—";

/** The figures that players are known by. */
export function HighlightedStats({ comparison }: { comparison: Comparison }) {
  const { pumbility, singlesPumbility, singlesLevel, doublesLevel } = comparison;
  return (
    <Card title={t("rival.highlightedStats")}>
      <StatRow label="Pumbility" tint="accent" {...written(pumbility)} />
      <StatRow label="Singles Pumbility" tint={singles} {...written(singlesPumbility)} />
      <CompetitiveStatRow label="Singles competitive" prefix="S" tint={singles} {...singlesLevel} />
      <CompetitiveStatRow label="Doubles competitive" prefix="D" tint={doubles} {...doublesLevel} />
    </Card>
  );
}

/**
 * Moves from sides to positions: `a` is on the left and `b` on the right. A figure of 0 is written
 * as a number here, not as the dash.
 */
const written = ({ a, b }: Sides<number>) => ({
  left: formatNumber(a, 0),
  right: formatNumber(b, 0),
});

type StatRowProps = {
  label: string;
  left: string;
  right: string;
  /** After the figures, in smaller type. */
  grades?: Sides<string>;
  tint: Color;
};

function StatRow({ label, left, right, grades, tint }: StatRowProps) {
  const { theme } = useTheme();
  // One ink, worked out from the theme and the tint, colours the border, the values and the label
  // of a row.
  const { ink } = markOf(theme, tint);
  // The border is the same ink, thinned to a third. A grade is added only when there is one, so
  // plain figures and empty grades leave no trailing space on screen.
  const cell = (value: string, grade?: string) => (
    <View style={[styles.cell, { borderColor: thin(ink, 1 / 3) }]}>
      <Txt
        kind="label"
        weight="800"
        color={ink}
        align="center"
        tabular
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
        style={value === nothing && styles.missing}
      >
        {value}
        {!!grade && <Txt kind="caption" weight="800" color={ink}>{` ${grade}`}</Txt>}
      </Txt>
    </View>
  );
  return (
    <Row gap="s" {...spoken(`${label}: ${left} ${grades?.a ?? ""}, ${right} ${grades?.b ?? ""}`)}>
      {cell(left, grades?.a)}
      <Txt
        kind="small"
        weight="700"
        color={ink}
        align="center"
        numberOfLines={2}
        style={styles.label}
      >
        {label}
      </Txt>
      {cell(right, grades?.b)}
    </Row>
  );
}

type CompetitiveStatRowProps = Pick<StatRowProps, "label" | "tint"> &
  Sides<ReachedLevel> & { prefix: string };

function CompetitiveStatRow({ a, b, prefix, ...row }: CompetitiveStatRowProps) {
  // Level 0 means that the player has none: with the prefix "S", 18 becomes "S18" and 0 becomes
  // the dash.
  const level = ({ level }: ReachedLevel) => (level ? prefix + level : nothing);
  // A grade is dropped along with a missing level, so that it never stands beside the dash.
  const grade = ({ level, grade }: ReachedLevel) => (level ? grade : "");
  return (
    <StatRow {...row} left={level(a)} right={level(b)} grades={{ a: grade(a), b: grade(b) }} />
  );
}

const styles = StyleSheet.create({
  cell: {
    flex: 1,
    minWidth: 0,
    justifyContent: "center",
    minHeight: 36,
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderRadius: radius.s,
  },
  label: { flex: 1.4 },
  missing: { opacity: 0.45 },
});
