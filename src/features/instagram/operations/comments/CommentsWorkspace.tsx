/*
 * Loads the recent posts and lets one be chosen, whose commenting switch and comments then appear.
 * The inner component mounts once there are posts, so its first choice can be made from real data.
 * The writes come from the panel and are passed on, which keeps feedback in the one banner there.
 */
import { useState } from "react";
import type { InstagramMedia } from "@/api/records/instagram";
import { AdminEmpty } from "@/kit/admin/AdminEmpty";
import type { AdminWrites } from "@/kit/admin/useAdminWrites";
import { cutText } from "@/lib/labels";
import { Card } from "@/ui/Card";
import { QueryView } from "@/ui/QueryView";
import { Select } from "@/ui/Select";
import { usePageQuery } from "@/ui/usePageQuery";
import { instagramMediaQuery } from "../../media/queries";
import { mediaTitle } from "../../media/rules";
import { ChosenPost } from "./ChosenPost";
import { PostComments } from "./PostComments";

type CommentsWorkspaceProps = Pick<AdminWrites, "run" | "busy" | "tell">;

/** Answers, hides and deletes what people write below the venue's posts. */
export function CommentsWorkspace(writes: CommentsWorkspaceProps) {
  // Uses the shared media query and its key, but treats the data as fresh for twenty seconds.
  const query = usePageQuery({ ...instagramMediaQuery, staleTime: 20_000 });
  return (
    <QueryView
      query={query}
      errorText="Could not load Instagram media."
      empty={<AdminEmpty>No recent Instagram posts were returned.</AdminEmpty>}
    >
      {(posts) => <Moderation posts={posts} writes={writes} />}
    </QueryView>
  );
}

type ModerationProps = { posts: InstagramMedia[]; writes: CommentsWorkspaceProps };

/**
 * Separate from the workspace because the initial state is read at the first render only, and
 * needs the posts by then.
 */
function Moderation({ posts, writes }: ModerationProps) {
  // It stays the chosen one when a newer one comes.
  const [postId, choose] = useState(posts[0]?.id);
  // Undefined when a refreshed list no longer holds the chosen post. Its card then disappears, but
  // the comments stay, as they depend on `postId` alone.
  const post = posts.find(({ id }) => id === postId);
  // The keys mount the parts anew for another post, so neither a chosen comment nor a pending
  // switch carries over.
  return (
    <>
      <Card
        title="Comment moderation"
        description="Select a post, then act with its original context visible."
      >
        <Select
          label="Instagram post"
          options={posts.map((each) => ({
            value: each.id,
            label: `${each.media_type || "Post"} · ${cutText(mediaTitle(each), 72)}`,
          }))}
          value={postId}
          onChange={choose}
        />
        {post && <ChosenPost key={post.id} post={post} tell={writes.tell} />}
      </Card>
      {postId && <PostComments key={postId} postId={postId} writes={writes} />}
    </>
  );
}
