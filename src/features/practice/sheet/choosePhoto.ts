import { pickPhoto } from "@/kit/photos/pickPhoto";
import { type PickedImage, takeImage } from "@/platform/images";
import { chooseAction, notify, notifyFailure } from "@/ui/dialogs";

const options = {
  quality: 0.85,
  describe: () => ({ name: `score-${Date.now()}.jpg`, type: "image/jpeg" }),
};

async function takePhoto() {
  const taken = await takeImage(options);
  if (!taken) notify("Camera access needed", "Allow camera access in Settings to take a picture.");
  return taken?.[0];
}

/** Asks for a photo of the result screen, from the camera or the library. */
export function choosePhoto(onChosen: (photo: PickedImage) => void) {
  const from = (source: () => Promise<PickedImage | undefined>) => () =>
    void source().then(
      (photo) => photo && onChosen(photo),
      (failure) => notifyFailure("Could not add the photo", failure),
    );
  chooseAction("Add a photo of the result screen", [
    { text: "Take a photo", onPress: from(takePhoto) },
    { text: "Choose from library", onPress: from(() => pickPhoto(options)) },
    { text: "Cancel", style: "cancel" },
  ]);
}
