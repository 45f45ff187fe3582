/*
 * Draws a chart as a square card, or the back of a card when there is nothing to reveal.
 * `ChartCard` picks the frame: the back, a plain view, or a button when there is a press to
 * handle. `Face` fills that frame with layers, where later ones lie on top: picture, shade,
 * rating, badge and stamp, strike, title. `Face` reads the tier settings itself, so a change there
 * redraws cards whose props stayed the same.
 */
import { memo } from "react";
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { fullImageUrl } from "@/api/images";
import { Picture } from "@/platform/Picture";
import { font, radius, space } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { spokenChart } from "../chart/modes";
import { playsLikeLabel } from "../chart/playsLike";
import { useTierSettings } from "../chart/useTierSettings";
import { CardBack } from "./CardBack";
import { type CardChart, type CardState, modeColor, modeLabel, stampOf } from "./chartCards";

type ChartCardProps = {
  song?: CardChart | null;
  state?: CardState;
  width?: number;
  /** Replaces the state's own stamp; an empty text hides it. */
  label?: string | null;
  titleLines?: number;
  onPress?: () => void;
  /** Says what a press does. */
  hint?: string;
  style?: StyleProp<ViewStyle>;
};

/** A chart as a playing card. A table holds many, so each re-renders only when its own props change. */
export const ChartCard = memo(function ChartCard(props: ChartCardProps) {
  const { song, state = "face", width = 96, onPress, hint, style } = props;
  const styles = useThemedStyles(makeStyles);
  // A missing song wins over the state, so even a "live" card without one shows its back. The back
  // takes neither `onPress` nor `hint`, so it can't be pressed.
  if (!song || state === "back") {
    return (
      <View style={[{ width }, style]}>
        <CardBack size={width} />
      </View>
    );
  }
  // Later styles win, so the order matters: a vetoed card keeps its opacity of 0.45 while pressed,
  // and just the shrinking to 0.98 shows. The caller's style comes last and can override even the
  // size.
  const card = (pressed = false) => [
    styles.card,
    { width, height: width },
    state === "live" && styles.live,
    pressed && styles.pressed,
    state === "vetoed" && styles.vetoed,
    style,
  ];
  // The named props follow the spread, so that the defaults filled in above replace what the
  // caller left undefined.
  const face = <Face {...props} song={song} state={state} width={width} />;
  // Without a press of its own the card lets touches through to what holds it, and `untouchable`
  // comes after the caller's style so that this can't be undone by it. It stays one element for
  // screen readers.
  if (!onPress) {
    return (
      <View accessible style={[card(), styles.untouchable]}>
        {face}
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      accessibilityHint={hint}
      onPress={onPress}
      style={({ pressed }) => card(pressed)}
    >
      {face}
    </Pressable>
  );
});

/**
 * State and width are required here because `ChartCard` has already settled their defaults.
 */
type FaceProps = Pick<ChartCardProps, "label" | "titleLines"> & {
  song: CardChart;
  state: CardState;
  width: number;
};

function Face({ song, state, width, label, titleLines = 2 }: FaceProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const { settings } = useTierSettings();
  // Without a picture the ground layer below stays visible in its place.
  const jacket = fullImageUrl(song.jacket_url);
  // Used both as a key of the theme and as the name of a border style, so a colour that
  // `modeColor` can return needs an entry in `makeStyles`, as `accent` and `danger` have.
  const color = modeColor(song.mode);
  // False when the setting is off, which hides the rating.
  const playsLike = settings.showPlaysLike && playsLikeLabel(song.level, song.plays_like);
  const stamp = stampOf(state, label);
  // A vetoed card names a player beside the badge, which takes the small letters for longer.
  const small = width < 80 || (state === "vetoed" && width <= 100);
  // At the default width of 96 `small` is true just for a vetoed card; below 80 it is true in any
  // state, above 100 in none. The small style comes second in its pair, so its sizes replace the
  // normal ones.
  const badgeText = [styles.badgeText, small && styles.smallBadgeText];
  return (
    <>
      <View style={[StyleSheet.absoluteFill, styles.ground]}>
        {jacket && <Picture source={jacket} fadeMs={140} style={styles.jacket} />}
      </View>
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      {playsLike && (
        <Txt
          allowFontScaling={false}
          numberOfLines={1}
          style={[styles.playsLike, small && styles.smallPlaysLike]}
        >
          ≈ {playsLike}
        </Txt>
      )}
      <View style={[styles.top, small && styles.smallTop]}>
        <View
          {...described(spokenChart(song.mode, song.level))}
          style={[styles.badge, small && styles.smallBadge, styles[color]]}
        >
          {/* The colour itself: the accent's ink for light pages is too dark on this ground. */}
          <Txt allowFontScaling={false} color={theme[color]} style={badgeText}>
            {modeLabel(song.mode)}
          </Txt>
          <Txt allowFontScaling={false} color="#fff" tabular style={badgeText}>
            {song.level}
          </Txt>
        </View>
        {stamp.text !== "" && (
          <View
            style={[
              styles.stamp,
              small && styles.smallStamp,
              styles[`${stamp.tone}Stamp`],
              { maxWidth: width * 0.72 },
            ]}
          >
            <Txt
              allowFontScaling={false}
              numberOfLines={1}
              color={stampColors[stamp.tone]}
              style={[styles.stampText, small && styles.smallStampText]}
            >
              {stamp.text}
            </Txt>
          </View>
        )}
      </View>
      {state === "vetoed" && <View {...described("Vetoed")} style={styles.strike} />}
      <View style={styles.foot}>
        <Txt
          maxFontSizeMultiplier={1.2}
          numberOfLines={titleLines}
          color="#fff"
          style={styles.title}
        >
          {song.title}
        </Txt>
      </View>
    </>
  );
}

/**
 * Text colours by tone. A new tone needs an entry here and a style named after it below, such as
 * `accentStamp`, since the face builds that name from the tone.
 */
const stampColors = { accent: "textOnAccent", neutral: "text", danger: "danger" } as const;

/**
 * Mostly opaque, so that the badge and the rating can be read on a bright picture; both use it.
 */
const darkGround = "rgba(3,8,5,0.82)";

/**
 * A gradient between two equal colours is a flat layer. It lies over the background colour, which
 * lets a see-through tint and a solid ground share one view.
 */
const tint = (color: string) => `linear-gradient(${color}, ${color})`;

/**
 * The `small` styles hold just what differs from their normal ones and don't work alone. The shade
 * is clear down to 28% of the height and nearly black at the bottom, where the white title stands.
 * The strike runs 4 past both sides, and the card's hidden overflow trims it to the edge.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    card: {
      overflow: "hidden",
      borderRadius: radius.s,
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.borderStrong,
      backgroundColor: theme.card,
    },
    live: { borderWidth: 1, borderColor: theme.accent },
    vetoed: { opacity: 0.45 },
    pressed: { opacity: 0.82, transform: [{ scale: 0.98 }] },
    untouchable: { pointerEvents: "none" },
    ground: { backgroundColor: theme.surfaceMuted },
    jacket: { width: "100%", height: "100%" },
    shade: {
      backgroundImage:
        "linear-gradient(rgba(3,8,5,0) 28%, rgba(3,8,5,0.55) 58%, rgba(3,8,5,0.96) 100%)",
    },
    // The stamp gives way to the badge: a chart without its level says little.
    top: {
      position: "absolute",
      top: space.xs,
      left: space.xs,
      right: space.xs,
      flexDirection: "row",
      alignItems: "flex-start",
      justifyContent: "space-between",
      gap: space.xxs,
    },
    smallTop: { top: space.xxs, left: space.xxs, right: space.xxs, gap: 1 },
    badge: {
      flexDirection: "row",
      gap: space.xxs,
      paddingHorizontal: space.xs,
      paddingVertical: space.xxs,
      borderRadius: radius.s,
      borderWidth: 1,
      backgroundColor: darkGround,
    },
    smallBadge: { gap: 1, paddingHorizontal: 1.5, paddingVertical: 1 },
    accent: { borderColor: theme.accent },
    danger: { borderColor: theme.danger },
    badgeText: { ...font.caption, fontWeight: "800" },
    smallBadgeText: { fontSize: 8, lineHeight: 11 },
    playsLike: {
      position: "absolute",
      top: 30,
      left: space.xs,
      paddingHorizontal: space.xxs,
      borderRadius: radius.s / 2,
      overflow: "hidden",
      backgroundColor: darkGround,
      color: "rgba(255,255,255,0.7)",
      fontSize: 8.5,
      lineHeight: 10,
      fontWeight: "600",
    },
    smallPlaysLike: { top: 21, left: space.xxs },
    stamp: {
      flexShrink: 1,
      paddingHorizontal: space.xs,
      paddingVertical: space.xxs,
      borderRadius: radius.s,
    },
    smallStamp: { paddingHorizontal: 1.5, borderRadius: radius.s / 2 },
    stampText: { fontSize: 9, lineHeight: 12, fontWeight: "900", letterSpacing: 0.8 },
    smallStampText: { fontSize: 6.5, lineHeight: 9, letterSpacing: 0 },
    accentStamp: { backgroundColor: theme.accent },
    // These two are tints, which need a ground of their own to be read on any picture.
    neutralStamp: { backgroundColor: theme.card, backgroundImage: tint("rgba(120,145,134,0.32)") },
    dangerStamp: {
      backgroundColor: theme.card,
      backgroundImage: tint(theme.dangerBg),
      borderWidth: StyleSheet.hairlineWidth,
      borderColor: theme.dangerBorder,
    },
    strike: {
      position: "absolute",
      top: "48%",
      left: -4,
      right: -4,
      height: 2,
      backgroundColor: theme.danger,
    },
    foot: { position: "absolute", left: 0, right: 0, bottom: 0, padding: space.xs },
    title: { fontSize: 10, lineHeight: 13, fontWeight: "700" },
  });
