import { Directory, File, Paths } from "expo-file-system";
import { getPendingResultAsync } from "expo-image-picker";

/**
 * The address of the photo that the camera took while Android had ended the app behind it. The library knows of it if
 * only the page was ended. Mostly it is the whole process, and the photo still lies where the camera wrote it.
 */
export async function findLostPhoto(since: number) {
  const pending = await getPendingResultAsync();
  const [photo] = (pending && "assets" in pending && pending.assets) || [];
  if (photo) return photo.uri;
  const folder = new Directory(Paths.cache, "ImagePicker");
  const written = (folder.exists ? folder.list() : []).filter(
    (entry): entry is File =>
      entry instanceof File && entry.size > 0 && (entry.modificationTime ?? 0) >= since,
  );
  return written[0]?.uri;
}
