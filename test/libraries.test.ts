/*
 * Looks into the installed libraries for the pieces of source that files of the app rely on. Each
 * row holds the library's file, the words and the dependent file. The last serves only the title,
 * so that a failure says which file to look at again.
 */
import { readFileSync } from "node:fs";

const reactNative = "react-native/ReactAndroid/src/main/java/com/facebook/react";

/** What an update of a library may change without a word, and only phones would show. */
test.each([
  [
    "expo/android/src/main/java/expo/modules/fetch/ExpoFetchModule.kt",
    "OkHttpClientProvider.createClient(",
    "plugins/http-client.cjs",
  ],
  [
    "expo-web-browser/android/src/main/java/expo/modules/webbrowser/CustomTabsActivitiesHelper.kt",
    "currentActivity.startActivity(",
    "plugins/main-activity.cjs",
  ],
  [
    `${reactNative}/modules/intent/IntentModule.kt`,
    "startActivity(intent) } else",
    "plugins/main-activity.cjs",
  ],
  [
    "expo-location/android/src/main/java/expo/modules/location/services/LocationTaskService.kt",
    '"notification_icon"',
    "plugins/notification-icon.cjs",
  ],
  ["expo/src/winter/fetch/convertFormData.ts", "'bytes' in entry", "src/platform/filePart.ts"],
  [
    "expo-image-picker/android/src/main/java/expo/modules/imagepicker/ImagePickerConstants.kt",
    '"ImagePicker"',
    "src/platform/lostPhoto.ts",
  ],
])("%s still has %s, for %s", (file, words) => {
  const source = readFileSync(`node_modules/${file}`, "utf8");
  // Runs of white space become one space, so words may span lines in the library and a mere change
  // of indentation doesn't fail.
  expect(source.replace(/\s+/g, " ")).toContain(words);
});
