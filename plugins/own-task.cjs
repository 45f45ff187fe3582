const { AndroidConfig, withAndroidManifest } = require("expo/config-plugins");

/**
 * Tasks are shared by name. Until Android 10, another app that takes ours could put its own login in front of the app.
 */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$["android:taskAffinity"] = "";
    return mod;
  });
