/**
 * Adds an Android activity that hands the address of the privacy policy to the browser and ends.
 * The manifest declares it under its own name and under an alias, and a Java file with its code is
 * written into the generated project. Both parts use `activity` for the name, and have to agree on
 * it.
 */
const { mkdirSync, writeFileSync } = require("node:fs");
const { join } = require("node:path");
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require("expo/config-plugins");

const activity = "PrivacyPolicyActivity";

/**
 * `JSON.stringify` puts the address in quotes and escapes it, which makes it a string literal in
 * Java.
 */
const source = (name, url) => `package ${name};

import android.app.Activity;
import android.content.ActivityNotFoundException;
import android.content.Intent;
import android.net.Uri;
import android.os.Bundle;

public class ${activity} extends Activity {
  @Override
  protected void onCreate(Bundle state) {
    super.onCreate(state);
    try {
      startActivity(new Intent(Intent.ACTION_VIEW, Uri.parse(${JSON.stringify(url)})));
    } catch (ActivityNotFoundException withoutBrowser) {
      // There is nothing to show it in.
    }
    finish();
  }
}
`;

/**
 * Builds a parsed XML element: `$` holds the attributes, and children are arrays. Without a
 * category, the spread adds no key.
 */
const filter = (action, category) => ({
  action: [{ $: { "android:name": action } }],
  ...(category && { category: [{ $: { "android:name": category } }] }),
});

/**
 * An app that reads health data has to show its privacy policy when Android's permission sheet or settings ask for it.
 * The health library's own plugin would open the home page instead.
 */
module.exports = (config, { url }) =>
  withDangerousMod(
    withAndroidManifest(config, (mod) => {
      const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
      // `Theme.NoDisplay` demands that the activity finishes before it is resumed. The Java code
      // does so at the end of `onCreate`, with or without a browser.
      application.activity.push({
        $: {
          "android:name": `.${activity}`,
          "android:exported": "true",
          "android:theme": "@android:style/Theme.NoDisplay",
        },
        "intent-filter": [filter("androidx.health.ACTION_SHOW_PERMISSIONS_RATIONALE")],
      });
      // Since Android 14, which asks in another way.
      application["activity-alias"] ??= [];
      application["activity-alias"].push({
        $: {
          "android:name": ".ViewPermissionUsageActivity",
          "android:exported": "true",
          "android:targetActivity": `.${activity}`,
          "android:permission": "android.permission.START_VIEW_PERMISSION_USAGE",
        },
        "intent-filter": [
          filter(
            "android.intent.action.VIEW_PERMISSION_USAGE",
            "android.intent.category.HEALTH_PERMISSIONS",
          ),
        ],
      });
      return mod;
    }),
    [
      "android",
      (mod) => {
        const name = mod.android.package;
        // The folders follow the package: `com.example.app` gives `java/com/example/app`.
        const folder = join(
          mod.modRequest.platformProjectRoot,
          "app/src/main/java",
          ...name.split("."),
        );
        mkdirSync(folder, { recursive: true });
        writeFileSync(join(folder, `${activity}.java`), source(name, url));
        return mod;
      },
    ],
  );
