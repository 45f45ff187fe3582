import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { StyleSheet } from "react-native";
import type { LiveSessionSummary } from "@/api/records/social";
import { openPlay } from "@/kit/score/playViewer";
import { asRecord, recordsIn } from "@/lib/records";
import { Press } from "@/ui/Press";
import { radius, space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { LiveRecap } from "./LiveRecap";
import { asText } from "./markers";
import { liveSessionQuery } from "./queries";

type PostLiveRecapProps = {
  summary: LiveSessionSummary;
  /** Begins as a bar that opens. */
  collapsible?: boolean;
};

/** What happened in a session that a post tells of, with the heart rates that came in after the post. */
export function PostLiveRecap({ summary, collapsible = false }: PostLiveRecapProps) {
  const styles = useThemedStyles(makeStyles);
  const [expanded, setExpanded] = useState(!collapsible);
  const id = asText(summary.sessionId);
  const hasHeartRate = !!asRecord(summary.hr);
  const isIncomplete = !hasHeartRate && id !== "";
  const { data } = useQuery({ ...liveSessionQuery(id), enabled: expanded && isIncomplete });
  if (expanded) {
    const latest = isIncomplete ? asRecord(data?.summary) : null;
    // The post shows its own text.
    return <LiveRecap summary={{ ...summary, ...latest, postText: "" }} onPlayPress={openPlay} />;
  }
  const { topSongsByScore, topSongsByRating } = summary;
  const plays = [topSongsByScore, topSongsByRating].flatMap(recordsIn);
  if (!plays.length && !hasHeartRate && !id) return null;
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
