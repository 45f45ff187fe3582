/*
 * Puts the caption and a preview of the comments at the bottom of a story, with the action buttons
 * below them. It keeps no state: both the preview and the comment button ask the parent for the
 * same sheet through `onOpen`, and sharing asks for the other one. In landscape the caption and
 * the preview stand side by side.
 */
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { StoryItem } from "@/api/records/stories";
import { space } from "@/ui/scale";
import { useBreakpoint } from "@/ui/useBreakpoint";
import { CommentPreview } from "./CommentPreview";
import { StoryActions } from "./StoryActions";
import { StoryCaption } from "./StoryCaption";
import { layoutOf } from "./storyFacts";

type StoryFooterProps = {
  ownerId: string;
  story: StoryItem;
  /**
   * Takes away the action buttons only; the preview can still be pressed and opens the comments.
   */
  readonly: boolean;
  paused: boolean;
  onOpen: (sheet: "send" | "comments") => void;
};

/** Lies above the areas that change the story, so that its buttons can be pressed everywhere. */
export function StoryFooter({ ownerId, story, readonly, paused, onOpen }: StoryFooterProps) {
  const { bottom } = useSafeAreaInsets();
  const { isPortrait } = useBreakpoint();
  // A story may come without engagement. The preview then gets an empty list and the buttons an
  // object without counts.
  const engagement = story.engagement ?? {};
  return (
    <View style={[styles.foot, { paddingBottom: bottom + 10 }]}>
      <View style={[styles.words, !isPortrait && styles.sideBySide]}>
        <StoryCaption story={story} lines={layoutOf(story) === "photo" ? 3 : 6} />
        <CommentPreview
          comments={engagement.preview_comments ?? []}
          paused={paused}
          onPress={() => onOpen("comments")}
        />
      </View>
      {!readonly && (
        <StoryActions
          story={{ ownerId, storyId: story.id }}
          counts={engagement}
          onShare={() => onOpen("send")}
          onComment={() => onOpen("comments")}
        />
      )}
    </View>
  );
}

/**
 * With `box-none` the containers themselves catch no touches, so presses in the gaps reach the
 * areas below, while the children still get theirs.
 */
const styles = StyleSheet.create({
  foot: { gap: space.m, paddingHorizontal: space.m, pointerEvents: "box-none" },
  words: { gap: space.m, pointerEvents: "box-none" },
  sideBySide: { flexDirection: "row", alignItems: "flex-end", justifyContent: "space-between" },
});
