/*
 * Draws one entry of the story strip: a status bubble on top, then an avatar in a ring with the
 * name under it, and a plus button if the entry is the viewer's own. Everything shown is derived
 * from the `circle` on each render, so no state is kept here. `StoryCircle` decides which of its
 * two callbacks each part gets, by whether the circle is the viewer's own and whether it has
 * stories. `StatusBubble` receives only the finished values and decides whether it shows at all.
 */
import { StyleSheet, View } from "react-native";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { displayUsername } from "@/kit/people/systemAccount";
import { colorOf } from "@/ui/colors";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { type Circle, getNoteContent } from "./circles";

/**
 * The outer size, border included: with a 2 point border 60 points are left inside, so the avatar
 * of 56 keeps a gap of 2 all round.
 */
export const ringSize = 64;

type StoryCircleProps = {
  circle: Circle;
  /** Opens the player's stories. */
  onPress: () => void;
  /**
   * Used for the viewer's own circle only: by the plus button, by the bubble, and by the picture
   * as long as there is no story to open.
   */
  onOpenTools: () => void;
};

/** A player in the strip. The ring tells of stories, brighter if there are new ones. */
export function StoryCircle({ circle, onPress, onOpenTools }: StoryCircleProps) {
  const { theme } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const { user, has_story, has_unseen, is_self } = circle;
  const name = is_self ? "Your story" : displayUsername(user.username);
  // Stories come first, even on the own circle. Another player who has only a note gets no
  // handler, as there is nothing to open.
  const open = has_story ? onPress : is_self ? onOpenTools : undefined;
  const accent = colorOf(theme, "accent");
  // Another player without stories gets no border style at all. The own circle is then dashed, as
  // an invitation to post.
  const ring = has_story
    ? { borderWidth: 2, borderColor: has_unseen ? accent : theme.border }
    : is_self && { borderWidth: 1.5, borderStyle: "dashed" as const, borderColor: accent };
  // Stays falsy without stories, and the label's filter drops it: "mina, new story" becomes plain
  // "mina".
  const news = has_story && (has_unseen ? "new story" : "story, seen");
  return (
    <View style={styles.circle}>
      <StatusBubble
        note={getNoteContent(circle.note)}
        isOwn={!!is_self}
        name={name}
        onPress={is_self ? onOpenTools : open}
      />
      <View style={styles.person}>
        <Press label={[name, news].filter(Boolean).join(", ")} onPress={open} style={styles.face}>
          <View style={[styles.ring, ring]}>
            <PlayerAvatar username={user.username} image={user.avatar} size={56} />
          </View>
          <Txt
            kind="caption"
            color={has_story && has_unseen ? "text" : "textMuted"}
            numberOfLines={1}
            align="center"
            style={styles.name}
          >
            {name}
          </Txt>
        </Press>
        {!!is_self && (
          <Press
            label="Add a photo or status"
            // Away from the picture and the name, which open the story.
            hitSlop={{ right: space.s, bottom: space.xs }}
            onPress={onOpenTools}
            style={styles.add}
          >
            <Txt weight="800" color="textOnAccent" allowFontScaling={false} style={styles.plus}>
              +
            </Txt>
          </Press>
        )}
      </View>
    </View>
  );
}

type StatusBubbleProps = { note: string; isOwn: boolean; name: string; onPress?: () => void };

function StatusBubble({ note, isOwn, name, onPress }: StatusBubbleProps) {
  const styles = useThemedStyles(makeStyles);
  // An empty note hides the bubble of other players, but the own one stays as the way to set a
  // status. The hook above has to run before this return.
  if (!note && !isOwn) return null;
  return (
    <Press
      label={note ? `${isOwn ? "Your status" : `Status of ${name}`}: ${note}` : "Set status"}
      onPress={onPress}
      style={[styles.bubble, !note && styles.unset]}
    >
      <Txt
        kind="caption"
        color={note ? "text" : "textMuted"}
        align="center"
        numberOfLines={note ? 2 : 1}
      >
        {note || "Set status"}
      </Txt>
    </Press>
  );
}

/**
 * The measures depend on each other: a ring of 64 centered in a circle of 80 leaves 8 on each
 * side, so `right: 8` and `top: 64 - 22 = 42` put the plus button exactly into the ring's lower
 * right corner. Change one and the others have to follow.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    circle: { alignItems: "center", width: 80, gap: space.xs },
    bubble: {
      maxWidth: 76,
      paddingHorizontal: space.xs,
      paddingVertical: space.xs,
      borderRadius: radius.m,
      borderStyle: "solid",
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
    },
    unset: {
      borderStyle: "dashed",
      borderColor: theme.borderStrong,
      backgroundColor: "transparent",
    },
    person: { alignSelf: "stretch" },
    face: { alignItems: "center", gap: space.xs },
    ring: {
      width: ringSize,
      height: ringSize,
      alignItems: "center",
      justifyContent: "center",
      // Where no style is given, Android goes on drawing the last one.
      borderStyle: "solid",
      borderRadius: radius.full,
    },
    name: { alignSelf: "stretch" },
    add: {
      position: "absolute",
      right: 8,
      top: ringSize - 22,
      width: 22,
      height: 22,
      alignItems: "center",
      justifyContent: "center",
      borderRadius: radius.full,
      borderWidth: 2,
      borderColor: theme.bg,
      backgroundColor: theme.accent,
    },
    plus: { fontSize: 15, lineHeight: 17 },
  });
