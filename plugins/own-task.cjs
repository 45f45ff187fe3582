const { AndroidConfig, withAndroidManifest } = require("expo/config-plugins");

const { getMainActivityOrThrow, getMainApplicationOrThrow } = AndroidConfig.Manifest;

/**
 * Tasks are shared by name. Until Android 10, another app that takes ours could put its own login in front of the app.
 * For another text size, or a keyboard or scanner, Android would begin the app anew, though React Native follows them.
 */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    getMainApplicationOrThrow(mod.modResults).$["android:taskAffinity"] = "";
    getMainActivityOrThrow(mod.modResults).$["android:configChanges"] += "|fontScale|navigation";
    return mod;
  });
