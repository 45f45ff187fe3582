/*
 * Applies the plugin to the `MainActivity.kt` of Expo's own template, and checks the order of the
 * steps in the text.
 */
import { execFileSync } from "node:child_process";

const mainActivity = require("./main-activity.cjs");

test("an old link is gone before the app is built, and a new one there before JavaScript", async () => {
  const file = "package/android/app/src/main/java/com/helloworld/MainActivity.kt";
  const contents = execFileSync("tar", ["-xzOf", "node_modules/expo/template.tgz", file], {
    encoding: "utf8",
  });
  const { mods } = mainActivity({});
  const { modResults } = await mods.android.mainActivity({
    modRequest: {},
    modResults: { contents },
  });
  // Matches come in the order of the text. The link is cleared twice: before `super.onCreate`, and
  // after `super.onStop`.
  const steps = /intent\.data = null|setIntent|super\.on(Create|NewIntent|Stop)/g;
  expect(modResults.contents.match(steps)).toEqual([
    "intent.data = null",
    "super.onCreate",
    "setIntent",
    "super.onNewIntent",
    "super.onStop",
    "intent.data = null",
  ]);
});
