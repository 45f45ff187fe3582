/*
 * Shows one story comment at a time in a bubble and moves to the next every 3.2 seconds, starting
 * over after the last. The timer only raises a counter, and each render picks the comment from it.
 */
import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import type { StoryComment } from "@/api/records/stories";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

const turnMs = 3_200;

type CommentPreviewProps = {
  comments: readonly StoryComment[];
  /** Something lies over the story. */
  paused: boolean;
  onPress: () => void;
};

/** A few of the comments, one after the other. */
export function CommentPreview({ comments, paused, onPress }: CommentPreviewProps) {
  const [turn, setTurn] = useState(0);
  const turns = comments.length > 1 && !paused;
  // The effect hangs on the boolean, not on the list, so a reloaded list of comments doesn't
  // restart the wait.
  useEffect(() => {
    if (!turns) return;
    const timer = setInterval(() => setTurn((now) => now + 1), turnMs);
    return () => clearInterval(timer);
  }, [turns]);
  // With three comments, turn 4 gives 4 % 3 = 1, the second one. An empty list gives NaN as the
  // index, so nothing is found or drawn.
  const comment = comments[turn % comments.length];
  if (!comment) return null;
  return (
    <Press onPress={onPress} style={styles.bubble}>
      <Txt kind="eyebrow" color="accent" numberOfLines={1}>
        {(comment.user?.username || "Comment").toUpperCase()}
      </Txt>
      <Txt kind="small" color="#fff" numberOfLines={1}>
        {comment.content}
      </Txt>
    </Press>
  );
}

const styles = StyleSheet.create({
  bubble: {
    alignSelf: "flex-start",
    maxWidth: "80%",
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.l,
    borderBottomLeftRadius: space.xs,
    backgroundColor: "rgba(48,48,48,0.8)",
  },
});
