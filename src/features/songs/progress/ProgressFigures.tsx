/*
 * Draws the figures that phoenix2Progress has worked out: a passed count with its bar, a row of
 * three figures, and a small bar for each mode that has charts. Nothing is counted here. PassedBar
 * serves both the focused total and the modes, and AverageClear wraps Figure to draw a grade
 * beside the score. Texts for screen readers are built apart from the drawn ones, so both need
 * changing together.
 */
import type { ReactNode } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { GradeChip } from "@/kit/grade/GradeChip";
import { formatNumber } from "@/lib/figures";
import { plural } from "@/lib/labels";
import { Dot } from "@/ui/Dot";
import { ProgressBar } from "@/ui/ProgressBar";
import { Column, Row } from "@/ui/Row";
import { font, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import type { ModeFilter } from "../library";
import { type ChartFigures, type Phoenix2Progress, scopes } from "./phoenix2Progress";

type ProgressFiguresProps = { progress: Phoenix2Progress; focusMode: ModeFilter };

/**
 * The top bar and the three figures follow the mode in focus, while the bars at the bottom show
 * all modes with charts. Co-op gets the attempted count as its third figure, because the highest
 * clear is worked out for Singles and Doubles only and would read "None yet".
 */
export function ProgressFigures({ progress, focusMode }: ProgressFiguresProps) {
  // isComplete is false for an empty set, so a view without charts gets neither the success colour
  // nor the "SET COMPLETE" mark.
  const { focused, modes, highest, isComplete } = progress;
  const { theme } = useTheme();
  return (
    <>
      <Row justify="space-between" gap="s">
        <Txt kind="small" color="textMuted">
          <Strong>{focused.passed}</Strong> of <Strong>{focused.total}</Strong>{" "}
          {`${focused.total === 1 ? "chart" : "charts"} passed`}
        </Txt>
        {isComplete && (
          <Txt kind="eyebrow" color="success">
            SET COMPLETE
          </Txt>
        )}
      </Row>
      <PassedBar
        figures={focused}
        color={isComplete ? theme.success : theme.accent}
        label={`${scopes[focusMode]} completion`}
      />
      <Row wrap align="stretch" gap="s">
        <AverageClear {...focused} />
        <Figure caption="REMAINING" name="Remaining" value={focused.remaining} />
        {focusMode === "CoOp" ? (
          <Figure caption="ATTEMPTED" name="Attempted" value={focused.attempted} />
        ) : (
          <Figure caption="HIGHEST CLEAR" name="Highest clear" value={highest} />
        )}
      </Row>
      <Row align="flex-end" gap="m">
        {modes.map((mode) => (
          <Column key={mode.key} fill gap="xs">
            {/* The bar says the same. */}
            <Row wrap style={{ columnGap: space.xs }} aria-hidden>
              <Dot color={mode.color} />
              <Txt kind="caption" weight="700" color="textMuted" numberOfLines={1}>
                {mode.short}
              </Txt>
              <Txt kind="caption" color="textDim" tabular>
                {`${mode.passed}/${mode.total}`}
              </Txt>
            </Row>
            <PassedBar
              figures={mode}
              color={mode.color}
              label={`${mode.label} Phoenix 2 completion`}
            />
          </Column>
        ))}
      </Row>
    </>
  );
}

const Strong = ({ children }: { children: ReactNode }) => (
  <Txt kind="label" weight="800">
    {children}
  </Txt>
);

/**
 * The focused figures can have a total of 0, which then goes in as max; the modes can't, since
 * empty ones are dropped beforehand. With 3 of 12 passed, the bar reads "3 of 12 charts passed".
 */
function PassedBar(props: { figures: ChartFigures; color: string; label: string }) {
  const { passed, total } = props.figures;
  return (
    <ProgressBar
      value={passed}
      max={total}
      height={6}
      color={props.color}
      label={props.label}
      valueText={`${passed} of ${plural(total, "chart")} passed`}
    />
  );
}

type FigureProps = {
  caption: string;
  /** The caption without its capitals and abbreviations, for screen readers. */
  name: string;
  /**
   * Spoken in every case, even when children are drawn in its place, so it must say all that they
   * show.
   */
  value: string | number;
  /**
   * Leaves out the dividing line and its padding on the left.
   */
  first?: boolean;
  /** Drawn in place of the value itself. */
  children?: ReactNode;
};

/**
 * The spoken text joins name and value, as in "Remaining: 12". Children replace only the drawn
 * value, and null or undefined children fall back to it.
 */
function Figure({ caption, name, value, first, children }: FigureProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <View {...spoken(`${name}: ${value}`)} style={[styles.figure, !first && styles.divided]}>
      <Txt kind="eyebrow" color="textDim" numberOfLines={1} style={styles.caption}>
        {caption}
      </Txt>
      {children ?? (
        <Txt kind="heading" tabular numberOfLines={1} adjustsFontSizeToFit>
          {value}
        </Txt>
      )}
    </View>
  );
}

/**
 * Below a window width of 350 the grade chip stands above the score instead of beside it.
 */
function AverageClear({ averageScore, averageGrade }: ChartFigures) {
  const isNarrow = useWindowDimensions().width < 350;
  // Shared by both returns, so that the empty and the filled figure keep the same caption and
  // place in the row.
  const caption = { caption: "AVG CLEAR", name: "Average clear", first: true };
  // Null means that nothing is passed. An average of 0 is a real result, from passed charts
  // without scores, and still gets its grade, so a falsy test would be wrong here.
  if (averageScore === null) return <Figure {...caption} value="—" />;
  const score = formatNumber(averageScore);
  const Line = isNarrow ? Column : Row;
  // The chip and the score are two elements but are spoken as one value. The chip keeps its size,
  // and the score shrinks to fit beside it.
  return (
    <Figure {...caption} value={`${score}, grade ${averageGrade}`}>
      <Line gap="xs" align={isNarrow ? "flex-start" : "baseline"}>
        <GradeChip grade={averageGrade} score={averageScore} style={{ flexShrink: 0 }} />
        <Txt
          kind="heading"
          tabular
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.72}
          style={{ flexShrink: 1, fontSize: font.label.fontSize }}
        >
          {score}
        </Txt>
      </Line>
    </Figure>
  );
}

/**
 * Built from the theme because the divider's colour depends on it.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    // Each takes the width its words need, then its share of the rest. Large letters move the last one to a second line.
    figure: { flexGrow: 1, flexShrink: 1, minWidth: 0, gap: space.xxs },
    divided: {
      paddingLeft: space.s,
      borderLeftWidth: StyleSheet.hairlineWidth,
      borderLeftColor: theme.borderStrong,
    },
    caption: { fontSize: 9, letterSpacing: 0.6 },
  });
