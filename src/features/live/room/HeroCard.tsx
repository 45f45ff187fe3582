/*
 * Draws the top card of a room as layers: the picture of the last play, a dark gradient above it,
 * then the session's pills, title, host and newest play. The session state is passed through to
 * the pills, and this card reads the session and the live flag from it. Without a last play, the
 * title and the host still stand.
 */
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { LivePlay } from "@/api/records/live";
import { plural } from "@/lib/labels";
import { readNumber } from "@/lib/numbers";
import { inks, thin } from "@/ui/colors";
import { IconSymbol } from "@/ui/IconSymbol";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { OnDarkGround } from "@/ui/theme";
import { Arrival } from "./Arrival";
import { HostLine } from "./HostLine";
import { NewestPlay } from "./NewestPlay";
import { PlayPicture } from "./PlayPicture";
import { SessionPills, type SessionState } from "./SessionPills";
import { useIsNew } from "./useIsNew";

type HeroCardProps = SessionState & { lastPlay: LivePlay | null | undefined };

/** The top of a room without a video: the song that is played, and who plays it. */
export function HeroCard({ lastPlay, ...state }: HeroCardProps) {
  const { session, isLive } = state;
  // Compared with 0 before it is used as a condition, since a bare 0 would be rendered as text
  // outside a `Txt`, which React Native rejects.
  const cohosts = readNumber(session.cohost_count);
  // The newest play is wrapped in an `Arrival` keyed by its id. Another play therefore mounts a
  // fresh one, while a refresh that brings the same play keeps the mounted one.
  const isNew = useIsNew([lastPlay]);
  // Were `space.l` 16, a window of 390 by 844 would give min(358 * 11 / 16, 506.4), about 246.
  // Turned sideways, 844 by 390 gives min(558.25, 234), so the height sets the limit.
  const { width, height } = useWindowDimensions();
  // At least: large letters may need more. Sideways, the song must not be below the screen.
  const minHeight = Math.min(((width - 2 * space.l) * 11) / 16, 0.6 * height);
  return (
    <OnDarkGround>
      <View style={[styles.card, { minHeight }]}>
        <PlayPicture play={lastPlay} style={StyleSheet.absoluteFill} />
        <View style={[StyleSheet.absoluteFill, styles.shade]} />
        <SessionPills {...state} onPicture />
        <Column gap="s">
          <Txt kind="title" numberOfLines={2} role="heading" style={styles.title}>
            {session.title || "Live session"}
          </Txt>
          <HostLine host={session.host} size={32}>
            {cohosts > 0 && (
              <Row gap="xs" {...spoken(plural(cohosts, "co-host"))} style={styles.cohosts}>
                <IconSymbol name="person.2.fill" size={14} color="amber" />
                <Txt kind="caption" weight="800" color="amber">
                  +{cohosts}
                </Txt>
              </Row>
            )}
          </HostLine>
          {lastPlay && (
            <Arrival key={lastPlay.id} isNew={isNew(lastPlay)} style={styles.newest}>
              <NewestPlay lastPlay={lastPlay} isLive={isLive} />
            </Arrival>
          )}
        </Column>
      </View>
    </OnDarkGround>
  );
}

/**
 * The order of the layers matters: `shade` comes after the picture and before the text, so it
 * darkens the picture alone. It grows from clear at the top to nearly opaque at the bottom, where
 * `space-between` puts the title. `overflow` clips the picture to the round corners.
 */
const styles = StyleSheet.create({
  card: {
    justifyContent: "space-between",
    gap: space.m,
    padding: space.m,
    borderRadius: radius.l,
    overflow: "hidden",
  },
  shade: {
    backgroundImage: "linear-gradient(rgba(0,0,0,0), rgba(0,0,0,0.4) 50%, rgba(10,15,28,0.96))",
    pointerEvents: "none",
  },
  title: { textShadowColor: "rgba(0,0,0,0.7)", textShadowRadius: 8 },
  cohosts: {
    paddingHorizontal: space.s,
    paddingVertical: space.xxs,
    borderRadius: radius.full,
    backgroundColor: thin(inks.amber, 0.16),
  },
  newest: {
    padding: space.s,
    borderRadius: radius.m,
    borderWidth: 1,
    borderColor: "rgba(255,255,255,0.14)",
    backgroundColor: "rgba(10,15,28,0.6)",
  },
});
