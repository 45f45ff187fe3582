import { File, Paths } from "expo-file-system";
import type { ViewInstance } from "react-native";

type Capture = (
  view: ViewInstance,
  options: { format: "png"; quality: number; result: "tmpfile" },
) => Promise<string>;

// As an `import`, TypeScript would check the library's sources, which don't keep to this project's rules.
const { captureRef }: { captureRef: Capture } = require("react-native-view-shot");

/**
 * Draws all of a view into a PNG file, including what lies beyond the screen, and returns its address. The view needs
 * `collapsable={false}`, and its pictures `canBeCaptured`. Other apps show the file's name, and may read it later on, so it
 * stays until the next one of that name.
 */
export async function capturePng(view: ViewInstance, name: string) {
  const drawn = new File(await captureRef(view, { format: "png", quality: 1, result: "tmpfile" }));
  // The library gives each file another name, and keeps them all.
  await drawn.move(new File(Paths.cache, name), { overwrite: true });
  return drawn.uri;
}
