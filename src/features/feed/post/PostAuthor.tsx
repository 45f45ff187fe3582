import { StyleSheet } from "react-native";
import type { SocialPost } from "@/api/records/social";
import { ContentMenuButton } from "@/kit/moderation/ContentMenuButton";
import { feedItemTarget } from "@/kit/moderation/reportTarget";
import { PlayerAvatar } from "@/kit/people/PlayerAvatar";
import { isSystemUsername } from "@/kit/people/systemAccount";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { useAuth } from "@/shell/session";
import { Age } from "@/ui/Age";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { postAge } from "../item/ages";
import { authorName } from "../item/authorName";
import { useDeletePost } from "../item/postDeletion";

type PostAuthorProps = {
  post: SocialPost;
  /** The post's text, for reports. */
  text: string;
};

/** The post's author and age, with the content menu. */
export function PostAuthor({ post, text }: PostAuthorProps) {
  const { id, user_id, username, created_at } = post;
  const { user } = useAuth();
  const deletePost = useDeletePost();
  const isOwn = !!user && String(user_id) === String(user.id);
  const hasProfile = !!username && !isSystemUsername(username);
  return (
    <Row gap="s">
      <Press
        role={hasProfile ? "link" : "none"}
        disabled={!hasProfile}
        onPress={() => openPath(links.profile({ name: username ?? "" }))}
        style={styles.author}
      >
        <PlayerAvatar username={username} image={post.user_avatar || post.avatar} size={44} />
        <Column fill>
          <Txt kind="heading" numberOfLines={1}>
            {authorName(username)}
          </Txt>
          <Age of={created_at} by={postAge} />
        </Column>
      </Press>
      <ContentMenuButton
        target={feedItemTarget(
          { type: "post", id, user_id, username, content: text },
          {
            source: "post-detail",
            onDelete: isOwn ? () => deletePost({ type: "post", id }) : undefined,
          },
        )}
        size={20}
        accessibilityLabel="More options for this post"
      />
    </Row>
  );
}

const styles = StyleSheet.create({
  author: { flex: 1, minWidth: 0, flexDirection: "row", alignItems: "center", gap: space.m },
});
