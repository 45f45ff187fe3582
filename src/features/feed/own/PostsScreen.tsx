/*
 * Lists the player's own posts below the composer, which scrolls along as the list's header. The
 * list's empty state doubles as the place for loading and the first error, while a failed refresh
 * is reported in the header once there is data. Cards only pass up the id of the post whose pumps
 * were asked for, and the screen shows the one sheet for it.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { Id } from "@/api/address";
import type { SocialPost } from "@/api/records/social";
import { PageHead, Screen } from "@/shell/Screen";
import { useAuth } from "@/shell/session";
import { LongList } from "@/ui/LongList";
import { QueryView, RefreshFailure } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { space } from "@/ui/scale";
import { EmptyState } from "@/ui/states";
import { Txt } from "@/ui/Txt";
import { useKeyboardHeight } from "@/ui/useKeyboardHeight";
import { usePageQuery } from "@/ui/usePageQuery";
import { PumpedBySheet } from "../item/PumpedBySheet";
import { ownPostsQuery } from "../item/queries";
import { MyPostCard } from "./MyPostCard";
import { PostComposer } from "./PostComposer";

const loadError = "Failed to load posts";

/**
 * Ids may be numbers, while list keys have to be strings.
 */
const keyOf = ({ id }: SocialPost) => String(id);

/** The player's own posts, and where new ones are written. */
export function PostsScreen() {
  const { user } = useAuth();
  const posts = usePageQuery(ownPostsQuery(user?.id));
  const keyboard = useKeyboardHeight();
  // The post whose pump list is open, or undefined when the sheet is closed. It is compared with
  // undefined below, so that a falsy id isn't taken for none.
  const [pumped, setPumped] = useState<Id>();

  // The list does the scrolling, so Screen's own is turned off. The bottom margin follows the
  // keyboard to keep the end of the list within reach.
  return (
    <Screen top="none" scroll={false}>
      <PageHead />
      <LongList
        data={posts.data}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <QuietBoundary>
            <MyPostCard post={item} onPumpList={setPumped} />
          </QuietBoundary>
        )}
        gap="m"
        keyboardShouldPersistTaps="handled"
        style={{ marginBottom: keyboard }}
        contentContainerStyle={{ paddingHorizontal: space.l, paddingBottom: 80 }}
        ListHeaderComponent={
          <View style={styles.head}>
            <PostComposer />
            <Txt kind="eyebrow" color="accent" role="heading">
              YOUR POSTS
            </Txt>
            {posts.data && <RefreshFailure query={posts} errorText={loadError} />}
          </View>
        }
        ListEmptyComponent={
          <QueryView query={posts} errorText={loadError} quietRefresh>
            {() => <EmptyState title="No posts yet" />}
          </QueryView>
        }
      />
      <PumpedBySheet
        target={pumped === undefined ? undefined : { type: "post", id: pumped }}
        onClose={() => setPumped(undefined)}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  head: { gap: space.l, paddingBottom: space.m },
});
