import { useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { spoken } from "@/ui/spoken";
import { Txt, type TxtProps } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import {
  barShare,
  breakLabels,
  type ChartBar,
  joinSubs,
  spaceOut,
  spokenBars,
  targetOf,
  thinOut,
  topOf,
  totalOf,
} from "./bars";

type StackedBarChartProps = {
  /** What the bars show, for screen readers. */
  name: string;
  /** Oldest first. */
  bars: readonly ChartBar[];
  height?: number;
  /** The value above a bar. */
  write?: (value: number) => string;
  /** In place of bars that are all 0. */
  emptyText?: string;
  /** Draws only this many of them, the latest. */
  maxBars?: number;
};

const whole = (value: number) => String(Math.round(value));

/** Bars side by side, as wide as their card. */
export function StackedBarChart(props: StackedBarChartProps) {
  const { name, height = 180, write = whole, emptyText = "Nothing yet", maxBars = 12 } = props;
  const styles = useThemedStyles(makeStyles);
  // Until it is measured, what page and card leave: so it is seldom drawn twice.
  const [width, setWidth] = useState(useWindowDimensions().width - 66);
  const bars = props.bars.slice(-maxBars);
  const top = topOf(bars);
  if (!top) {
    return (
      <View style={styles.empty}>
        <Txt kind="small" color="textDim" align="center">
          {emptyText}
        </Txt>
      </View>
    );
  }
  const slot = width / bars.length;
  const totals = bars.map(totalOf);
  const texts = totals.map((total) => (total > 0 ? write(total) : ""));
  // Without the texts above and below.
  const room = height - 44;
  const heights = totals.map((total) => (total / top) * room);
  const values = thinOut(texts, slot, heights);
  const names = bars.map(({ label }) => label);
  const labels = spaceOut(breakLabels(names, slot), slot);
  const subs = joinSubs(bars);
  return (
    <View
      {...spoken(spokenBars(name, bars, write))}
      style={{ height }}
      // Of a hidden page it is 0.
      onLayout={({ nativeEvent }) => setWidth((now) => Math.round(nativeEvent.layout.width) || now)}
    >
      <View style={styles.plot}>
        {bars.map((bar, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: labels may repeat
          <Bar key={place} bar={bar} value={values[place]} top={top} room={room} />
        ))}
      </View>
      <View style={styles.texts}>
        {labels.map((label, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: labels may repeat
          <View key={place} style={styles.text}>
            <Small>{label}</Small>
          </View>
        ))}
      </View>
      {subs.some(({ sub }) => sub) && (
        <View style={styles.texts}>
          {subs.map(({ sub, count }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: words may repeat
            <View key={place} style={[styles.text, { flex: count }]}>
              {count > 1 && sub !== "" && <View style={styles.bracket} />}
              <Small>{sub}</Small>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

type BarProps = { bar: ChartBar; value?: string; top: number; room: number };

function Bar({ bar, value, top, room }: BarProps) {
  const total = totalOf(bar);
  const height = `${(100 * total) / top}%` as const;
  const target = targetOf(bar);
  const gap = ((target - total) / top) * room;
  // A target right above the bar would strike its value through.
  const marginBottom = gap > -2 && gap < 14 ? gap + 3 : 0;
  return (
    <View style={shapes.slot}>
      <View style={{ marginBottom }}>
        <Small color="textMuted" weight="700">
          {value}
        </Small>
      </View>
      <View style={[shapes.bar, !!bar.faint && shapes.faint, { height }]}>
        {bar.parts.map(
          ({ value, color }, place) =>
            value > 0 && (
              <View
                // biome-ignore lint/suspicious/noArrayIndexKey: the parts have nothing but their place
                key={place}
                // Shares: browsers fill only a part of the bar where these add up to less than 1.
                style={[shapes.part, { flex: value / total, backgroundColor: color }]}
              />
            ),
        )}
      </View>
      {target > 0 && <Target share={target / top} faint={!!bar.faint} />}
    </View>
  );
}

/** A dashed line across the bar, drawn as three: phones dash only whole boxes. */
function Target({ share, faint }: { share: number; faint: boolean }) {
  const { theme } = useTheme();
  // The border sets it off from a bright bar.
  const dash = [shapes.dash, { borderColor: theme.card, backgroundColor: theme.text }];
  return (
    <View style={[shapes.target, faint && shapes.faint, { bottom: `${100 * share}%` }]}>
      <View style={dash} />
      <View style={dash} />
      <View style={dash} />
    </View>
  );
}

/** May be wider than its bar. Doesn't grow, as the bars don't either. */
const Small = ({ children, ...rest }: TxtProps) =>
  !!children && (
    <View style={shapes.small}>
      <Txt
        color="textDim"
        align="center"
        tabular
        allowFontScaling={false}
        {...rest}
        style={{ fontSize: 10, lineHeight: 12 }}
      >
        {children}
      </Txt>
    </View>
  );

const shapes = StyleSheet.create({
  slot: { flex: 1, alignItems: "center", justifyContent: "flex-end" },
  bar: { flexDirection: "column-reverse", width: `${100 * barShare}%`, minWidth: 6, maxWidth: 34 },
  faint: { opacity: 0.45 },
  part: { borderRadius: 2 },
  target: {
    position: "absolute",
    flexDirection: "row",
    justifyContent: "space-between",
    width: "80%",
    maxWidth: 40,
    marginBottom: -2,
  },
  dash: { width: "30%", height: 4, borderWidth: 1 },
  small: { width: 60 },
});

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    empty: { alignItems: "center", justifyContent: "center", minHeight: 72 },
    // Above the highest bar stands its value.
    plot: {
      flex: 1,
      flexDirection: "row",
      paddingTop: 14,
      borderBottomWidth: 1,
      borderColor: theme.border,
    },
    texts: { flexDirection: "row", paddingTop: 2 },
    text: { flex: 1, alignItems: "center" },
    bracket: { width: "90%", height: 1, backgroundColor: theme.borderStrong },
  });
