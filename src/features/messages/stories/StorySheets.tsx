/*
 * Turns the name of the open sheet into the sheet itself, for the story being shown. It is
 * rendered only while one is open, since `open` has no value for "none"; the parent ends it
 * through `onClose`.
 */
import type { StoryItem, StoryPerson } from "@/api/records/stories";
import { SendToMessageSheet } from "@/kit/embeds/SendToMessageSheet";
import { displayUsername } from "@/kit/people/systemAccount";
import { StoryCommentsSheet } from "./StoryCommentsSheet";
import { StoryStatsSheet } from "./StoryStatsSheet";
import { buildStorySharePayload } from "./sharePayload";

export type StorySheet = "send" | "comments" | "stats";

type StorySheetsProps = {
  open: StorySheet;
  owner: StoryPerson;
  story: StoryItem;
  onClose: () => void;
};

/** What can open over a story. */
export function StorySheets({ open, owner, story, onClose }: StorySheetsProps) {
  // What the comments and the stats sheet have in common; the send sheet takes the story as a
  // payload instead.
  const about = {
    story: { ownerId: owner.id ?? "", storyId: story.id },
    ownerName: displayUsername(owner.username),
    onClose,
  };
  if (open === "comments") {
    return <StoryCommentsSheet {...about} preview={story.engagement?.preview_comments ?? []} />;
  }
  // "send" is not checked for: whatever isn't handled up to here ends in the send sheet, and so
  // would a new kind.
  if (open === "stats") return <StoryStatsSheet {...about} />;
  return (
    <SendToMessageSheet
      visible
      onClose={onClose}
      title="Share story"
      description="Send this story to a player or squad."
      payload={{ link_share: buildStorySharePayload(story, owner) }}
    />
  );
}
