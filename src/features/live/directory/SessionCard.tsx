/*
 * Builds the directory's card for one entry, whose session, host and last play may each be
 * missing. The hero gets the whole entry and draws the upper part; title and host follow, and the
 * song only if there is a play. `memo` skips the card while its `entry` is the same object as
 * before.
 */
import { memo } from "react";
import { StyleSheet } from "react-native";
import type { LiveDirectoryEntry, LivePlay } from "@/api/records/live";
import { displaySongTitle } from "@/i18n/songTitles";
import { t } from "@/i18n/texts";
import { isLive } from "@/kit/live/liveSession";
import { authorName } from "@/kit/people/authorName";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Age } from "@/ui/Age";
import { Avatar } from "@/ui/Avatar";
import { Card } from "@/ui/Card";
import { Column, Row } from "@/ui/Row";
import { Rule } from "@/ui/Rule";
import { Txt } from "@/ui/Txt";
import { onAir, timeOnAir } from "./onAir";
import { SessionHero } from "./SessionHero";

/** A session with its picture, its host and what is played. */
export const SessionCard = memo(({ entry }: { entry: LiveDirectoryEntry }) => {
  const { session, last_play: play } = entry;
  // Without an id there is no room to open, and the card gets no press handler.
  const id = session?.id;
  // An empty title falls back as well, because of `||`.
  const title = session?.title || "Live session";
  // The entry's own host steps in only when the session is missing or names none.
  const host = session?.host ?? entry.host;
  return (
    <Card padded={false} role="link" onPress={id ? () => openPath(links.live(id)) : undefined}>
      <SessionHero entry={entry} />
      <Column gap="s" pad="m">
        <Txt kind="heading" numberOfLines={1}>
          {title}
        </Txt>
        <Row gap="s">
          <Avatar image={host?.avatar} size={22} />
          <Txt kind="small" color="textMuted" numberOfLines={1} style={styles.name}>
            {authorName(host?.username)}
          </Txt>
          {isLive(session) && <Age of={session?.started_at} by={timeOnAir} color={onAir} />}
        </Row>
        {play && (
          <>
            <Rule />
            <Column gap="xxs">
              <Txt kind="eyebrow" color="textDim">
                {t("live.nowPlaying")}
              </Txt>
              <Txt kind="label" numberOfLines={1}>
                {displaySongTitle(play.song_title ?? "")}
                <Txt kind="small" color="textMuted">{` · ${chartOf(play)}`}</Txt>
              </Txt>
            </Column>
          </>
        )}
      </Column>
    </Card>
  );
});

/**
 * A missing part leaves no stray space: "Single" and 17 give "Single 17", and 17 alone gives "17".
 */
const chartOf = ({ mode, level }: LivePlay) => [mode, level].filter(Boolean).join(" ");

/**
 * The name takes all the width that is left, which keeps the time at the right edge and cuts a
 * long name first.
 */
const styles = StyleSheet.create({ name: { flex: 1 } });
