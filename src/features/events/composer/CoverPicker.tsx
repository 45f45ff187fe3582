import { StyleSheet, View } from "react-native";
import { type PickedImage, pickImages } from "@/platform/images";
import { Picture } from "@/platform/Picture";
import { notify, notifyFailure } from "@/ui/dialogs";
import { IconSymbol } from "@/ui/IconSymbol";
import { Press } from "@/ui/Press";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useThemedStyles } from "@/ui/theme";
import type { Theme } from "@/ui/themes";

type CoverPickerProps = {
  cover: string | null | undefined;
  onPick: (cover: PickedImage) => void;
};

/** The event's picture, as its page shows it. */
export function CoverPicker({ cover, onPick }: CoverPickerProps) {
  const styles = useThemedStyles(makeStyles);
  async function pick() {
    const picked = await pickImages({ limit: 1, quality: 0.9, name: "cover.jpg" });
    if (!picked) {
      notify("Permission needed", "Allow photo library access to attach a cover image.");
    } else if (picked[0]) onPick(picked[0]);
  }
  const choose = () =>
    void pick().catch((failure) => notifyFailure("Could not choose a picture", failure));
  return cover ? (
    <Press label="Change the cover image" onPress={choose} style={styles.cover}>
      <Picture source={cover} style={StyleSheet.absoluteFill} />
      <View style={styles.chip}>
        <IconSymbol name="pencil" size={14} color="#fff" />
        <Txt kind="small" weight="700" color="#ffffff">
          Change
        </Txt>
      </View>
    </Press>
  ) : (
    <Press onPress={choose} style={[styles.cover, styles.empty]}>
      <IconSymbol name="photo" size={28} color="textDim" />
      <Txt kind="label" color="textMuted">
        Add a cover image
      </Txt>
    </Press>
  );
}

const makeStyles = (theme: Theme) =>
  StyleSheet.create({
    cover: {
      aspectRatio: 2,
      borderRadius: radius.l,
      overflow: "hidden",
      backgroundColor: theme.surfaceMuted,
    },
    empty: {
      aspectRatio: 8 / 3,
      alignItems: "center",
      justifyContent: "center",
      gap: space.s,
      borderWidth: 1,
      borderStyle: "dashed",
      borderColor: theme.borderStrong,
    },
    chip: {
      position: "absolute",
      right: space.m,
      bottom: space.m,
      flexDirection: "row",
      alignItems: "center",
      gap: space.xs,
      paddingHorizontal: space.m,
      paddingVertical: space.xs,
      borderRadius: radius.full,
      backgroundColor: "rgba(0,0,0,0.65)",
    },
  });
