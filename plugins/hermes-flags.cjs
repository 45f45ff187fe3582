/**
 * Adds options for the Hermes compiler to the `react` block of the app's Gradle file.
 */
const { CodeGenerator, withAppBuildGradle } = require("expo/config-plugins");

/**
 * Written as JSON, this array is also a valid list in Groovy.
 */
const flags = ["-O", "-output-source-map", "-fstrip-function-names"];

/** What `scripts/hermes` does for exports, where Gradle calls the compiler itself. */
module.exports = (config) =>
  withAppBuildGradle(config, (mod) => {
    // An offset of 1 puts the line below `react {`, inside the block.
    const { contents } = CodeGenerator.mergeContents({
      src: mod.modResults.contents,
      newSrc: `    hermesFlags = ${JSON.stringify(flags)}`,
      tag: "hermes-flags",
      anchor: /^react \{$/,
      offset: 1,
      comment: "//",
    });
    mod.modResults.contents = contents;
    return mod;
  });
