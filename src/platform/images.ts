import {
  type ImagePickerAsset,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from "expo-image-picker";
import type { FileReference } from "./filePart";

export type PickedImage = {
  /** For the preview. */
  uri: string;
  upload: FileReference | File;
};

export type PickOptions = {
  limit: number;
  /** JPEG quality, below 1: then the picker turns the photo itself, which loses its metadata when it is sent. */
  quality: number;
  /** For images without a name or type. */
  describe?: (uri: string, index: number) => Pick<FileReference, "name" | "type">;
  /** The shape, as width and height, to which a single image is cropped. */
  crop?: [number, number];
};

const jpeg = () => ({ name: `photo-${Date.now()}.jpg`, type: "image/jpeg" });

const toPicked =
  (describe: NonNullable<PickOptions["describe"]>) =>
  ({ uri, file, fileName, mimeType }: ImagePickerAsset, index: number): PickedImage => {
    const { name, type } = describe(uri, index);
    return { uri, upload: file ?? { uri, name: fileName || name, type: mimeType || type } };
  };

/** Lets the user pick images. Returns nothing if the app has no permission. */
export async function pickImages({ limit, quality, describe = jpeg, crop }: PickOptions) {
  const { granted } = await requestMediaLibraryPermissionsAsync();
  if (!granted) return undefined;
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: "images",
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    quality,
    allowsEditing: !!crop,
    aspect: crop,
  });
  // Some pickers ignore the limit.
  return (assets ?? []).slice(0, limit).map(toPicked(describe));
}

/** Lets the user take a photo; empty if they don't. Returns nothing if the app has no permission. */
export async function takeImage({ quality, describe = jpeg }: Omit<PickOptions, "limit" | "crop">) {
  const { granted } = await requestCameraPermissionsAsync();
  if (!granted) return undefined;
  const { assets } = await launchCameraAsync({ mediaTypes: "images", quality });
  return (assets ?? []).map(toPicked(describe));
}
