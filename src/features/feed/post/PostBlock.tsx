/*
 * Lays out a post on its own page: author, marker cards, content and footer. The body is read once
 * here and shared, so the text given for reports is the same as the one shown. A badge replaces
 * text, video and photos, but the marker cards are rendered either way.
 */
import { StyleSheet } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { SocialPost } from "@/api/records/social";
import { type PostBody, readPostBody } from "@/kit/posts/postBody";
import { YouTubeEmbed } from "@/kit/replay/YouTubeEmbed";
import { Picture } from "@/platform/Picture";
import { Column } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { useTheme } from "@/ui/theme";
import { AchievementBadgePost } from "../cards/AchievementBadgePost";
import { PostMarkerCards } from "../markers/PostMarkerCards";
import { LinkifiedText } from "./LinkifiedText";
import { PostAuthor } from "./PostAuthor";
import { PostFooter } from "./PostFooter";

type PostBlockProps = {
  post: SocialPost;
  /**
   * Takes no id, unlike the card in the list of one's own posts: the page shows a single post and
   * knows which.
   */
  onPumpList: () => void;
  onComment: () => void;
};

export function PostBlock({ post, onPumpList, onComment }: PostBlockProps) {
  const body = readPostBody(post);
  return (
    <Column gap="m">
      <PostAuthor post={post} text={body.text} />
      <PostMarkerCards place="page" body={body} post={post} />
      <PostContent body={body} videoUrl={post.youtube_url} />
      <PostFooter post={post} onPumpList={onPumpList} onComment={onComment} />
    </Column>
  );
}

type PostContentProps = { body: PostBody; videoUrl: SocialPost["youtube_url"] };

function PostContent({ body: { badge, text, images }, videoUrl }: PostContentProps) {
  const { theme } = useTheme();
  if (badge) return <AchievementBadgePost {...badge} />;
  // An image without an address becomes an empty list, which flatMap drops. Of three images with
  // one such, two remain, and if none remain the column with its gap is left out.
  const photos = images.flatMap((image) => fullImageUrl(image) ?? []);
  return (
    <>
      {text !== "" && <LinkifiedText>{text}</LinkifiedText>}
      <YouTubeEmbed url={videoUrl} />
      {photos.length > 0 && (
        <Column gap="s">
          {photos.map((photo, index) => (
            <Picture
              // biome-ignore lint/suspicious/noArrayIndexKey: the same photo may be there twice
              key={index}
              source={photo}
              fadeMs={150}
              style={{ ...styles.photo, backgroundColor: theme.surfaceMuted }}
            />
          ))}
        </Column>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  photo: { width: "100%", aspectRatio: 16 / 9, borderRadius: radius.m },
});
