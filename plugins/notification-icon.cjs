const { mkdirSync, writeFileSync } = require("node:fs");
const { join } = require("node:path");
const { withDangerousMod } = require("expo/config-plugins");

const shape = (path) =>
  `  <path android:pathData="${path}" android:fillColor="#FFF" android:strokeColor="#FFF" android:strokeWidth="5" android:strokeLineJoin="round"/>`;

/** The logo, as `scripts/artwork.ts` draws it. */
const icon = `<vector xmlns:android="http://schemas.android.com/apk/res/android"
  android:width="24dp" android:height="24dp" android:viewportWidth="100" android:viewportHeight="100">
${[
  "M7,7L28,15H72L93,7L70,30H30Z",
  "M39,42H61V66L50,77L39,66Z",
  "M8,92V55L45,92Z",
  "M92,92V55L55,92Z",
]
  .map(shape)
  .join("\n")}
</vector>
`;

/**
 * Android draws the icons of its notices in one colour: the app's own would be a white square. The location library
 * looks for another one by this name.
 */
module.exports = (config) =>
  withDangerousMod(config, [
    "android",
    (mod) => {
      const folder = join(mod.modRequest.platformProjectRoot, "app/src/main/res/drawable");
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, "notification_icon.xml"), icon);
      return mod;
    },
  ]);
