/*
 * Chooses what fills the space between a story's header and footer: scores, a card, or a loading,
 * empty or error state. The wrapper is drawn even when its content is nothing, and by growing it
 * keeps the footer at the bottom.
 */
import type { UseQueryResult } from "@tanstack/react-query";
import { StyleSheet, View } from "react-native";
import type { StoryItem } from "@/api/records/stories";
import { useLoadError } from "@/ui/QueryView";
import { space } from "@/ui/scale";
import { EmptyState, ErrorState, LoadingState } from "@/ui/states";
import { ScoreStory } from "./ScoreStory";
import { StoryCard } from "./StoryCard";
import { layoutOf } from "./storyFacts";

type StoryBodyProps = {
  query: Pick<
    UseQueryResult,
    "error" | "isPending" | "isPaused" | "errorUpdateCount" | "isFetching" | "refetch"
  >;
  story: StoryItem | undefined;
};

/** What stands in the middle: a story without a photo of its own, or why there is none. */
export const StoryBody = (props: StoryBodyProps) => (
  <View style={styles.body}>
    <Content {...props} />
  </View>
);

function Content({ query, story }: StoryBodyProps) {
  const error = useLoadError(query);
  // A loaded story goes before any error, so a failed refresh doesn't take it off the screen. For
  // a photo nothing is drawn here, as the picture lies behind the whole viewer.
  if (story) {
    const layout = layoutOf(story);
    if (layout === "photo") return null;
    return layout === "scores" ? <ScoreStory story={story} /> : <StoryCard story={story} />;
  }
  // An error reported while the query is still pending ends the loading state, so that the retry
  // button can be reached.
  if (query.isPending && !error) return <LoadingState />;
  if (!error) return <EmptyState title="No stories to show." />;
  return (
    <ErrorState
      error={error}
      fallback="Could not load the stories."
      onRetry={() => void query.refetch()}
      busy={query.isFetching}
    />
  );
}

const styles = StyleSheet.create({
  body: {
    flex: 1,
    justifyContent: "center",
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    overflow: "hidden",
  },
});
