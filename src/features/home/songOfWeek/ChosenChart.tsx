/*
 * Shows the chosen chart with its jacket, title and label, and below it the challenge checkbox and
 * the caption field. Values and changes go through the form object of usePickForm, so nothing is
 * kept here. The Change button sets the form's chart to null and does no more; offering a new
 * choice is up to the parent.
 */
import { StyleSheet } from "react-native";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/Card";
import { Field } from "@/ui/Field";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { ChallengeBox } from "./ChallengeBox";
import { type ChartChoice, choiceLabel } from "./charts";
import type { usePickForm } from "./usePickForm";

/**
 * The chart comes beside the form and can't be null, so the parent has to make sure that one is
 * chosen before it draws this.
 */
type ChosenChartProps = { chart: ChartChoice; form: ReturnType<typeof usePickForm> };

/** The chosen chart, and what the player has to say about it. */
export function ChosenChart({ chart, form }: ChosenChartProps) {
  // What `toggle` and `bind` return is spread into the two inputs, so it has to supply what they
  // still lack; for the checkbox that is `on`, `onChange` and `disabled`. The caption ends at 280
  // characters, a limit that the placeholder repeats, so both have to change together.
  return (
    <Column gap="m" style={styles.form}>
      <Card style={styles.card}>
        <Row gap="m" align="flex-start">
          <ChartJacket
            jacketUrl={chart.jacket_url}
            mode={chart.mode}
            level={chart.level}
            size="wide"
          />
          <Column fill gap="xxs">
            <Row justify="space-between" wrap>
              <Txt kind="eyebrow" color="accent">
                SELECTED
              </Txt>
              <Button
                small
                variant="text"
                label="Change"
                accessibilityLabel="Change the chart"
                onPress={() => form.edit({ chart: null })}
              />
            </Row>
            <Txt kind="heading" numberOfLines={1}>
              {chart.title}
            </Txt>
            {!!chart.artist && (
              <Txt kind="small" color="textMuted" numberOfLines={1}>
                {chart.artist}
              </Txt>
            )}
            <Txt kind="label" tabular>
              {choiceLabel(chart)}
            </Txt>
          </Column>
        </Row>
      </Card>
      <ChallengeBox chart={choiceLabel(chart)} {...form.toggle("isChallenge")} />
      <Field
        multiline
        label="Caption (optional)"
        placeholder="Why this one? (max 280 chars)"
        maxLength={280}
        {...form.bind("caption")}
      />
    </Column>
  );
}

const styles = StyleSheet.create({ form: { paddingBottom: space.m }, card: { padding: space.m } });
