/*
 * Draws what lies over the map: a credit line at the bottom left, a hint pill at the top and two
 * full-size covers, one for loading and one for failure. None of them decides when it is shown;
 * the caller mounts and unmounts them. Colours come through `useThemedStyles(makeStyles)` and
 * follow the theme, while `fixed` holds the styles that need no theme. The hint and the loading
 * cover let touches fall through, whereas the error cover has to take them for its retry button.
 */
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { browser } from "@/platform/browser";
import { Button } from "@/ui/Button";
import { Dot } from "@/ui/Dot";
import { Outcome } from "@/ui/Outcome";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useColor, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type SourceProps = { name: string; label: string; address: string };

/**
 * A failed opening is swallowed: the tap then shows nothing, and no rejected promise is left
 * unhandled. The caption is small, so `hitSlop` widens its touch area by 6 on each side.
 */
const Source = ({ name, label, address }: SourceProps) => (
  <Press
    role="link"
    label={label}
    hitSlop={6}
    onPress={() => void browser.openOutside(address).catch(() => undefined)}
  >
    <Txt kind="caption" color="textMuted" style={fixed.link}>
      {name}
    </Txt>
  </Press>
);

/** Those who made the map: their licences ask for it. */
export function MapAttribution() {
  const styles = useThemedStyles(makeStyles);
  return (
    <View role="group" aria-label="Map attribution" style={styles.attribution}>
      <Source
        name="© OpenStreetMap contributors"
        label="OpenStreetMap copyright and attribution"
        address="https://www.openstreetmap.org/copyright"
      />
      <Txt kind="caption" color="textMuted">
        ·
      </Txt>
      <Source name="OpenFreeMap" label="OpenFreeMap" address="https://openfreemap.org" />
    </View>
  );
}

/**
 * The outer view spans the width and centres the pill, which stays only as wide as its words.
 * `pointerEvents: "none"` on the outer view covers the pill too, so a tap on the hint itself still
 * reaches the map.
 */
export function MapPlacementHint() {
  const styles = useThemedStyles(makeStyles);
  return (
    <View style={styles.hintLine}>
      <View style={styles.hint}>
        <Dot color="skill" />
        <Txt kind="small" weight="600">
          Tap the map to place the venue
        </Txt>
      </View>
    </View>
  );
}

/** Lets touches through: the map can be moved while it loads. */
export function MapLoadingOverlay() {
  const styles = useThemedStyles(makeStyles);
  // `ActivityIndicator` comes from React Native and takes a plain colour value, so the theme's
  // name for it has to be resolved here first.
  const color = useColor();
  return (
    <View
      accessible
      role="progressbar"
      aria-label="Loading the World Max map"
      aria-live="polite"
      style={[styles.cover, styles.loading]}
    >
      <View style={[styles.glyph, styles.busy]}>
        <ActivityIndicator color={color("spinner")} />
      </View>
      <View style={fixed.words}>
        <Txt kind="heading">Loading map</Txt>
        <Txt kind="small" color="textMuted">
          Finding the cabinets around you
        </Txt>
      </View>
    </View>
  );
}

/**
 * Title and advice are constants because each is used twice, once on screen and once in `spoken`;
 * changing them here keeps the two alike.
 */
export function MapErrorOverlay({ onRetry }: { onRetry: () => void }) {
  const styles = useThemedStyles(makeStyles);
  const title = "Map could not load";
  const advice = "Check your connection or map style URL, then try again.";
  return (
    <Outcome isError stay spoken={`${title}. ${advice}`} style={styles.cover}>
      <View style={[styles.glyph, styles.alarm]}>
        <Txt kind="title" color="danger">
          !
        </Txt>
      </View>
      <Txt kind="heading">{title}</Txt>
      <Txt kind="small" color="textMuted" align="center" style={fixed.advice}>
        {advice}
      </Txt>
      <Button label="Try again" accessibilityLabel="Retry loading the map" onPress={onRetry} />
    </Outcome>
  );
}

/**
 * `flexShrink` lets the loading words wrap beside the round glyph instead of running past the edge
 * of the row.
 */
const fixed = StyleSheet.create({
  link: { textDecorationLine: "underline" },
  words: { flexShrink: 1 },
  advice: { maxWidth: 330 },
});

/**
 * `attribution`, `hintLine` and `cover` are absolute, so they place themselves within the parent,
 * which should be the box the map fills. `loading` must come after `cover` in the style array: it
 * turns the column into a row. `glyph` is the shared circle, coloured by `busy` or `alarm`.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    attribution: {
      position: "absolute",
      left: space.s,
      bottom: space.s,
      maxWidth: "96%",
      flexDirection: "row",
      flexWrap: "wrap",
      alignItems: "center",
      alignContent: "center",
      columnGap: space.xs,
      minHeight: 28,
      paddingHorizontal: space.s,
      borderRadius: radius.s,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.borderStrong,
      backgroundColor: theme.card,
    },
    hintLine: {
      position: "absolute",
      top: 10,
      left: space.s,
      right: space.s,
      alignItems: "center",
      pointerEvents: "none",
    },
    hint: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.s,
      minHeight: 38,
      paddingHorizontal: space.m,
      borderRadius: radius.full,
      borderWidth: 1,
      borderColor: theme.borderStrong,
      backgroundColor: theme.card,
    },
    cover: {
      ...StyleSheet.absoluteFill,
      alignItems: "center",
      justifyContent: "center",
      gap: space.m,
      padding: space.l,
      backgroundColor: theme.bg,
    },
    loading: { flexDirection: "row", pointerEvents: "none" },
    glyph: {
      width: 44,
      height: 44,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.full,
    },
    busy: { backgroundColor: theme.accentTint },
    alarm: { backgroundColor: theme.dangerBg, borderWidth: 1, borderColor: theme.dangerBorder },
  });
