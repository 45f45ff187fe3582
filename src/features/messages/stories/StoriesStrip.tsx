/*
 * Loads the highlights, turns them into circles and leaves out those of blocked players. A press
 * on a circle hands its player to the parent along with the order in which stories can be watched.
 * The tools for the viewer's own circle are mounted only if that circle is among them.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useHideBlocked } from "@/kit/moderation/ModerationProvider";
import { useLoadError } from "@/ui/QueryView";
import { Rail } from "@/ui/Rail";
import { radius, space } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { type Circle, circlesOf } from "./circles";
import { highlightsQuery } from "./queries";
import { ringSize, StoryCircle } from "./StoryCircle";
import { StoryTools } from "./StoryTools";

type StoriesStripProps = {
  /** Gets the chosen player and all who have stories, in order. */
  onPickStory: (userId: string, userIds: string[]) => void;
};

const ownerOf = ({ user }: Circle) => user.id;

/** The circles of players with a story or a note, from edge to edge. Without any it takes no room. */
export function StoriesStrip({ onPickStory }: StoriesStripProps) {
  const query = usePageQuery(highlightsQuery);
  const { data } = query;
  const error = useLoadError(query);
  const [toolsOpen, setToolsOpen] = useState(false);
  // Called before the early returns, as hooks must run in the same order on each render, and
  // therefore also while there is no data yet.
  const circles = useHideBlocked(data && circlesOf(data), ownerOf);
  // The error counts only as long as nothing is loaded. If a later refresh fails, the circles
  // already there stay.
  if (!data) return error ? null : <Placeholders />;
  if (!circles.length) return null;
  const own = circles.find(({ is_self }) => is_self);
  // Players with just a note are left out: of A, B with a note only, and C, the list holds A and
  // C.
  const withStory = circles.filter(({ has_story }) => has_story).map(ownerOf);
  return (
    <>
      <Rail edge={null} gap="s" contentContainerStyle={styles.row}>
        {circles.map((circle) => (
          <StoryCircle
            key={circle.user.id}
            circle={circle}
            onPress={() => onPickStory(circle.user.id, withStory)}
            onOpenTools={() => setToolsOpen(true)}
          />
        ))}
      </Rail>
      {own && <StoryTools visible={toolsOpen} own={own} onClose={() => setToolsOpen(false)} />}
    </>
  );
}

/**
 * Holds the place while loading, with four empty rings as large as the real ones. They are hidden
 * from screen readers, as there is nothing to read yet.
 */
function Placeholders() {
  const { theme } = useTheme();
  return (
    <View aria-hidden style={[styles.row, styles.placeholders]}>
      {[1, 2, 3, 4].map((place) => (
        <View key={place} style={[styles.placeholder, { backgroundColor: theme.surfaceMuted }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: "flex-end", paddingHorizontal: space.l, paddingVertical: space.s },
  placeholders: { flexDirection: "row", gap: space.l, height: 132, alignItems: "center" },
  placeholder: { width: ringSize, height: ringSize, borderRadius: radius.full },
});
