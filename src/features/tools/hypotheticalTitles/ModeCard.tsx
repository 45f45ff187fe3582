/*
 * Shows one mode's rating, the title it reaches, the distance to the next one and the charts
 * behind it. Closed, the card lists the first few charts as plain rows; open, it hands the whole
 * list to the carousel. That choice is the card's own state, so Singles and Doubles open
 * independently. The ratings and counts are the service's; only the places are numbered here.
 */
import { useState } from "react";
import { LayoutAnimation, StyleSheet, View } from "react-native";
import type { JacketLookup } from "@/api/records/songs";
import type { HypotheticalModeResult } from "@/api/records/tools";
import { fmtNum } from "@/lib/figures";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { ChartCarousel } from "./ChartCarousel";
import { ChartRow } from "./ChartRow";
import { COLLAPSED_CHART_COUNT } from "./figures";

type ModeCardProps = { label: string; result: HypotheticalModeResult; jackets?: JacketLookup };

/** The title reached with the charts of one mode, and the charts that count. */
export function ModeCard({ label, result, jackets }: ModeCardProps) {
  const { pumbility, title, next, top_charts } = result;
  // These are the service's counts, not the length of the list, and the two may differ; pageLabel
  // clamps its range for a list longer than the count. A count left out shows as 0.
  const [counted, rated] = [result.counted_charts ?? 0, result.rated_charts ?? 0];
  // An absent list becomes an empty one, since the closed card slices it.
  const charts = top_charts ?? [];
  // Starts closed: with 30 charts listed and counted, the card draws places 1 to 5 and offers
  // "Show all 30".
  const [expanded, setExpanded] = useState(false);
  const styles = useThemedStyles(makeStyles);
  const toggle = () => {
    // Applies to the next layout change, so it has to come before the state change that causes
    // one.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setExpanded(!expanded);
  };
  // The card's default padding is turned off because the style sets its own. A missing next title
  // is taken as the top of the ladder. Rows keep the order of the service's list, as their place
  // is simply the index plus 1.
  return (
    <Card padded={false} style={styles.card}>
      <Row gap="s" justify="space-between">
        <Txt kind="eyebrow" color="textMuted" role="heading">
          {label}
        </Txt>
        <Txt kind="title" tabular>
          {fmtNum(pumbility, 2)}
        </Txt>
      </Row>
      <View style={styles.title}>
        <Txt kind="heading" color="accent">
          {title?.name}
        </Txt>
        <Txt kind="small" color="textMuted">
          {next ? `${fmtNum(next.remaining, 2)} more for ${next.name ?? ""}` : "Ladder maxed"}
        </Txt>
      </View>
      <Press name={label} expanded={expanded} onPress={toggle} style={styles.toggle}>
        <Txt kind="eyebrow" color="textMuted" style={styles.count}>
          TOP CHARTS · {counted} of {rated} counted
        </Txt>
        <Row gap="xxs">
          <Txt kind="small" weight="700" color="accent">
            {expanded ? "Show less" : `Show all ${counted}`}
          </Txt>
          <IconSymbol name={expanded ? "chevron.up" : "chevron.down"} size={18} color="accent" />
        </Row>
      </Press>
      {expanded ? (
        <ChartCarousel charts={charts} counted={counted} jackets={jackets} />
      ) : (
        <Column gap="m">
          {charts.slice(0, COLLAPSED_CHART_COUNT).map((chart, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place in the list
            <ChartRow key={index} chart={chart} place={index + 1} jackets={jackets} />
          ))}
        </Column>
      )}
    </Card>
  );
}

/**
 * The count takes all the free width and so pushes the show text and its chevron to the right
 * edge.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: { padding: space.m, gap: space.s },
    title: {
      gap: space.xxs,
      padding: space.m,
      borderRadius: radius.m,
      backgroundColor: theme.surfaceMuted,
    },
    toggle: { flexDirection: "row", alignItems: "center", gap: space.s, minHeight: touchSize },
    count: { flex: 1, textTransform: "uppercase" },
  });
