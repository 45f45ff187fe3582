import type { ViewInstance } from "react-native";

type Capture = (
  view: ViewInstance,
  options: { format: "png"; quality: number; result: "tmpfile" },
) => Promise<string>;

// As an `import`, TypeScript would check the library's sources, which don't keep to this project's rules.
const { captureRef }: { captureRef: Capture } = require("react-native-view-shot");

/**
 * Draws all of a view into a PNG file, including what lies beyond the screen, and returns its address. The view needs
 * `collapsable={false}`, and its pictures `canBeCaptured`. The file lasts until the app is closed.
 */
export const capturePng = (view: ViewInstance) =>
  captureRef(view, { format: "png", quality: 1, result: "tmpfile" });
