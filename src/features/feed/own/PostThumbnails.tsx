/*
 * Shows the first photos of a post as a row of equal square tiles, or nothing if there are none.
 * When the post has more photos than tiles, the last tile is covered with the number of those left
 * out.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import { Picture } from "@/platform/Picture";
import { Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

const shown = 4;

/** The first photos of a post. The last one shows how many more there are. */
export function PostThumbnails({ images }: { images: readonly string[] }) {
  const { theme } = useTheme();
  if (!images.length) return null;
  // Six photos give 2, so the tile at index 3 reads "+2". Four give 0 and three give -1, and then
  // there is no cover.
  const more = images.length - shown;
  return (
    <Row gap="s">
      {images.slice(0, shown).map((image, index) => {
        // An image without a usable address gets no tile.
        const source = fullImageUrl(image);
        return (
          source && (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same photo may be there twice
            <View key={index} style={[styles.tile, { backgroundColor: theme.surfaceMuted }]}>
              <Picture source={source} style={StyleSheet.absoluteFill} />
              {more > 0 && index === shown - 1 && (
                <View style={styles.more}>
                  <Txt kind="title" color="#ffffff">
                    +{more}
                  </Txt>
                </View>
              )}
            </View>
          )
        );
      })}
    </Row>
  );
}

const styles = StyleSheet.create({
  tile: { flex: 1, maxWidth: 88, aspectRatio: 1, borderRadius: radius.s, overflow: "hidden" },
  more: {
    ...StyleSheet.absoluteFill,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: "rgba(0,0,0,0.6)",
  },
});
