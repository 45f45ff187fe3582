const { withAppBuildGradle } = require("expo/config-plugins");

/**
 * The template signs release packages with the debug key, which is public: anybody could publish an update of the app.
 * Appended at the end, so that it overrides the template.
 */
module.exports = (config) =>
  withAppBuildGradle(config, (mod) => {
    mod.modResults.contents += '\napply from: "../../plugins/release-key.gradle"\n';
    return mod;
  });
