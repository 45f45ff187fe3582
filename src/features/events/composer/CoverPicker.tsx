/*
 * Shows an event's cover and lets another be picked from the photo library. The picked image isn't
 * kept here: it goes to the caller through onPick and comes back as the cover.
 */
import { StyleSheet, View } from "react-native";
import { PhotoBox } from "@/kit/photos/PhotoBox";
import type { Picking } from "@/kit/photos/usePicking";
import { type PickedImage, pickImages } from "@/platform/images";
import { notify } from "@/ui/dialogs";
import { IconSymbol } from "@/ui/IconSymbol";
import { radius, space } from "@/ui/scale";
import { Txt } from "@/ui/Txt";

type CoverPickerProps = {
  cover: string | null | undefined;
  /**
   * Owned by the caller, which can thus hold back its own actions while a picture is being picked.
   */
  picking: Picking;
  onPick: (cover: PickedImage) => void;
};

/** The event's picture, as its page shows it. */
export function CoverPicker({ cover, picking, onPick }: CoverPickerProps) {
  // Tells two empty results apart: no list at all means that access was refused, which is
  // explained to the user, while a list without an image leaves the cover as it was.
  async function pick() {
    const picked = await pickImages({ limit: 1, quality: 0.9, name: "cover.jpg" });
    if (!picked) {
      notify("Permission needed", "Allow photo library access to attach a cover image.");
    } else if (picked[0]) onPick(picked[0]);
  }
  return (
    <PhotoBox
      photo={cover}
      label="Change the cover image"
      prompt="Add a cover image"
      onPress={() => picking.pick(pick)}
      style={{ aspectRatio: cover ? 2 : 8 / 3 }}
    >
      <View style={styles.chip}>
        <IconSymbol name="pencil" size={14} color="#fff" />
        <Txt kind="small" weight="700" color="#ffffff">
          Change
        </Txt>
      </View>
    </PhotoBox>
  );
}

const styles = StyleSheet.create({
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
