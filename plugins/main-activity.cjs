/**
 * Writes Kotlin code into `MainActivity` that controls how long a link stays in `intent.data`. It
 * is dropped when an old start is repeated, replaced when a new link arrives, and cleared when the
 * app leaves the screen. The same code sends browser pages to tasks of their own and ends such a
 * task when a link leads back.
 */
const { AndroidConfig, CodeGenerator, withMainActivity } = require("expo/config-plugins");

const { addImports, appendContentsInsideDeclarationBlock } = AndroidConfig.CodeMod;

/**
 * A saved state means that Android builds the activity again, and the flag that it was opened from
 * the list of recent apps. In Kotlin, `and` binds more tightly than `!=`, so the flag needs no
 * brackets.
 */
const beforeCreate = `    // The link that once started the app is handed over again.
    if (savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0) {
      intent.data = null
    }`;

/**
 * `filterEquals` compares the data of two intents but not their extras. So `startActivity` copies
 * the address from the extra into `data`: the same address then finds its open task, and another
 * one gets a new task. `onNewIntent` stops early without a link, so that merely returning to the
 * app leaves a payment page open.
 */
const methods = `
  override fun onNewIntent(intent: Intent) {
    // JavaScript that doesn't run yet will ask for it.
    setIntent(intent)
    // The library would close the page that was opened last, or none if Android has ended the app since.
    BrowserProxyActivity.instance.clear()
    super.onNewIntent(intent)
    // A payment leads back by a link, from the page that was last in front.
    if (intent.data == null) return
    getSystemService(ActivityManager::class.java).appTasks.find {
      it.taskInfo.baseIntent.component?.className == BrowserProxyActivity::class.java.name
    }?.finishAndRemoveTask()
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

  override fun startActivity(intent: Intent) {
    // The phone's installer has to read the package of an update.
    if (intent.data?.scheme == "content") intent.addFlags(Intent.FLAG_GRANT_READ_URI_PERMISSION)
    val page = intent.getStringExtra(BrowserProxyActivity.EXTRA_URL) ?: return super.startActivity(intent)
    // Each page gets a task of its own, or Android would show the last one that is still open.
    intent.data = Uri.parse(page)
    intent.addFlags(Intent.FLAG_ACTIVITY_NEW_DOCUMENT)
    val open = getSystemService(ActivityManager::class.java).appTasks.find {
      it.taskInfo.numActivities > 0 && it.taskInfo.baseIntent.filterEquals(intent)
    }
    // Started again, an open page would close.
    if (open == null) super.startActivity(intent) else open.moveToFront()
  }
`;

/**
 * Lets each link open once: Android ends apps in the background, but keeps their page with the link that once started
 * it. Colours the strip behind the phone's buttons like the app, where React Native goes by the phone's own theme. And
 * opens each payment page in a window of its own, which the way back closes.
 */
module.exports = (config) =>
  withMainActivity(config, (mod) => {
    // Goes in above `super.onCreate`, so that the old link is gone before anything there can read
    // it.
    const { contents } = CodeGenerator.mergeContents({
      src: mod.modResults.contents,
      newSrc: beforeCreate,
      tag: "old-link",
      anchor: /super\.onCreate/,
      offset: 0,
      comment: "//",
    });
    // The methods go inside the class, while the imports for both pieces of code go to the top of
    // the file.
    mod.modResults.contents = appendContentsInsideDeclarationBlock(
      addImports(contents, [
        "android.app.ActivityManager",
        "android.content.Intent",
        "android.content.res.Configuration",
        "android.net.Uri",
        "androidx.core.view.WindowCompat",
        "expo.modules.webbrowser.BrowserProxyActivity",
      ]),
      "class MainActivity",
      methods,
    );
    return mod;
  });
