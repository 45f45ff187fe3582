import { StyleSheet } from "react-native";
import { pickPhoto } from "@/kit/photos/pickPhoto";
import type { PickedImage } from "@/platform/images";
import { Picture } from "@/platform/Picture";
import { notifyFailure } from "@/ui/dialogs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type SlideImageBoxProps = {
  /** Its address: the new picture's, or else the stored one's. */
  shown: string | null | undefined;
  onPick: (image: PickedImage) => void;
};

export function SlideImageBox({ shown, onPick }: SlideImageBoxProps) {
  const styles = useThemedStyles(makeStyles);
  const pick = () =>
    void pickPhoto({ quality: 0.92, name: "hero.jpg" }).then(
      (image) => image && onPick(image),
      (failure) => notifyFailure("Could not choose a picture", failure),
    );
  return shown ? (
    <Press label="Replace the slide image" onPress={pick} style={styles.box}>
      <Picture source={shown} style={styles.picture} />
    </Press>
  ) : (
    <Press onPress={pick} style={[styles.box, styles.empty]}>
      <IconSymbol name="photo" size={24} color="textDim" />
      <Txt kind="small" color="textMuted" align="center">
        Tap to choose a slide image (16:9 works best)
      </Txt>
    </Press>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    box: {
      aspectRatio: 16 / 9,
      borderRadius: radius.m,
      overflow: "hidden",
      backgroundColor: theme.surfaceMuted,
    },
    picture: { width: "100%", height: "100%" },
    empty: {
      aspectRatio: 3.2,
      alignItems: "center",
      justifyContent: "center",
      gap: space.xs,
      padding: space.m,
      borderWidth: 1,
      borderStyle: "dashed",
      borderColor: theme.borderStrong,
    },
  });
