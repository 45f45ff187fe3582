/*
 * Draws a written post as one large button with header, marker cards, content and footer. The body
 * is parsed once and given to both the marker cards and PostContent, so they work from the same
 * reading of the post. PostContent then chooses between a badge card and the usual text, video and
 * picture.
 */
import { Pressable, StyleSheet } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { FeedItem } from "@/api/records/social";
import { type PostBody, readPostBody } from "@/kit/posts/postBody";
import { Picture } from "@/platform/Picture";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import { PostMarkerCards } from "../markers/PostMarkerCards";
import { AchievementBadgePost } from "./AchievementBadgePost";
import { ActionFooter } from "./ActionFooter";
import { CardHeader } from "./CardHeader";
import type { CardProps } from "./cardActions";
import { makeCardStyles } from "./FeedCard";
import { VideoPreview } from "./VideoPreview";

/**
 * Posts have no chart jacket to press, but pressing the card itself opens something.
 */
type PostCardProps = Omit<CardProps, "onJacket"> & {
  onPress: () => void;
};

/** A post, written by a player or by the service in their name. */
export function PostCard(props: PostCardProps) {
  const { item, onPress } = props;
  // The styles are those of FeedCard, which cannot be used itself because it is a plain View
  // without a pressed state.
  const styles = useThemedStyles(makeCardStyles);
  const body = readPostBody(item);
  return (
    <Pressable onPress={onPress} style={({ pressed }) => [styles.card, pressed && styles.pressed]}>
      <CardHeader item={item} />
      <PostMarkerCards body={body} post={item} />
      <PostContent body={body} videoUrl={item.youtube_url} />
      <ActionFooter {...props} />
    </Pressable>
  );
}

type PostContentProps = { body: PostBody; videoUrl: FeedItem["youtube_url"] };

function PostContent({ body, videoUrl }: PostContentProps) {
  const { badge, text, images } = body;
  // A badge replaces everything else: text, video and pictures of such a post are not drawn here.
  if (badge) return <AchievementBadgePost {...badge} />;
  // Just the first image is shown. With an empty list this is called with undefined.
  const picture = fullImageUrl(images[0]);
  return (
    <>
      {text !== "" && <Txt numberOfLines={6}>{text}</Txt>}
      {videoUrl && <VideoPreview url={videoUrl} />}
      {picture && <Picture source={picture} fadeMs={150} style={contentStyles.picture} />}
    </>
  );
}

/**
 * The fixed ratio gives the picture its height before it has loaded: 180 at a width of 320.
 */
const contentStyles = StyleSheet.create({
  picture: { width: "100%", aspectRatio: 16 / 9, borderRadius: radius.s },
});
