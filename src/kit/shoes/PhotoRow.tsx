/*
 * Shows which picture the new pair will have and lets the player choose or remove a photo. The
 * player's photo goes before the catalogue's picture, and without either there is a dashed tile.
 * The row keeps no state: the photo belongs to the draft, and the owner's picking tracks whether a
 * choice is under way.
 */
import { StyleSheet, View } from "react-native";
import type { ShoeCatalogEntry } from "@/api/records/shoes";
import type { PickedImage } from "@/platform/images";
import { Picture } from "@/platform/Picture";
import { Press } from "@/ui/Press";
import { Column, Row } from "@/ui/Row";
import { radius } from "@/ui/scale";
import { Txt } from "@/ui/Txt";
import { useTheme } from "@/ui/theme";
import { pickPhoto } from "../photos/pickPhoto";
import type { Picking } from "../photos/usePicking";
import { ShoePicture } from "./ShoePicture";

type PhotoRowProps = {
  photo: PickedImage | undefined;
  chosen: ShoeCatalogEntry | undefined;
  /**
   * Shared with the sheet, which disables its button while isPicking is true, so the pair isn't
   * sent before the photo has arrived.
   */
  picking: Picking;
  /**
   * Undefined removes the photo, and the catalogue's picture shows again if there is one.
   */
  onChange: (photo: PickedImage | undefined) => void;
};

/** The player's own photo, which replaces the catalogue's. */
export function PhotoRow({ photo, chosen, picking, onChange }: PhotoRowProps) {
  const { theme } = useTheme();
  // Run through picking.pick and not called directly, so that the sheet learns of it. The time in
  // the name sets one photo's file name apart from another's.
  const pick = async () => {
    const picked = await pickPhoto({
      quality: 0.85,
      crop: [4, 3],
      name: `shoe-${Date.now()}.jpg`,
    });
    // Without a result, the photo chosen earlier stays. Passing undefined on would remove it.
    if (picked) onChange(picked);
  };
  // An empty or missing picture counts as none, even when a shoe is chosen.
  const catalogPhoto = chosen?.image_data;
  return (
    <Row gap="m">
      <Press label="Choose a photo" onPress={() => picking.pick(pick)}>
        {photo ? (
          <Picture source={photo.uri} style={styles.tile} />
        ) : catalogPhoto ? (
          <ShoePicture image={catalogPhoto} style={styles.tile} />
        ) : (
          <View style={[styles.tile, styles.empty, { borderColor: theme.borderStrong }]}>
            <Txt kind="display">📷</Txt>
          </View>
        )}
      </Press>
      <Column fill gap="xxs" align="flex-start">
        <Txt kind="label">
          {photo
            ? "Photo selected"
            : catalogPhoto
              ? "Using catalog photo"
              : "Add a photo (optional)"}
        </Txt>
        <Txt kind="small" color="textMuted">
          {photo
            ? "Tap to swap, or clear to use the catalog photo."
            : chosen
              ? "Tap to override with your own snap."
              : "JPG, PNG, or HEIC — server resizes for you."}
        </Txt>
        {photo && (
          <Press hitSlop={12} onPress={() => onChange(undefined)}>
            <Txt kind="small" weight="700" color="accent">
              Remove photo
            </Txt>
          </Press>
        )}
      </Column>
    </Row>
  );
}

/**
 * The photo, the catalogue's picture and the empty tile share one size, so the row doesn't jump
 * when one replaces another.
 */
const styles = StyleSheet.create({
  tile: { width: 84, height: 84, borderRadius: radius.m },
  empty: {
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderStyle: "dashed",
  },
});
