/*
 * Draws a card's picture whole inside a frame of fixed proportions, or the first letter of its
 * name on a muted ground. The frame is as wide as its parent, so callers set its size by what they
 * put it in.
 */
import { StyleSheet, View } from "react-native";
import type { ShopProduct } from "@/api/records/shop";
import { Picture } from "@/platform/Picture";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

/**
 * `isSmall` changes the size of the letter only.
 */
type CardArtProps = Pick<ShopProduct, "name" | "image"> & { isSmall?: boolean };

/** A card's front, or its first letter where there is no picture. */
export function CardArt({ name, image, isSmall }: CardArtProps) {
  // The theme is needed just for the ground behind the letter.
  const { theme } = useTheme();
  return (
    <View style={[styles.art, !image && { backgroundColor: theme.surfaceMuted }]}>
      {image ? (
        <Picture source={image} contentFit="contain" fadeMs={160} style={styles.picture} />
      ) : (
        <Txt
          kind={isSmall ? "label" : "display"}
          color="textDim"
          allowFontScaling={false}
          aria-hidden
        >
          {[...(name ?? "")][0]}
        </Txt>
      )}
    </View>
  );
}

/**
 * The height follows from the width, so the space is held before the picture loads: the basket's
 * thumbnail, 76 wide, is about 48 high.
 */
const styles = StyleSheet.create({
  art: {
    width: "100%",
    aspectRatio: 1.58,
    alignItems: "center",
    justifyContent: "center",
    // As round as the card itself.
    borderRadius: "4.5%",
    overflow: "hidden",
  },
  picture: { width: "100%", height: "100%" },
});
