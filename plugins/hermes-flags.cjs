const { withAppBuildGradle } = require("expo/config-plugins");

/** What `scripts/hermes` does for exports, where Gradle calls the compiler itself. */
module.exports = (config) =>
  withAppBuildGradle(config, (mod) => {
    const flags = ["-O", "-output-source-map", "-fstrip-function-names"];
    mod.modResults.contents = mod.modResults.contents.replace(
      /^react \{$/m,
      `$&\n    hermesFlags = ${JSON.stringify(flags)}`,
    );
    return mod;
  });
