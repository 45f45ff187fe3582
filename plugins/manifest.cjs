const { AndroidConfig, withAndroidManifest } = require("expo/config-plugins");

const { getMainActivityOrThrow, getMainApplicationOrThrow } = AndroidConfig.Manifest;

module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    // Tasks are shared by name. Until Android 10, another app that takes ours could put its own login in front of the app.
    getMainApplicationOrThrow(mod.modResults).$["android:taskAffinity"] = "";
    // For another text size, or a keyboard or scanner, Android would begin the app anew, though React Native follows them.
    getMainActivityOrThrow(mod.modResults).$["android:configChanges"] += "|fontScale|navigation";
    // Since Android 11, an app can only check for a mail app if it declares this query.
    manifest.queries ??= [{}];
    manifest.queries[0].intent ??= [];
    manifest.queries[0].intent.push({
      action: [{ $: { "android:name": "android.intent.action.SENDTO" } }],
      data: [{ $: { "android:scheme": "mailto" } }],
    });
    return mod;
  });
