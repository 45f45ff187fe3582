/*
 * Offers the camera and the library in one dialog and hands the chosen photo to the caller. Either
 * source gives a photo or undefined: undefined ends quietly, and a rejection is told in a dialog.
 */
import { pickPhoto } from "@/kit/photos/pickPhoto";
import type { PickedImage } from "@/platform/images";
import { type PhotoDraft, takePhotoFor } from "@/shell/cameraPhotos";
import { chooseAction, notify, notifyFailure } from "@/ui/dialogs";

/**
 * A function, so that the time in the name is that of the press and not of the app's start.
 */
const options = () => ({ quality: 0.85, name: `score-${Date.now()}.jpg` });

async function takePhoto(draft: PhotoDraft) {
  const taken = await takePhotoFor(draft, options());
  if (!taken) notify("Camera access needed", "Allow camera access in Settings to take a picture.");
  return taken?.[0];
}

/** Asks for a photo of the result screen, from the camera or the library. */
export function choosePhoto(draft: PhotoDraft, onChosen: (photo: PickedImage) => void) {
  // Binds a source to a button without running it; nothing opens before the press.
  const from = (source: () => Promise<PickedImage | undefined>) => () =>
    void source().then(
      (photo) => photo && onChosen(photo),
      (failure) => notifyFailure("Could not add the photo", failure),
    );
  chooseAction("Add a photo of the result screen", [
    { text: "Take a photo", onPress: from(() => takePhoto(draft)) },
    { text: "Choose from library", onPress: from(() => pickPhoto(options())) },
    { text: "Cancel", style: "cancel" },
  ]);
}
