import {
  type ImagePickerAsset,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
  requestMediaLibraryPermissionsAsync,
} from "expo-image-picker";
import type { FileReference } from "./filePart";
import { unbroken } from "./unbroken";

export type PickedImage = {
  /** For the preview. */
  uri: string;
  upload: FileReference | File;
};

export type PickOptions = {
  limit: number;
  /** JPEG quality, below 1: only then the picker makes a JPEG of what is chosen. */
  quality: number;
  /** For images without one. */
  name?: string;
  /** The shape, as width and height, to which a single image is cropped. */
  crop?: [number, number];
};

/** The phone's picker turns all but PNGs into JPEGs, and still tells their old name and type. */
const toPicked =
  (unnamed = "photo.jpg") =>
  ({ uri, file, fileName }: ImagePickerAsset): PickedImage => {
    const [ending, type] = uri.endsWith(".png") ? ["png", "image/png"] : ["jpg", "image/jpeg"];
    const name = `${(fileName || unnamed).replace(/\.\w+$/, "")}.${ending}`;
    return { uri, upload: file ?? { uri, name, type } };
  };

/** Lets the user pick images. Returns nothing if the app has no permission. */
export async function pickImages({ limit, quality, name, crop }: PickOptions) {
  const { granted } = await requestMediaLibraryPermissionsAsync();
  if (!granted) return undefined;
  const { assets } = await unbroken(() =>
    launchImageLibraryAsync({
      mediaTypes: "images",
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
      quality,
      allowsEditing: !!crop,
      aspect: crop,
    }),
  );
  // Some pickers ignore the limit.
  return (assets ?? []).slice(0, limit).map(toPicked(name));
}

/** Until Android 9, the library asks for access to files as well, and tells a refusal in words for developers. */
function explainRefusal(failure: unknown): never {
  if (!String(failure).includes("User rejected permissions")) throw failure;
  throw new Error("To take a photo, also allow access to files in Settings.", { cause: failure });
}

/** Lets the user take a photo; empty if they don't. Returns nothing if the app has no permission. */
export async function takeImage({ quality, name }: Pick<PickOptions, "quality" | "name">) {
  const { granted } = await requestCameraPermissionsAsync();
  if (!granted) return undefined;
  const { assets } = await unbroken(() =>
    launchCameraAsync({ mediaTypes: "images", quality }).catch(explainRefusal),
  );
  return (assets ?? []).map(toPicked(name));
}
