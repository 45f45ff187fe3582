const { AndroidConfig, withAndroidStyles } = require("expo/config-plugins");

/**
 * React Native measures how far the letters of a text advance. Since Android 15, lines break by how far letters are drawn,
 * which may be a little further: the last word of a text field would fall into a line for which there is no room. Texts
 * themselves it sets right.
 */
module.exports = (config) =>
  withAndroidStyles(config, (mod) => {
    mod.modResults = AndroidConfig.Styles.assignStylesValue(mod.modResults, {
      add: true,
      parent: AndroidConfig.Styles.getAppThemeGroup(),
      name: "android:useBoundsForWidth",
      value: "false",
    });
    return mod;
  });
