/*
 * Introduces the lab with two explanatory cards and the formula that joins them. Two constant
 * records, one for the mental and one for the physical side, hold the wording and colours, and
 * each is spread into both a card and a pill of the formula, so that a cost looks the same in both
 * places. Nothing here reads the sliders' values: the text is fixed, and only colours change with
 * the theme. The sum shown is the one that simulatePrinciple computes, where totalCost is baseCost
 * plus economyTax.
 */
import { StyleSheet, View } from "react-native";
import { Card } from "@/ui/Card";
import { type Color, inkOf, thin } from "@/ui/colors";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import { type Theme, themes } from "@/ui/themes";
import type { LabSliders } from "./energyModel";
import { CONCEPT_META, ENERGY_COLORS } from "./labTexts";

/** What the sliders stand for. */
export function TheoryFramework() {
  const styles = useThemedStyles(makeStyles);
  return (
    <>
      <Card
        eyebrow="COACH LAB"
        title="Every chart has a mental cost and a physical cost"
        description="Understanding which one is limiting you changes how you train. Use the sliders below to explore how familiarity, efficiency, and fitness interact."
      />
      <GapCard {...mental} />
      <GapCard {...physical} />
      <Column gap="s" align="center" style={styles.formula}>
        <Row gap="s" wrap justify="center">
          <Cost {...physical} />
          <Txt kind="label">+</Txt>
          <Cost {...mental} />
          <Txt kind="label">
            {"= "}
            <Txt kind="label" weight="800">
              Total Energy Cost
            </Txt>
          </Txt>
        </Row>
        <Txt kind="small" color="textMuted" align="center">
          Your reserve must exceed this to clear.
        </Txt>
      </Column>
    </>
  );
}

/**
 * The two colours do different work: color is a raw hex that gets thinned or turned into ink,
 * while light is handed to Pill and Txt as it is. Each concept must be a slider's key, because the
 * bullets take their name and dot colour from CONCEPT_META.
 */
type Gap = {
  color: `#${string}`;
  light: Color;
  kicker: string;
  heading: string;
  sentence: string;
  bullets: readonly { concept: keyof LabSliders; contrast: string }[];
  note: string;
  /** What it adds to a chart's cost. */
  cost: string;
};

/**
 * Declared below the component that uses it, which works because it is read only on rendering,
 * after the module has loaded.
 */
const mental: Gap = {
  color: ENERGY_COLORS.tax,
  light: "ice",
  kicker: "MENTAL",
  heading: "Economy Gap",
  sentence:
    "When you read patterns late or move reactively, the same chart costs extra energy — before fitness even matters.",
  bullets: [
    { concept: "pattern", contrast: "played 100 times vs 1 time" },
    { concept: "movement", contrast: "clean travel vs reactive scrambling" },
  ],
  note: "Improving economy makes the chart cheaper without getting fitter.",
  cost: "Economy Tax",
};

/**
 * Has the amber of BLOCKER_META.physical, so the card matches the verdict of the same name.
 */
const physical: Gap = {
  color: ENERGY_COLORS.reserve,
  light: "yellow",
  kicker: "PHYSICAL",
  heading: "Physical Gap",
  sentence:
    "Some cost is irreducible — more notes at higher speed genuinely demands more raw output from your body.",
  bullets: [
    { concept: "speed", contrast: "capacity to handle the chart's BPM" },
    { concept: "stamina", contrast: "sustaining effort from start to finish" },
  ],
  note: "Closing a physical gap requires consistent play at challenging levels.",
  cost: "Base Cost",
};

/**
 * Takes a whole Gap so that callers can spread the record, but uses just three of its fields.
 */
const Cost = ({ color, light, cost }: Gap) => (
  <Pill color={light} fill={thin(color, 0.08)} border={thin(color, 0.3)}>
    {cost}
  </Pill>
);

/**
 * The concept is the key of a bullet, so one gap can't list the same concept twice.
 */
function GapCard({ color, light, kicker, heading, sentence, bullets, note }: Gap) {
  const { theme } = useTheme();
  // Border, kicker and note use this ink, which depends on the theme. The bullets' dots keep the
  // raw colour of their concept.
  const ink = inkOf(theme, color);
  return (
    <Card style={{ borderColor: thin(ink, 0.25) }}>
      <Column gap="xxs">
        <Txt kind="eyebrow" color={ink}>
          {kicker}
        </Txt>
        <Txt kind="heading" color={light} role="heading">
          {heading}
        </Txt>
      </Column>
      <Txt kind="small">{sentence}</Txt>
      <Column gap="xs">
        {bullets.map(({ concept, contrast }) => (
          <Row key={concept} gap="s" align="flex-start">
            <View style={[dot, { backgroundColor: CONCEPT_META[concept].color }]} />
            <Txt kind="small" color="textMuted" style={{ flex: 1 }}>
              <Txt kind="small" weight="700">
                {CONCEPT_META[concept].label}
              </Txt>
              {` — ${contrast}`}
            </Txt>
          </Row>
        ))}
      </Column>
      {/* On the light theme colours are only just dark enough to be read. */}
      <Txt kind="small" color={ink} style={{ opacity: theme === themes.light ? 1 : 0.75 }}>
        {note}
      </Txt>
    </Card>
  );
}

// In the middle of the first line.
const dot = { width: 8, height: 8, marginTop: 5, borderRadius: radius.full };

/**
 * Kept outside the component so that useThemedStyles gets the same function on each render.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    formula: { padding: space.m, borderRadius: radius.l, backgroundColor: theme.surfaceMuted },
  });
