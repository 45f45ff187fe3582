/*
 * Shows a picture in a box of the given size, or a bordered box of the same size with a few words
 * if there is no address for it. Either way the row keeps its measure.
 */
import { StyleSheet, View } from "react-native";
import { fullImageUrl } from "@/api/images";
import { Picture } from "@/platform/Picture";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";

type ThumbnailProps = {
  image: string | null | undefined;
  width: number;
  height: number;
  /** In place of a missing picture. */
  missing: string;
};

/** All of a picture in the list of a panel. */
export function Thumbnail({ image, width, height, missing }: ThumbnailProps) {
  const { theme } = useTheme();
  const uri = fullImageUrl(image);
  if (uri) {
    return <Picture source={uri} contentFit="contain" style={{ width, height, ...styles.frame }} />;
  }
  // The box has a fixed size, so its text is kept from growing with the phone's font setting.
  return (
    <View style={[styles.frame, styles.empty, { width, height, borderColor: theme.borderStrong }]}>
      <Txt kind="caption" color="textDim" align="center" maxFontSizeMultiplier={1}>
        {missing}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderRadius: radius.s },
  empty: { alignItems: "center", justifyContent: "center", borderWidth: 1 },
});
