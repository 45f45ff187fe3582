import { execSync } from "node:child_process";

/** The settings of the Android project that Expo would write. */
function projectFor(settings: Record<string, string>) {
  const config = execSync("expo config --type introspect --json", {
    encoding: "utf8",
    env: { ...process.env, ...settings },
  });
  return JSON.stringify(JSON.parse(config)._internal.modResults.android);
}

test.each([
  [
    "empty settings count as unset",
    {
      EXPO_PUBLIC_SERVICE_ORIGIN: "",
      EXPO_PUBLIC_WEB_ORIGIN: "",
      EXPO_PUBLIC_PACKAGE_UPDATES: "",
      TAVORO_LINK_SCHEME: "",
    },
    [
      '"android:scheme":"tavoro"',
      '"android:scheme":"https","android:host":"tavoro.example","android:pathPrefix":"/play/"',
      '"android:usesCleartextTraffic":"false"',
      '"android:taskAffinity":""',
      "|fontScale|navigation",
      // Posters are drawn by a library that ends the app at a moving picture.
      '"expo.gif.enabled","value":"false"',
      // Android refuses health data to apps that can't show why they read it.
      '"android:targetActivity":".PrivacyPolicyActivity"',
      '"android:name":"android.permission.REQUEST_INSTALL_PACKAGES"}',
    ],
  ],
  [
    "a test service, its website elsewhere, and a shop that keeps the app up to date",
    {
      EXPO_PUBLIC_SERVICE_ORIGIN: "http://10.0.0.5:3000",
      EXPO_PUBLIC_WEB_ORIGIN: "https://www.tavoro.example",
      EXPO_PUBLIC_PACKAGE_UPDATES: "off",
    },
    [
      '"android:scheme":"http","android:host":"10.0.0.5","android:port":"3000"',
      '"android:scheme":"https","android:host":"www.tavoro.example"',
      '"android:usesCleartextTraffic":"true"',
      '"android:name":"android.permission.REQUEST_INSTALL_PACKAGES","tools:node":"remove"}',
    ],
  ],
])("the native project: %s", (_, settings, entries) => {
  const project = projectFor(settings);
  for (const entry of entries) expect(project).toContain(entry);
});
