/*
 * Shows the state of a session as a row of small pills: one for live, ending or ended, one for
 * viewers and one for the time. SessionPills decides which facts appear, while the two private
 * components draw them in a shared pill style. Ending outranks live throughout, since a session
 * can still be live while its end is being written.
 */
import type { ReactNode } from "react";
import { ActivityIndicator, Animated, StyleSheet, View, type ViewStyle } from "react-native";
import type { LiveSession } from "@/api/records/live";
import { usePulse } from "@/kit/cards/usePulse";
import { timeLive } from "@/kit/live/liveSession";
import { useReduceMotion } from "@/platform/reduceMotion";
import { inks } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

/**
 * Shared with the card below the video, which passes the whole state on to the pills.
 */
export type SessionState = {
  session: LiveSession;
  isLive: boolean;
  isEnding: boolean;
  /** In ms, if it is known. */
  duration?: number;
};

type SessionPillsProps = SessionState & {
  /** With more to tell, and readable on any picture. */
  onPicture?: boolean;
  align?: "flex-end";
};

/** Whether a session runs, how many watch it, and for how long it has been going on. */
export function SessionPills(props: SessionPillsProps) {
  const { session, isLive, isEnding, duration, onPicture, align } = props;
  const { viewer_count: viewers, viewer_peak: peak } = session;
  // The peak is worth telling only above the present count: 12 viewers with a peak of 30 read "12
  // · 30 peak", but with a peak of 12 just "12".
  const hasPeak = onPicture && typeof peak === "number" && peak > (viewers ?? 0);
  // Off a picture this is falsy, which style lists skip, so the pill keeps its themed background.
  const ground = onPicture && { backgroundColor: "rgba(5,8,6,0.72)" };
  // Its label is "just started", which no ended session has.
  const isTooShort = !isLive && duration !== undefined && duration < 60_000;
  // Viewers are tested by type, not truth, so a count of 0 still gets a pill; an unknown count
  // gets none. For the time, 45,000 ms shows while live but not after the end, and 60,000 ms shows
  // in both cases.
  return (
    <Row wrap gap="xs" justify={align}>
      <StatePill isLive={isLive} isEnding={isEnding} ground={ground} />
      {isLive && !isEnding && typeof viewers === "number" && (
        <FactPill
          ground={ground}
          words={`${viewers} watching${hasPeak ? `, ${peak} at the peak` : ""}`}
        >
          <IconSymbol name="eye.fill" size={13} color="textMuted" />
          <Txt kind="caption" weight="800" tabular>
            {viewers}
            {hasPeak && ` · ${peak} peak`}
          </Txt>
        </FactPill>
      )}
      {duration !== undefined && !isTooShort && (
        <FactPill ground={ground} words={timeLive(duration)}>
          <Txt kind="caption" weight="800" color="green" tabular>
            {timeLive(duration)}
          </Txt>
        </FactPill>
      )}
    </Row>
  );
}

type Ground = { ground?: ViewStyle | false };

type FactPillProps = Ground & { words: string; children: ReactNode };

/**
 * Takes its spoken words apart from its children, because "12 · 30 peak" beside an eye icon tells
 * a listener less than "12 watching, 30 at the peak".
 */
function FactPill({ ground, words, children }: FactPillProps) {
  const styles = useThemedStyles(makeStyles);
  return (
    <View {...spoken(words)} style={[styles.pill, ground]}>
      {children}
    </View>
  );
}

type StatePillProps = Ground & Pick<SessionState, "isLive" | "isEnding">;

function StatePill({ isLive, isEnding, ground }: StatePillProps) {
  const styles = useThemedStyles(makeStyles);
  // False as soon as the end is under way, which swaps the dot for the spinner and stops the
  // pulse.
  const isOnAir = isLive && !isEnding;
  const isStill = useReduceMotion();
  // With reduced motion the dot is still drawn, but its pulse isn't switched on.
  const pulse = usePulse(isOnAir && !isStill);
  // Runs against the pulse: 0 gives full opacity, 0.5 gives 0.675 and 1 gives 0.35, so the dot
  // dims without disappearing.
  const opacity = pulse.interpolate({ inputRange: [0, 1], outputRange: [1, 0.35] });
  // Later styles win, so the red or emerald of a running session covers the ground for pictures.
  // An ended session has no colour of its own and shows that ground or the theme's.
  return (
    <View style={[styles.pill, ground, isEnding ? styles.ending : isLive && styles.live]}>
      {isEnding && <ActivityIndicator size={10} color={dark} />}
      {isOnAir && <Animated.View style={[styles.dot, { opacity }]} />}
      <Txt
        kind="caption"
        weight="900"
        color={isEnding ? dark : isLive ? "#ffffff" : "textMuted"}
        style={styles.state}
      >
        {isEnding ? "ENDING" : isLive ? "LIVE" : "ENDED"}
      </Txt>
    </View>
  );
}

/**
 * Declared after the component that uses it, which works because it is read at render time, when
 * the module has been evaluated.
 */
const dark = "#052e1c";

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    pill: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.xs,
      minHeight: 24,
      paddingHorizontal: space.s,
      borderRadius: radius.full,
      backgroundColor: theme.surfaceMuted,
    },
    live: { backgroundColor: "#dc2626" },
    ending: { backgroundColor: inks.emerald },
    dot: { width: 7, height: 7, borderRadius: radius.full, backgroundColor: "#ffffff" },
    state: { letterSpacing: 0.8 },
  });
