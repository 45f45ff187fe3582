import { StyleSheet, View, type ViewStyle } from "react-native";
import { fullImageUrl } from "@/api/images";
import { Picture, type PictureProps } from "@/platform/Picture";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { brand } from "@/ui/themes";

type ShoePictureProps = {
  image: string | null | undefined;
  /** Overrides the small frame for use beside a name. */
  style?: ViewStyle;
  /** "cover" cuts it to the frame. */
  contentFit?: PictureProps["contentFit"];
};

/** A model's picture, or a shoe emoji if there is none. */
export function ShoePicture({ image, style, contentFit = "contain" }: ShoePictureProps) {
  const uri = fullImageUrl(image);
  return (
    <View style={[styles.frame, style]}>
      {uri ? (
        <Picture source={uri} contentFit={contentFit} style={styles.picture} />
      ) : (
        <Txt kind={style ? "display" : "title"} color={brand.graphite}>
          👟
        </Txt>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: 60,
    height: 45,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    borderRadius: radius.s,
    // Bright in every theme, or dark shoes would disappear on a dark card.
    backgroundColor: "#e6ece8",
  },
  picture: { width: "100%", height: "100%" },
});
