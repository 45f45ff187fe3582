/*
 * Draws a bar with arrows for the previous and next level, a pill in the middle that changes the
 * mode when pressed, and a settings button. The card keeps no choice of its own: mode, level and
 * passes come in as props, and each press calls back to the parent.
 */
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { t } from "@/i18n/texts";
import { Card } from "@/ui/Card";
import { inkOf } from "@/ui/colors";
import { IconButton } from "@/ui/IconButton";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { described } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { TIER_MODES, type TierMode } from "./modes";

type PickerCardProps = {
  mode: TierMode;
  level: number | undefined;
  /** "12/40" */
  passes: string | undefined;
  /**
   * Adds a spinner to the pill; the old values stay visible and the buttons keep working.
   */
  isRefreshing: boolean;
  /** Missing at the ends of the levels. */
  onPrevious: (() => void) | undefined;
  onNext: (() => void) | undefined;
  /**
   * The whole pill triggers this, including the level and the passes.
   */
  onCycleMode: () => void;
  onOpenSettings: () => void;
};

/** Chooses the mode and level of the tier list. */
export function PickerCard(props: PickerCardProps) {
  // The dash stands in only for an undefined level, and is also what the pill's label then says.
  const { mode, level = "—", passes, isRefreshing, onPrevious, onNext } = props;
  const { theme } = useTheme();
  // mode must be a key of TIER_MODES, which supplies both the name and the colour.
  const { label, color } = TIER_MODES[mode];
  // The mode's colour is used as it is for the stripe, while the text and the spinner take this
  // variant worked out for the theme.
  const ink = inkOf(theme, color);
  // Stays falsy without passes, which drops it from the label and hides the count. With "12/40"
  // the drawn text is just that, and the word for passed is only spoken.
  const passed = passes && `${passes} ${t("tiers.passed")}`;
  // A missing callback both disables its arrow and fades it, so the arrows keep their place at the
  // ends of the levels. The pill's background appends 1f to the colour as an alpha of 31/255,
  // about 12%, which works only if the colour is a six-digit hex value.
  return (
    <Card padded={false} style={styles.card}>
      <IconButton
        icon="chevron.left"
        label={t("songs.previousLevel")}
        disabled={!onPrevious}
        onPress={onPrevious}
        style={!onPrevious && styles.atEnd}
      />
      <Press
        label={[`${label} ${level}`, passed].filter(Boolean).join(", ")}
        onPress={props.onCycleMode}
        style={[styles.pill, { backgroundColor: `${color}1f` }]}
      >
        <View style={[styles.stripe, { backgroundColor: color }]} />
        <Txt
          kind="label"
          weight="800"
          color={ink}
          maxFontSizeMultiplier={1.1}
          numberOfLines={1}
          style={styles.mode}
        >
          {label}
        </Txt>
        <Txt kind="title" maxFontSizeMultiplier={1.1} tabular>
          {level}
        </Txt>
        {passed && (
          <Txt
            {...described(passed)}
            kind="small"
            color="textMuted"
            maxFontSizeMultiplier={1.3}
            numberOfLines={1}
            tabular
            style={styles.passes}
          >
            {passes}
          </Txt>
        )}
        {isRefreshing && <ActivityIndicator size="small" color={ink} style={styles.spinner} />}
      </Press>
      <IconButton
        icon="chevron.right"
        label={t("songs.nextLevel")}
        disabled={!onNext}
        onPress={onNext}
        style={!onNext && styles.atEnd}
      />
      <IconButton
        icon="slider.horizontal.3"
        label={t("tiers.settings")}
        onPress={props.onOpenSettings}
      />
    </Card>
  );
}

/**
 * The pill takes the width that the buttons leave. When it gets tight, the mode's name shrinks and
 * the passes keep their full width. Hiding the overflow cuts the stripe to the pill's rounded
 * corners.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    padding: space.xs,
    // In line with the charts below.
    marginHorizontal: -space.xs,
    borderWidth: StyleSheet.hairlineWidth,
  },
  atEnd: { opacity: 0.25 },
  pill: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: space.s,
    minHeight: touchSize,
    paddingHorizontal: space.s,
    borderRadius: radius.s,
    overflow: "hidden",
  },
  stripe: { position: "absolute", left: 0, top: 0, bottom: 0, width: 3 },
  mode: { flexShrink: 1 },
  // Half a figure would be another one.
  passes: { flexShrink: 0 },
  // Beside the text, which would otherwise move with every refresh.
  spinner: { position: "absolute", right: space.xs, transform: [{ scale: 0.7 }] },
});
