const { withAppBuildGradle } = require("expo/config-plugins");

/**
 * The template signs release packages with the debug key. Everybody has that one, and could publish an update of the app.
 * What stands last holds, whatever the template says before it.
 */
module.exports = (config) =>
  withAppBuildGradle(config, (mod) => {
    mod.modResults.contents += '\napply from: "../../plugins/release-key.gradle"\n';
    return mod;
  });
