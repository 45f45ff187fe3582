/*
 * Applies the plugin to the `MainApplication.kt` of Expo's own template, and checks the order of
 * two calls in the resulting text.
 */
import { execFileSync } from "node:child_process";

const httpClient = require("./http-client.cjs");

test("the client is set before React Native loads", async () => {
  const file = "package/android/app/src/main/java/com/helloworld/MainApplication.kt";
  const contents = execFileSync("tar", ["-xzOf", "node_modules/expo/template.tgz", file], {
    encoding: "utf8",
  });
  // The plugin only registers its change in the config, so the test runs it by hand.
  const { mods } = httpClient({});
  const { modResults } = await mods.android.mainApplication({
    modRequest: {},
    modResults: { contents },
  });
  const steps = /setOkHttpClientFactory|loadReactNative\(this\)/g;
  expect(modResults.contents.match(steps)).toEqual([
    "setOkHttpClientFactory",
    "loadReactNative(this)",
  ]);
});
