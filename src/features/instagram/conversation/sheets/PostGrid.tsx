/*
 * Shows the venue's posts as a grid of radio cards and reports the id of the one tapped. The
 * choice itself is held by the caller. QueryView stands between the query and the grid, which is
 * drawn from the posts once they are there. Each card has a boundary of its own, so a post that
 * can't be drawn doesn't take the others down.
 */
import { useQuery } from "@tanstack/react-query";
import { StyleSheet, View } from "react-native";
import { Picture } from "@/platform/Picture";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { QueryView } from "@/ui/QueryView";
import { QuietBoundary } from "@/ui/QuietBoundary";
import { Column, Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";
import { instagramMediaQuery } from "../../media/queries";
import { mediaPreview } from "../../media/rules";

/**
 * While chosen is undefined, or is an id that is not in the list, no card is marked.
 */
type PostGridProps = { chosen: string | undefined; onChoose: (id: string) => void };

/** The venue's own posts, one of which goes to the customer. */
export function PostGrid({ chosen, onChoose }: PostGridProps) {
  const styles = useThemedStyles(makeStyles);
  // The same query that the reply sheet reads without fetching. Loading it here fills the shared
  // cache, from which that sheet takes the first post as its initial choice. Giving this one a
  // different key would break that link.
  const posts = useQuery(instagramMediaQuery);
  return (
    <QueryView query={posts} errorText="Could not load owned Instagram posts." plainError>
      {(all) => (
        <Row gap="m" wrap align="stretch" role="radiogroup">
          {all.map((post) => {
            const isChosen = post.id === chosen;
            // Can be missing. The card then shows an icon in a frame of the same square shape, so
            // cards with and without a picture line up. The text below falls back from the caption
            // to the media type and then to fixed words, also when the caption is empty.
            const preview = mediaPreview(post);
            return (
              <QuietBoundary key={post.id}>
                <Press
                  role="radio"
                  checked={isChosen}
                  onPress={() => onChoose(post.id)}
                  style={[styles.card, isChosen && styles.chosen]}
                >
                  {preview ? (
                    <Picture source={preview} style={styles.picture} />
                  ) : (
                    <View style={[styles.picture, styles.none]}>
                      <IconSymbol name="photo" size={28} color="textDim" />
                    </View>
                  )}
                  <Column pad="s">
                    <Txt kind="small" numberOfLines={2}>
                      {post.caption || post.media_type || "Instagram post"}
                    </Txt>
                  </Column>
                  {isChosen && (
                    <View style={styles.badge}>
                      <IconSymbol name="checkmark.circle.fill" size={26} color="accent" />
                    </View>
                  )}
                </Press>
              </QuietBoundary>
            );
          })}
        </Row>
      )}
    </QueryView>
  );
}

/**
 * In a row of 320, the cap of 48% is 153.6 for each card. Two take 307.2 and leave 12.8 for the
 * gap, and a single last card stops at 153.6 instead of filling the line. Hiding the overflow cuts
 * the picture to the rounded corners, and it would also cut the badge, which is why that sits
 * inside the edge.
 */
const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    // Two side by side on a phone, also the last one of an odd number.
    card: {
      flexBasis: 132,
      flexGrow: 1,
      maxWidth: "48%",
      borderRadius: radius.m,
      borderWidth: 1,
      borderColor: theme.border,
      backgroundColor: theme.surfaceMuted,
      overflow: "hidden",
    },
    chosen: { borderColor: theme.accent, backgroundColor: theme.accentTint },
    picture: { width: "100%", aspectRatio: 1 },
    none: { alignItems: "center", justifyContent: "center" },
    badge: {
      position: "absolute",
      top: space.s,
      right: space.s,
      borderRadius: radius.full,
      backgroundColor: theme.card,
    },
  });
