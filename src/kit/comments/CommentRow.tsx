/*
 * Draws one comment with its author, text and whatever actions the host allows. The host passes a
 * look, with sizes, colours and wording, and handlers; pump, reply and delete show up only where
 * their handler is given. CommentRow memoizes the row and puts it in a boundary, and
 * CommentContent works out which handlers apply and whether the author can be opened. Hosts keep
 * their look in a constant outside the component, because a new object on each render would defeat
 * the memo.
 */
import { memo, type ReactNode } from "react";
import { Pressable, StyleSheet } from "react-native";
import type { Id } from "@/api/address";
import type { Comment } from "@/api/records/moderation";
import { ContentMenuButton } from "@/kit/moderation/ContentMenuButton";
import { commentTarget } from "@/kit/moderation/reportTarget";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Age } from "@/ui/Age";
import { Avatar } from "@/ui/Avatar";
import type { Color } from "@/ui/colors";
import { IconButton } from "@/ui/IconButton";
import { Press } from "@/ui/Press";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme, useThemedStyles } from "@/ui/theme";
import type { Given, Theme } from "@/ui/themes";
import { isSystemUsername } from "../people/systemAccount";
import { isSaved } from "./comments";
import { PumpButton } from "./PumpButton";
import { useIsDeleting } from "./queries";

/** How comments look in one place. */
export type CommentLook = {
  /** Where a report comes from, for the moderators. */
  source: string;
  /**
   * Supplies the visible name and also the spoken labels of the profile link and the reply button,
   * so it has to cope with a missing username.
   */
  name: (username: string | null | undefined) => string;
  age?: (time: string | null | undefined, now: number) => string;
  avatar: number;
  /** Shows an empty disc instead of the default avatar. */
  plainAvatar?: boolean;
  menu: number;
  menuColor?: Color;
  /**
   * The icon's size. The button needs both this and onPump; a look without it shows no pumps at
   * all.
   */
  pump?: number;
  /**
   * Colours the icon of a comment that the viewer hasn't pumped, except in the light theme. There,
   * or without this value, theme.textDim is used.
   */
  pumpColor?: Given;
  replyOpacity?: number;
  /** Picture and name open the author's profile. */
  linksToProfile?: boolean;
  framed?: boolean;
};

type CommentRowProps = {
  look: CommentLook;
  /** The kind of item that is commented on. */
  kind: string;
  comment: Comment;
  /** Called before the author's profile opens. */
  onLeave?: () => void;
  onPump?: (commentId: Id) => void;
  onReply?: (comment: Comment) => void;
  /**
   * Reaches the row twice, through the trash button and through the menu. Without it neither can
   * delete.
   */
  onDelete?: (commentId: Id) => void;
};

/** Hundreds may stand below one post, and beside a field in which somebody types. */
export const CommentRow = memo((props: CommentRowProps) => (
  <QuietBoundary>
    <CommentContent {...props} />
  </QuietBoundary>
));

function CommentContent(props: CommentRowProps) {
  const { look, kind, comment, onLeave } = props;
  // An unsaved comment loses pump, reply and delete together, whatever the host passed. Its row
  // and menu stay, but the menu gets no delete handler either, because remove is derived from this
  // onDelete.
  const { onPump, onReply, onDelete }: Partial<CommentRowProps> = isSaved(comment) ? props : {};
  const { theme, themeKey } = useTheme();
  const styles = useThemedStyles(makeStyles);
  const { id, username, avatar } = comment;
  const remove = onDelete && (() => onDelete(id));
  const isReply = !!comment.parent_id;
  // Undefined unless the look links to profiles and the username is there and isn't a system one.
  // That single value switches off the picture's press and makes Author draw plain text.
  const openAuthor =
    look.linksToProfile && username && !isSystemUsername(username)
      ? () => {
          // Has to come before the navigation: the comments sheet passes its onClose here, and so
          // closes before the profile opens.
          onLeave?.();
          openPath(links.profile({ name: username }));
        }
      : undefined;
  return (
    <Row
      gap="s"
      align="flex-start"
      style={[
        look.framed && styles.framed,
        isReply && [styles.reply, { opacity: look.replyOpacity }],
      ]}
    >
      {/* The name beside it is the link that is read out. */}
      <Pressable accessible={false} tabIndex={-1} disabled={!openAuthor} onPress={openAuthor}>
        <Avatar image={avatar} size={look.avatar} letterOf={look.plainAvatar ? "" : undefined} />
      </Pressable>
      <Column fill gap="xxs">
        <Row gap="s">
          <Author label={look.name(username)} onPress={openAuthor}>
            <Txt kind="small" weight="700" numberOfLines={1} style={styles.name}>
              {look.name(username)}
            </Txt>
          </Author>
          {look.age && <Age of={comment.created_at} by={look.age} />}
        </Row>
        {!!comment.content && (
          <Txt kind="label" weight="400">
            {comment.content}
          </Txt>
        )}
        {onReply && (
          <Press
            label={`Reply to ${look.name(username)}`}
            hitSlop={12}
            onPress={() => onReply(comment)}
            style={styles.answer}
          >
            <Txt kind="caption" weight="700" color="textMuted">
              Reply
            </Txt>
          </Press>
        )}
      </Column>
      {look.pump && onPump && (
        <PumpButton
          comment={comment}
          size={look.pump}
          idleColor={(themeKey !== "light" && look.pumpColor) || theme.textDim}
          onPress={() => onPump(id)}
        />
      )}
      {remove && <DeleteButton kind={kind} id={id} onPress={remove} />}
      <ContentMenuButton
        target={commentTarget(kind, comment, { source: look.source, onDelete: remove })}
        size={look.menu}
        color={look.menuColor ?? "textDim"}
        accessibilityLabel="More options for this comment"
      />
    </Row>
  );
}

type DeleteButtonProps = { kind: string; id: Id; onPress: () => void };

/**
 * A component of its own, so that useIsDeleting runs only for rows that can be deleted. A hook
 * could not be called conditionally in CommentContent.
 */
function DeleteButton({ kind, id, onPress }: DeleteButtonProps) {
  return (
    <IconButton
      icon="trash"
      label="Delete comment"
      size={14}
      box={24}
      color="danger"
      disabled={useIsDeleting(kind, id)}
      onPress={onPress}
    />
  );
}

type AuthorProps = { label: string; onPress?: () => void; children: ReactNode };

/**
 * Without a handler the name is returned unwrapped, so that it isn't announced as a link that
 * leads nowhere.
 */
function Author({ label, onPress, children }: AuthorProps) {
  if (!onPress) return children;
  return (
    <Press role="link" label={label} onPress={onPress} style={{ flexShrink: 1 }}>
      {children}
    </Press>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    framed: {
      padding: space.m,
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
    },
    reply: { marginLeft: 36 },
    name: { flexShrink: 1 },
    answer: { alignSelf: "flex-start", paddingVertical: space.xxs },
  });
