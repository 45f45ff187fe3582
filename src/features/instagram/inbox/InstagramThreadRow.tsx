/*
 * Draws one conversation as a pressable row: picture, name, last message, the team's marks and the
 * age. The unread count sets the tone of the whole row, from the weight of the title and the tint
 * to the color of the preview and the age. The corner under the age holds at most one sign, and
 * the first that applies wins: unread count, resolved, then the lock for a thread that can't be
 * answered.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { InstagramThread } from "@/api/records/instagram";
import { CountBadge } from "@/kit/channels/CountBadge";
import { PictureMark } from "@/kit/channels/PictureMark";
import { authorName } from "@/kit/people/authorName";
import { weekAge } from "@/lib/time/ages";
import { Age } from "@/ui/Age";
import type { Color } from "@/ui/colors";
import type { IconName } from "@/ui/glyphs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { Said } from "@/ui/Said";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { InstagramAvatar } from "../conversation/InstagramAvatar";
import { customerTitle } from "../conversation/rules";

type InstagramThreadRowProps = {
  thread: InstagramThread;
  onPress: (thread: InstagramThread) => void;
};

/** One customer, with what the administrators have to know before they answer. */
export const InstagramThreadRow = memo(function InstagramThreadRow(props: InstagramThreadRowProps) {
  // The memo skips a render only while thread and onPress are the same objects as before. A
  // changed thread therefore has to arrive as a new object, as withThreadRead makes one; a count
  // changed in place would not be drawn.
  const { thread, onPress } = props;
  const styles = useThemedStyles(makeStyles);
  const title = customerTitle(thread);
  // A null or missing count means nothing is unread. In the same spirit, a missing can_reply
  // counts as true further down, so the lock needs a clear no from the service.
  const unread = thread.unread_count ?? 0;
  const isUnread = unread > 0;
  // An empty preview falls back as well, not just a missing one. The "You: " for outbound messages
  // is put before either, so "See you" becomes "You: See you".
  const preview = thread.last_message_preview || "Instagram conversation";
  return (
    <Press onPress={() => onPress(thread)} style={[styles.row, isUnread && styles.unread]}>
      <View aria-hidden>
        <InstagramAvatar profilePictureUrl={thread.profile_picture_url} label={title} size={46} />
        <PictureMark icon="camera.fill" />
      </View>
      <Column fill gap="xxs">
        <Row gap="xs">
          <Txt weight={isUnread ? "800" : "600"} numberOfLines={1} style={styles.title}>
            {title}
          </Txt>
          {!!thread.is_verified && (
            <Sign icon="checkmark.circle.fill" words="verified" color="skill" />
          )}
        </Row>
        <Txt kind="small" color={isUnread ? "text" : "textMuted"} numberOfLines={1}>
          {thread.last_message_direction === "outbound" ? `You: ${preview}` : preview}
        </Txt>
        <Signals thread={thread} />
      </Column>
      <Column gap="xs" align="flex-end">
        <Age of={thread.last_message_at} by={weekAge} color={isUnread ? "accent" : undefined} />
        {isUnread ? (
          <CountBadge count={unread} most={9} />
        ) : thread.workflow_status === "resolved" ? (
          <Sign icon="checkmark.circle.fill" words="resolved" color="success" />
        ) : (
          !(thread.can_reply ?? true) && (
            <Sign icon="lock.fill" words="can’t be answered now" color="textDim" />
          )
        )}
      </Column>
    </Press>
  );
});

type SignProps = { icon: IconName; words: string; color: Color };

/**
 * Pairs an icon with words of the same meaning, such as the lock with "can’t be answered now",
 * because the icon by itself has no text.
 */
const Sign = ({ icon, words, color }: SignProps) => (
  <View>
    <IconSymbol name={icon} size={15} color={color} />
    <Said words={words} />
  </View>
);

/** The team's own marks, the most important first: the line is cut where the room ends. */
function Signals({ thread }: { thread: InstagramThread }) {
  const { assigned_admin: owner, linked_user: member, priority, is_snoozed, tags } = thread;
  return (
    <Txt kind="caption" weight="700" color="textDim" numberOfLines={1}>
      <Txt kind="caption" weight="700" color={owner ? "accent" : "textDim"}>
        {owner ? authorName(owner.username, "admin") : "UNASSIGNED"}
      </Txt>
      {member && `${gap}TAVORO · ${authorName(member.username)}`}
      {(priority === "high" || priority === "urgent") && (
        <Txt kind="caption" weight="800" color={priority === "high" ? "accent" : "danger"}>
          {gap + priority.toUpperCase()}
        </Txt>
      )}
      {!!is_snoozed && `${gap}SNOOZED`}
      {!!tags?.[0] && `${gap}#${tags[0]}`}
    </Txt>
  );
}

/**
 * Two en spaces. The marks are pieces of one text, where a row's gap doesn't apply. Each optional
 * mark brings its own space in front, so one that is absent leaves no hole.
 */
const gap = "\u2002\u2002";

/**
 * The title may shrink, which React Native doesn't do by default. A long name is cut to make room
 * for the verified sign instead of pushing it out of the row.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    row: {
      flexDirection: "row",
      alignItems: "center",
      gap: space.m,
      marginHorizontal: space.s,
      marginBottom: space.xxs,
      padding: space.s,
      borderRadius: radius.l,
    },
    unread: { backgroundColor: theme.accentTint },
    title: { flexShrink: 1 },
  });
