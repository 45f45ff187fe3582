import type { StoryItem } from "@/api/records/stories";
import { StoryPoster } from "./StoryPoster";
import { kindOf, labelForType, pictureOf } from "./storyFacts";

/** Everything that is neither a photo nor a score: a post, a live session, whatever kinds will come. */
export const StoryCard = ({ story }: { story: StoryItem }) => (
  <StoryPoster
    eyebrow={labelForType(kindOf(story))}
    title={story.title || "Story"}
    subtitle={story.subtitle}
    lines={3}
    picture={pictureOf(story)}
  />
);
