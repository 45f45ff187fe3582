/*
 * Shows the comments on a play in a low panel on a dark ground, fitted into the height that the
 * player leaves. One thread feeds the list, the pump handler and the draft. Everybody can read,
 * but pumping and the composer need a signed-in user. Rows get no reply or delete handler, so what
 * is written here starts no reply.
 */
import { useRef } from "react";
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from "react-native";
import type { Id } from "@/api/address";
import { plural } from "@/lib/labels";
import { useAuth } from "@/shell/session";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { OnDarkGround } from "@/ui/theme";
import { displayUsername } from "../people/systemAccount";
import { type CommentLook, CommentRow } from "./CommentRow";
import { Composer } from "./Composer";
import { playThread, useCommentDraft, useComments, usePumpComment } from "./queries";
import { useOwnCommentInView } from "./useOwnCommentInView";

/**
 * No age and no profile links: the rows stay low, and a tap on a name doesn't lead away from the
 * replay.
 */
const look: CommentLook = {
  source: "replay-comments",
  name: (username) => displayUsername(username) || "someone",
  avatar: 26,
  plainAvatar: true,
  menu: 14,
  menuColor: "rgba(255,255,255,0.4)",
  pump: 14,
  pumpColor: "rgba(255,255,255,0.4)",
};

/** The height of the panel's header and composer. */
const aroundList = 116;

type ReplayCommentsProps = {
  playId: Id;
  /** The room that the player can spare. */
  maxHeight?: number;
};

/** The comments on a play, next to its replay. */
export function ReplayComments({ playId, maxHeight }: ReplayCommentsProps) {
  // Checked only where things are drawn. The hooks below run for signed-out viewers too, because
  // hooks can't be called conditionally.
  const { user } = useAuth();
  const thread = playThread(playId);
  const { query, comments } = useComments(thread);
  const list = useRef<ScrollViewInstance>(null);
  // The scroll view is outside QueryView here, so it is mounted even before there are comments.
  const showOwn = useOwnCommentInView(comments, () => list.current?.scrollToEnd());
  const pump = usePumpComment(thread);
  const draft = useCommentDraft(thread);
  // What is left for the list, but at least 48. A maxHeight of 300 gives 184, while 140 would
  // leave 24 and is raised to 48. Without a maxHeight the list may take 150 of the panel's 260.
  const listHeight = maxHeight === undefined ? 150 : Math.max(48, maxHeight - aroundList);
  return (
    <OnDarkGround>
      <View style={[styles.panel, { maxHeight: maxHeight ?? 260 }]}>
        <Row gap="s" {...spoken(plural(comments.length, "comment"))}>
          <Txt kind="eyebrow" color="textMuted">
            COMMENTS
          </Txt>
          <Txt kind="eyebrow" color="accent" tabular>
            {comments.length}
          </Txt>
        </Row>
        <ScrollView
          ref={list}
          onContentSizeChange={showOwn}
          nestedScrollEnabled
          keyboardShouldPersistTaps="handled"
          style={[styles.list, { maxHeight: listHeight }]}
          contentContainerStyle={styles.rows}
        >
          <QueryView
            query={query}
            errorText="Failed to load comments"
            isEmpty={() => !comments.length}
            empty={
              <Txt kind="small" color="textMuted">
                Nothing yet — say something about the run.
              </Txt>
            }
          >
            {() => (
              <InTurn>
                {comments.map((comment) => (
                  <CommentRow
                    key={String(comment.id)}
                    look={look}
                    kind={thread.kind}
                    comment={comment}
                    onPump={user ? pump : undefined}
                  />
                ))}
              </InTurn>
            )}
          </QueryView>
        </ScrollView>
        {user && (
          <Composer draft={draft} longPlaceholder maxLength={500} maxHeight={84} sendWord="Post" />
        )}
      </View>
    </OnDarkGround>
  );
}

/**
 * Only the list has flexShrink, so it gives way when the panel is too low. At a maxHeight of 140,
 * a list of 48 and the 116 around it don't fit, and the list shrinks rather than the heading or
 * the composer.
 */
const styles = StyleSheet.create({
  panel: {
    gap: space.s,
    paddingTop: space.s,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: "rgba(255,255,255,0.2)",
  },
  list: { flexGrow: 0, flexShrink: 1 },
  rows: { gap: space.m, paddingVertical: space.xs },
});
