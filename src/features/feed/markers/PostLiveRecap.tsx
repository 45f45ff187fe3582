/*
 * Shows a session's recap, either at once or behind a bar that opens it. Opening is also what
 * permits the request for the live session, and only when the post has a session id but no heart
 * rate. The answer is laid over the post's own summary, which is shown until then.
 */
import { useState } from "react";
import { StyleSheet } from "react-native";
import type { LiveSessionSummary } from "@/api/records/social";
import { liveSessionQuery } from "@/kit/live/queries";
import { LiveRecap } from "@/kit/recap/LiveRecap";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { usePageQuery } from "@/ui/usePageQuery";

type PostLiveRecapProps = {
  summary: LiveSessionSummary;
  /** Starts as a bar that expands. */
  collapsible?: boolean;
};

/** The recap of a post's session. Heart rates may have reached the service only after the post was written. */
export function PostLiveRecap({ summary, collapsible = false }: PostLiveRecapProps) {
  const styles = useThemedStyles(makeStyles);
  // The prop counts only on mounting. Nothing here collapses the recap again, so a fresh start
  // needs a remount.
  const [expanded, setExpanded] = useState(!collapsible);
  const id = String(summary.sessionId ?? "");
  const hasHeartRate = !!summary.hr;
  const isIncomplete = !hasHeartRate && id !== "";
  // An answer stays fresh for 300,000 ms, five minutes, so reopening the recap within that time
  // causes no new request.
  const { data } = usePageQuery({
    ...liveSessionQuery(id),
    staleTime: 300_000,
    enabled: expanded && isIncomplete,
  });
  if (expanded) {
    // Spreading false or undefined adds nothing. The merge builds a new object and leaves the
    // cached session untouched.
    const latest = isIncomplete && data?.summary;
    // The post shows its own text.
    return <LiveRecap summary={{ ...summary, ...latest, postText: "" }} />;
  }
  const { topSongsByScore, topSongsByRating } = summary;
  // A session id alone keeps the bar, since opening it may still bring a heart rate.
  if (!topSongsByScore?.length && !topSongsByRating?.length && !hasHeartRate && !id) return null;
  return (
    <Press expanded={false} onPress={() => setExpanded(true)} style={styles.bar}>
      <Txt kind="eyebrow" color="textMuted">
        TOP PLAYS{(hasHeartRate || id) && " · ♥ HEART RATE"}
      </Txt>
      <Txt kind="label" color="textMuted">
        ▾
      </Txt>
    </Press>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    bar: {
      flexDirection: "row",
      alignItems: "center",
      justifyContent: "space-between",
      minHeight: touchSize,
      paddingHorizontal: space.m,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
  });
