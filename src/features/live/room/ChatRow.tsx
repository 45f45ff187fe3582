/*
 * Draws one chat message in one of three forms, chosen by `ChatRow` from its content. `SongLine`
 * works mainly from the payload that was read out of the message, and `TextLine` from the message
 * itself, to which it adds the host's badge and a menu for the message. A plain note of the
 * service is short enough to be drawn on the spot.
 */
import { StyleSheet, View } from "react-native";
import type { Id } from "@/api/address";
import type { LiveChatMessage } from "@/api/records/live";
import { displaySongTitle } from "@/i18n/songTitles";
import { ChartJacket } from "@/kit/chart/ChartJacket";
import { GradeChip } from "@/kit/grade/GradeChip";
import {
  getStructuredSongPayload,
  messageTypeOf,
  type StructuredSongPayload,
} from "@/kit/live/liveSession";
import { ContentMenuButton } from "@/kit/moderation/ContentMenuButton";
import { excerptOf } from "@/kit/moderation/reportTarget";
import { authorName } from "@/kit/people/authorName";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { fmtNum } from "@/lib/figures";
import { Pill } from "@/ui/Pill";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type ChatRowProps = { message: LiveChatMessage; hostUserId: Id | undefined };

/** A line of the chat: a song, a note of the service, or what somebody has written. */
export function ChatRow({ message, hostUserId }: ChatRowProps) {
  // Comes before the test of `is_system`, so a message of the service that carries a song is drawn
  // as a song and not as a note.
  const song = getStructuredSongPayload(message);
  if (song) return <SongLine message={message} song={song} />;
  if (message.is_system) {
    return (
      <Txt kind="small" color="textDim" align="center" numberOfLines={2} style={styles.system}>
        · {message.message}
      </Txt>
    );
  }
  return <TextLine message={message} hostUserId={hostUserId} />;
}

/**
 * A play has no entry, as `SongLine` puts no label above it.
 */
const songLabels = new Map([
  ["request", "REQUEST"],
  ["request_fulfilled", "REQUEST HIT"],
  ["request_queue", "QUEUED"],
  ["vote_result", "VOTE"],
]);

type SongLineProps = { message: LiveChatMessage; song: StructuredSongPayload };

function SongLine({ message, song }: SongLineProps) {
  const themed = useThemedStyles(makeStyles);
  const { songTitle, mode, level, jacketUrl, grade, score, performer } = song;
  // Grade and score belong to plays; other types show a label instead. A score of 0 counts as
  // none: with a grade the chip still appears, but no number beside it.
  const type = messageTypeOf(message);
  // The service's own name isn't worth showing, so it becomes empty and the line of the name is
  // left out unless there is a performer.
  const author = message.username === "System" ? "" : message.username;
  // Whoever played comes before whoever posted the line.
  const name = performer || author;
  return (
    <Row gap="m" style={themed.song}>
      <ChartJacket size="xs" jacketUrl={jacketUrl} mode={mode} level={level} />
      <Column fill>
        {type !== "play" && (
          <Txt kind="eyebrow" color="amber">
            {songLabels.get(type)}
          </Txt>
        )}
        <Row gap="s">
          <Txt kind="label" weight="700" numberOfLines={1} style={styles.title}>
            {displaySongTitle(songTitle)}
          </Txt>
          {type === "play" && (score > 0 || grade) && (
            <GradeChip grade={grade} score={score} style={styles.whole} />
          )}
          {type === "play" && score > 0 && (
            <Txt kind="small" weight="700" color="sky" tabular>
              {fmtNum(score)}
            </Txt>
          )}
        </Row>
        {!!name && (
          <Txt kind="caption" color="textMuted" numberOfLines={1}>
            {authorName(name)}
          </Txt>
        )}
      </Column>
    </Row>
  );
}

function TextLine({ message, hostUserId }: ChatRowProps) {
  const { id, user_id, username, avatar, skill_title } = message;
  // Ids are compared as strings, so 7 and "7" match. The test of `user_id` is needed because a
  // missing author and an unknown host would both become "undefined", and the author would pass as
  // the host.
  const isHost = !!message.is_host || (!!user_id && String(user_id) === String(hostUserId));
  // The menu's target gets `undefined` for a missing owner id or name, not the text "undefined" or
  // an empty string.
  return (
    <Row gap="s" align="flex-start">
      <PlayerAvatar username={username} image={avatar} size={28} />
      <Column fill>
        <Row gap="xs">
          <Txt
            kind="small"
            weight="700"
            color={isHost ? "amber" : "textMuted"}
            numberOfLines={1}
            style={styles.title}
          >
            {authorName(username)}
          </Txt>
          {isHost && (
            <View style={styles.whole}>
              <Pill color="amber">HOST</Pill>
            </View>
          )}
          {!!skill_title && (
            <Txt kind="caption" color="textDim" numberOfLines={1} style={styles.skill}>
              {skill_title}
            </Txt>
          )}
        </Row>
        <Txt kind="body">{message.message}</Txt>
      </Column>
      <ContentMenuButton
        size={14}
        accessibilityLabel="More options for this message"
        target={{
          type: "live_message",
          id,
          ownerId: user_id ? String(user_id) : undefined,
          ownerUsername: username || undefined,
          excerpt: excerptOf(message.message),
          source: "live-chat",
        }}
      />
    </Row>
  );
}

/**
 * In a tight row `title` and `skill` give way, while `whole` keeps the grade chip and the host's
 * badge at full width. The auto margin moves the skill title to the right edge.
 */
const styles = StyleSheet.create({
  system: { fontStyle: "italic" },
  title: { flexShrink: 1 },
  whole: { flexShrink: 0 },
  skill: { flexShrink: 1, marginLeft: "auto" },
});

/**
 * Kept apart from `styles` because these colours follow the theme.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    song: {
      padding: space.s,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
  });
