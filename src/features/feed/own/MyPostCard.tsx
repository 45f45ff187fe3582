/*
 * Renders one of the player's own posts as a compact card: a head with its age and the buttons to
 * open or delete it, then the body, then the counts. The body is read once by readPostBody, and a
 * badge found there takes the place of marker cards, text and thumbnails. The head works through
 * shared hooks and links, while a press on the pump count is handed up through onPumpList, so that
 * the screen can keep a single sheet for all its cards.
 */
import { memo } from "react";
import { StyleSheet, View } from "react-native";
import type { Id } from "@/api/address";
import type { SocialPost } from "@/api/records/social";
import { StompPumpIcon } from "@/kit/comments/StompPumpIcon";
import { readPostBody } from "@/kit/posts/postBody";
import { cutText, plural } from "@/lib/labels";
import { formatDate } from "@/lib/time/dates";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Age } from "@/ui/Age";
import { Card } from "@/ui/Card";
import { colorOf } from "@/ui/colors";
import { confirmAction } from "@/ui/dialogs";
import { IconButton } from "@/ui/IconButton";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { AchievementBadgePost } from "../cards/AchievementBadgePost";
import { ownPostAge } from "../item/ages";
import { useDeletePost, useIsDeletingPost } from "../item/postDeletion";
import { PostMarkerCards } from "../markers/PostMarkerCards";
import { PostThumbnails } from "./PostThumbnails";

type MyPostCardProps = {
  post: SocialPost;
  /**
   * Gets only the post's id. It has to be the same function from render to render, as a state
   * setter is, or memo would render the card again each time.
   */
  onPumpList: (postId: Id) => void;
};

/** A short version of one of the player's own posts. */
export const MyPostCard = memo(function MyPostCard(props: MyPostCardProps) {
  const { post, onPumpList } = props;
  const body = readPostBody(post);
  // Used in the button labels alone, so that a screen reader can tell the cards apart. A post of
  // photos without words is named by its date instead.
  const name = cutText(body.text, 60) || formatDate(post.created_at);
  return (
    <Card>
      <PostHead post={post} name={name} />
      {body.badge ? (
        <AchievementBadgePost {...body.badge} />
      ) : (
        <>
          <PostMarkerCards place="list" body={body} post={post} />
          {body.text !== "" && <Txt numberOfLines={6}>{body.text}</Txt>}
          <PostThumbnails images={body.images} />
        </>
      )}
      <PostCounts post={post} onPumpList={onPumpList} />
    </Card>
  );
});

function PostHead({ post, name }: { post: SocialPost; name: string }) {
  const { theme } = useTheme();
  // The same type and id go to the deletion and to the check whether it is running, so the button
  // is disabled by the very deletion it started.
  const item = { type: "post", id: post.id };
  const deletePost = useDeletePost();
  // Nothing is deleted by the press itself: deletePost runs only in the callback that the dialog
  // gets.
  const askToDelete = () =>
    confirmAction("Delete post?", "This cannot be undone.", () => deletePost(item), {
      confirmLabel: "Delete",
      destructive: true,
    });
  return (
    <Row gap="m">
      <Column fill>
        <Age of={post.created_at} by={ownPostAge} />
      </Column>
      <Press
        label={`Open post: ${name}`}
        hitSlop={12}
        onPress={() => openPath(links.post(post.id))}
        style={styles.open}
      >
        <Txt kind="small" weight="700" color="accent">
          Open
        </Txt>
        <IconSymbol name="chevron.right" size={14} color="accent" />
      </Press>
      <IconButton
        icon="xmark"
        label={`Delete post: ${name}`}
        size={14}
        box={28}
        color="danger"
        disabled={useIsDeletingPost(item)}
        onPress={askToDelete}
        style={{ backgroundColor: theme.dangerBg }}
      />
    </Row>
  );
}

function PostCounts({ post, onPumpList }: Pick<MyPostCardProps, "post" | "onPumpList">) {
  const { theme } = useTheme();
  // Counts may be missing from a post; they are read as 0, so the comparisons and labels below
  // have a number to work with.
  const pumps = post.pump_count ?? 0;
  const comments = post.comment_count ?? 0;
  // Icon and number share this colour. At 0 pumps it is dim, the icon is hollow and the press is
  // disabled, as there is nobody to list; from 1 on all three change together.
  const color = colorOf(theme, pumps > 0 ? "accent" : "textDim");
  return (
    <View style={[styles.counts, { borderTopColor: theme.border }]}>
      <Press
        label={`See who pumped this post, ${plural(pumps, "pump")}`}
        disabled={pumps <= 0}
        hitSlop={12}
        onPress={() => onPumpList(post.id)}
        style={styles.count}
      >
        <StompPumpIcon size={14} filled={pumps > 0} color={color} />
        <Txt kind="small" weight="700" color={color} tabular>
          {pumps}
        </Txt>
      </Press>
      <Row gap="xs" accessible aria-label={plural(comments, "comment")}>
        <IconSymbol name="bubble.left.and.bubble.right.fill" size={14} color="textDim" />
        <Txt kind="small" weight="700" color="textDim" tabular>
          {comments}
        </Txt>
      </Row>
    </View>
  );
}

const styles = StyleSheet.create({
  open: { flexDirection: "row", alignItems: "center" },
  counts: {
    flexDirection: "row",
    gap: space.l,
    paddingTop: space.m,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  count: { flexDirection: "row", alignItems: "center", gap: space.xs },
});
