/*
 * Shows a slide's picture in a pressable box and hands a newly chosen one to the owner. It keeps
 * no state: the choice is seen only once the owner passes its address back as `shown`.
 */
import { PhotoBox } from "@/kit/photos/PhotoBox";
import { pickPhoto } from "@/kit/photos/pickPhoto";
import type { PickedImage } from "@/platform/images";
import { notifyFailure } from "@/ui/dialogs";

type SlideImageBoxProps = {
  /** Its address: the new picture's, or else the stored one's. */
  shown: string | null | undefined;
  onPick: (image: PickedImage) => void;
};

export function SlideImageBox({ shown, onPick }: SlideImageBoxProps) {
  // A pick that ends without an image changes nothing, so the present picture stays. Only a pick
  // that fails is told to the user.
  const pick = () =>
    void pickPhoto({ quality: 0.92, name: "hero.jpg" }).then(
      (image) => image && onPick(image),
      (failure) => notifyFailure("Could not choose a picture", failure),
    );
  return (
    <PhotoBox
      photo={shown}
      label="Replace the slide image"
      prompt="Tap to choose a slide image (16:9 works best)"
      onPress={pick}
      style={{ aspectRatio: shown ? 16 / 9 : 3.2 }}
    />
  );
}
