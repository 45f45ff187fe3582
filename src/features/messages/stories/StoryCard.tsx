import { StyleSheet } from "react-native";
import type { StoryItem } from "@/api/records/stories";
import { Picture } from "@/platform/Picture";
import { Column } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { StoryHeadline } from "./StoryHeadline";
import { kindOf, labelForType, pictureOf } from "./storyFacts";

/** Everything that is neither a photo nor a score: a post, a live session, whatever kinds will come. */
export function StoryCard({ story }: { story: StoryItem }) {
  const picture = pictureOf(story);
  return (
    <Column gap="l" style={styles.story}>
      <StoryHeadline
        eyebrow={labelForType(kindOf(story))}
        title={story.title || "Story"}
        subtitle={story.subtitle}
        lines={3}
      />
      {picture && <Picture source={picture} style={styles.picture} />}
    </Column>
  );
}

const styles = StyleSheet.create({
  story: { flexShrink: 1 },
  // Gets smaller where there is little room: nobody scrolls within a few seconds.
  picture: { height: 220, flexShrink: 1, borderRadius: radius.l },
});
