/*
 * Lists a player's posts as cards that open the post. Moderation comes before the state of the
 * query: for a hidden player the tab shows neither posts nor loading nor an error. A card is put
 * together from what the post has, be it words, a first picture or a mark for a video, and shows a
 * hint if there is none of these.
 */
import { StyleSheet } from "react-native";
import { fullImageUrl } from "@/api/images";
import type { SocialPost } from "@/api/records/social";
import { StompPumpIcon } from "@/kit/comments/StompPumpIcon";
import { useModeration } from "@/kit/moderation/ModerationProvider";
import { readPostBody } from "@/kit/posts/postBody";
import { plural } from "@/lib/labels";
import { readWhole } from "@/lib/numbers";
import { shortAge } from "@/lib/time/ages";
import { Picture } from "@/platform/Picture";
import { links } from "@/shell/links";
import { openPath } from "@/shell/openPath";
import { Age } from "@/ui/Age";
import { Card } from "@/ui/Card";
import { IconSymbol } from "@/ui/IconSymbol";
import { InTurn } from "@/ui/InTurn";
import { QueryView } from "@/ui/QueryView";
import { Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { spoken } from "@/ui/spoken";
import { Txt } from "@/ui/Txt";
import { useColor, useTheme } from "@/ui/theme";
import { usePageQuery } from "@/ui/usePageQuery";
import { EmptyCard } from "../EmptyCard";
import type { ProfilePage } from "../profilePage";
import { userPostsQuery } from "./queries";

export function PostsTab({ player }: ProfilePage) {
  const { isHidden, hasBlocked } = useModeration();
  // Stays above the early return, since React needs the same hooks on each render and a player may
  // become hidden while the tab is open.
  const posts = usePageQuery(userPostsQuery(player.id));
  // Whoever has been blocked isn't told.
  if (isHidden(player.id)) {
    // The first text is for a viewer who did the blocking. If the player is hidden otherwise, the
    // words are the same as for a player without posts.
    return <EmptyCard text={hasBlocked(player.id) ? "Their posts are hidden." : "No posts yet"} />;
  }
  return (
    <QueryView query={posts} errorText="Failed to load" empty={<EmptyCard text="No posts yet" />}>
      {(list) => (
        <InTurn>
          {list.map((post) => (
            <PostRow key={String(post.id)} post={post} />
          ))}
        </InTurn>
      )}
    </QueryView>
  );
}

function PostRow({ post }: { post: SocialPost }) {
  const { theme } = useTheme();
  const colorOf = useColor();
  const ink = colorOf("textDim");
  const { live, text, images } = readPostBody(post);
  // The post's own text comes first, and a live post without text gets a fixed line. For other
  // posts this is an empty string, which leaves the text out below.
  const words = text || (live ? "Live session recap" : "");
  // Only the first image is shown. A post without images passes undefined, and a falsy result
  // means no picture.
  const picture = fullImageUrl(images[0]);
  // An address made only of blanks counts as no video.
  const video = !!post.youtube_url?.trim();
  // Read as numbers up front, because they are shown, put into the spoken phrase and compared. The
  // pump icon is filled from 1 pump on, so it doesn't tell whether the viewer gave one.
  const [pumps, comments] = [readWhole(post.pump_count), readWhole(post.comment_count)];
  return (
    <Card role="link" onPress={() => openPath(links.post(post.id))}>
      <Row gap="m">
        <Age of={post.created_at} by={shortAge} />
        <Row
          gap="xs"
          style={styles.counts}
          {...spoken(`${plural(pumps, "pump")}, ${plural(comments, "comment")}`)}
        >
          <StompPumpIcon size={12} filled={pumps > 0} color={ink} />
          <Count value={pumps} />
          <IconSymbol name="bubble.left.and.bubble.right.fill" size={11} color={ink} />
          <Count value={comments} />
        </Row>
      </Row>
      {!!words && <Txt numberOfLines={6}>{words}</Txt>}
      {picture && (
        <Picture
          source={picture}
          style={{ ...styles.picture, backgroundColor: theme.surfaceMuted }}
        />
      )}
      {video && (
        <Row gap="xs">
          <IconSymbol name="play.rectangle.fill" size={12} color="sky" />
          <Txt kind="small" weight="600" color="sky">
            YouTube attached
          </Txt>
        </Row>
      )}
      {!words && !picture && !video && (
        <Txt color="textMuted" style={styles.hint}>
          Tap to view post
        </Txt>
      )}
    </Card>
  );
}

const Count = ({ value }: { value: number }) => (
  <Txt kind="caption" color="textDim" tabular>
    {value}
  </Txt>
);

/**
 * The automatic left margin pushes the counts to the far end of the row, away from the age. The
 * picture's height follows from its width, at 16 to 9.
 */
const styles = StyleSheet.create({
  counts: { marginLeft: "auto" },
  picture: { width: "100%", aspectRatio: 16 / 9, borderRadius: radius.m },
  hint: { fontStyle: "italic" },
});
