const { AndroidConfig, CodeGenerator, withMainActivity } = require("expo/config-plugins");

const { addImports, appendContentsInsideDeclarationBlock } = AndroidConfig.CodeMod;

const beforeCreate = `    // The link that once started the app is handed over again.
    if (savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) {
      intent.data = null
    }`;

const methods = `
  override fun onNewIntent(intent: Intent) {
    // JavaScript that doesn't run yet will ask for it.
    setIntent(intent)
    super.onNewIntent(intent)
  }

  override fun onStop() {
    super.onStop()
    // It would open again when the app restarts with new code.
    intent.data = null
  }

  override fun onConfigurationChanged(newConfig: Configuration) {
    super.onConfigurationChanged(newConfig)
    val isNight = resources.configuration.uiMode and Configuration.UI_MODE_NIGHT_MASK == Configuration.UI_MODE_NIGHT_YES
    WindowCompat.getInsetsController(window, window.decorView).isAppearanceLightNavigationBars = !isNight
    // Later versions choose the colour by themselves.
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.Q) {
      window.navigationBarColor = (if (isNight) 0x801B1B1B else 0xE6FFFFFF).toInt()
    }
  }
`;

/**
 * Lets each link open once: Android ends apps in the background, but keeps their page with the link that once started
 * it. And colours the strip behind the phone's buttons like the app, where React Native goes by the phone's own theme.
 */
module.exports = (config) =>
  withMainActivity(config, (mod) => {
    const { contents } = CodeGenerator.mergeContents({
      src: mod.modResults.contents,
      newSrc: beforeCreate,
      tag: "old-link",
      anchor: /super\.onCreate/,
      offset: 0,
      comment: "//",
    });
    mod.modResults.contents = appendContentsInsideDeclarationBlock(
      addImports(contents, [
        "android.content.Intent",
        "android.content.res.Configuration",
        "androidx.core.view.WindowCompat",
      ]),
      "class MainActivity",
      methods,
    );
    return mod;
  });
