/*
 * Draws one event of the venue's timeline as a row that leads to the member's profile. Whether it
 * is an arrival decides the badge and the wording, and whether a length of stay may stand under
 * the London time. Without such a length, that place can say that the member is still here.
 */
import { StyleSheet, View } from "react-native";
import type { VenueTimelineEvent } from "@/api/records/venue";
import { authorName } from "@/kit/people/authorName";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { durationLabel } from "@/lib/time/ages";
import { readTime } from "@/lib/time/instants";
import { ukClock } from "@/lib/time/venueClock";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Pill } from "@/ui/Pill";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { space, touchSize } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

/** A member who came or went. */
export function EventRow({ event }: { event: VenueTimelineEvent }) {
  const { user_id, username, avatar, machine_name, occurred_at, active, session_minutes } = event;
  // Whatever isn't "checkin" is treated as a departure.
  const isArrival = event.event_type === "checkin";
  // The minutes may come as text: "95" counts, while undefined, null and "0" all fail the
  // comparison. A departure without a length then falls through to the `active` check, whose `!!`
  // keeps a bare 0 or empty text from being rendered outside a Txt, which React Native doesn't
  // allow.
  const stayed = !isArrival && Number(session_minutes) > 0;
  return (
    <Press role="link" onPress={() => openPath(links.profile({ id: user_id }))} style={styles.row}>
      <PlayerAvatar username={username} image={avatar} size={36} />
      <Column fill gap="xxs">
        <Row gap="s">
          <Txt kind="label" numberOfLines={1} style={styles.name}>
            {authorName(username)}
          </Txt>
          <View style={styles.badge}>
            <Pill color={isArrival ? "accent" : "textMuted"}>{isArrival ? "IN" : "OUT"}</Pill>
          </View>
        </Row>
        <Txt kind="small" color="textMuted" numberOfLines={2}>
          {[isArrival ? "Checked in" : "Checked out", machine_name].filter(Boolean).join(" · ")}
        </Txt>
      </Column>
      <Column align="flex-end">
        <Txt kind="label" tabular>
          {ukClock(readTime(occurred_at)) || "—"}
        </Txt>
        {stayed ? (
          <Txt kind="caption" color="textDim" tabular>
            {durationLabel(session_minutes)}
          </Txt>
        ) : (
          !!active && (
            <Txt kind="caption" weight="800" color="accent">
              HERE NOW
            </Txt>
          )
        )}
      </Column>
    </Press>
  );
}

/**
 * The name may shrink and the badge may not, so a long name is cut short before IN or OUT is
 * squeezed.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: space.m,
    minHeight: touchSize,
    paddingVertical: space.s,
  },
  name: { flexShrink: 1 },
  badge: { flexShrink: 0 },
});
