/*
 * Shows a single post with its comments, taking the id from the route. The page holds what its
 * parts share: the ref of the comment field, which both the post block and the comment section
 * focus through one callback, and whether the list of pumpers is open. The post's query decides
 * between content, failure and the message for a post that is gone.
 */
import { useLocalSearchParams } from "expo-router";
import { useRef, useState } from "react";
import type { TextInputInstance } from "react-native";
import { itemThread, useComments } from "@/kit/comments/queries";
import { authorName } from "@/kit/people/authorName";
import { links } from "@/shell/links";
import { Screen } from "@/shell/Screen";
import { focusField } from "@/ui/focusField";
import { QueryView } from "@/ui/QueryView";
import { Column } from "@/ui/Row";
import { space } from "@/ui/scale";
import { ErrorState } from "@/ui/states";
import { useDebounced } from "@/ui/useDebounced";
import { usePageItem } from "@/ui/usePageQuery";
import { PumpedBySheet } from "../item/PumpedBySheet";
import { postQuery } from "../item/queries";
import { PostBlock } from "./PostBlock";
import { PostComments } from "./PostComments";

/**
 * The key mounts a new page for another id, so an open sheet or a half-finished state doesn't
 * carry over from one post to the next. A route without an id passes an empty string.
 */
export function PostDetailScreen() {
  const { id = "" } = useLocalSearchParams<{ id: string }>();
  return <PostPage key={id} id={id} />;
}

/**
 * Serves both a failed request and a post that turned out not to exist.
 */
const loadError = "Failed to load post";

function PostPage({ id }: { id: string }) {
  const query = usePageItem(postQuery(id));
  // Undefined means there is no answer yet, null that the post doesn't exist. Only null counts
  // towards the message below.
  const { data: post } = query;
  // Loads together with the post, not after it.
  useComments(itemThread("post", id));
  // Filled by the composer, which is rendered for signed-in users only, so it stays null for
  // everyone else.
  const field = useRef<TextInputInstance>(null);
  const [pumpersOpen, setPumpersOpen] = useState(false);
  // After deleting the post from here, the page closes at once: no message on the way out.
  const isGone = useDebounced(post === null);
  // Reads the ref at the time of the press, as the field is mounted later than this function is
  // made.
  const write = () => focusField(field.current);
  return (
    <Screen
      title={post ? authorName(post.username) : "Post"}
      backTo={links.feed()}
      backTitle="the feed"
    >
      <QueryView
        query={query}
        errorText={loadError}
        isEmpty={(found) => !found}
        empty={isGone ? <ErrorState error={null} fallback={loadError} /> : null}
      >
        {(found) =>
          found && (
            // Together with the page's own room at the end, 60.
            <Column gap="l" style={{ paddingBottom: 60 - space.xl }}>
              <PostBlock post={found} onPumpList={() => setPumpersOpen(true)} onComment={write} />
              <PostComments postId={id} field={field} onWrite={write} />
            </Column>
          )
        }
      </QueryView>
      <PumpedBySheet
        target={pumpersOpen && post ? { type: "post", id: post.id } : undefined}
        onClose={() => setPumpersOpen(false)}
      />
    </Screen>
  );
}
