/*
 * Shows the chosen photos as a wrapping row of small squares, each with a button to take it out
 * again. The list belongs to the parent: a press only reports the photo, and the square goes once
 * the parent passes a shorter list.
 */
import { StyleSheet, View } from "react-native";
import type { PickedImage } from "@/platform/images";
import { Picture } from "@/platform/Picture";
import { IconButton } from "@/ui/IconButton";
import { Row } from "@/ui/Row";
import { radius, space } from "@/ui/scale";

type AttachedPhotosProps = {
  photos: readonly PickedImage[];
  /**
   * Gets the photo and not its position, so for a photo chosen twice the parent has to decide
   * which entry goes.
   */
  onRemove: (photo: PickedImage) => void;
};

/** The photos of an unsent post. */
export function AttachedPhotos({ photos, onRemove }: AttachedPhotosProps) {
  if (!photos.length) return null;
  return (
    <Row wrap gap="s">
      {photos.map((photo, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same photo may be chosen twice
        <View key={`${photo.uri} ${index}`}>
          <Picture source={photo.uri} style={styles.photo} />
          <IconButton
            icon="xmark"
            label={`Remove photo ${index + 1}`}
            size={14}
            box={24}
            color="#ffffff"
            hitSlop={8}
            onPress={() => onRemove(photo)}
            style={styles.remove}
          />
        </View>
      ))}
    </Row>
  );
}

/**
 * The button is placed absolutely within its photo's view, so it lies over the top right corner
 * and takes no room in the row.
 */
const styles = StyleSheet.create({
  photo: { width: 76, height: 76, borderRadius: radius.s },
  remove: {
    position: "absolute",
    top: space.xs,
    right: space.xs,
    backgroundColor: "rgba(0,0,0,0.6)",
  },
});
