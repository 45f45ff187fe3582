import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from "expo-image-picker";
import type { FileReference } from "./filePart";

/** A picture as forms send it: a file on the phone, or in the browser its bytes. */
export type PickedImage = {
  /** Shows it while it is not sent yet. */
  uri: string;
  upload: FileReference | File;
};

type PickOptions = {
  limit: number;
  /** Of the compression, from 0 to 1. */
  quality: number;
  /** For a picture that comes without a name or a type; `index` counts from the first one chosen. */
  describe: (uri: string, index: number) => Pick<FileReference, "name" | "type">;
};

/** Lets the user choose pictures of their own. Nothing if the phone may not show them to the app. */
export async function pickImages({ limit, quality, describe }: PickOptions) {
  const { granted } = await requestMediaLibraryPermissionsAsync();
  if (!granted) return undefined;
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: "images",
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    quality,
  });
  // Not every picker keeps to the limit.
  return (assets ?? []).slice(0, limit).map(({ uri, file, fileName, mimeType }, index) => {
    const { name, type } = describe(uri, index);
    const upload = file ?? { uri, name: fileName || name, type: mimeType || type };
    return { uri, upload } satisfies PickedImage;
  });
}
