import type { ConfigContext, ExpoConfig } from "expo/config";
import { PACKAGE_UPDATES, SERVICE_ORIGIN, WEB_ORIGIN } from "./src/settings.ts";
import { PAYMENTS_ENABLED } from "./src/shell/access.ts";

const service = new URL(SERVICE_ORIGIN);
const origins = new Set([service.origin, new URL(WEB_ORIGIN).origin]);

/**
 * Pages of the website that also exist in the app, which opens links to them. Of `WEBSITE_PATHS` only the one to which a
 * payment leads back: a build without payments sends people from the app to the website there.
 */
const linked = [
  "/reset-password",
  "/play/",
  "/song/",
  "/post/",
  "/clear/",
  "/upscore/",
  "/live/",
  "/@",
  "/dojo/check-in",
  "/dojo/visit",
  "/membership",
  "/shop/orders",
  ...(PAYMENTS_ENABLED ? ["/dojo/fridge"] : []),
];

function linksTo(origin: string) {
  const { protocol, hostname: host, port } = new URL(origin);
  const site = { scheme: protocol.slice(0, -1), host, ...(port && { port }) };
  return {
    action: "VIEW",
    autoVerify: true,
    category: ["BROWSABLE", "DEFAULT"],
    data: linked.map((pathPrefix) => ({ ...site, pathPrefix })),
  };
}

/** The parts of the native project that depend on build settings. The rest is in app.json. */
export default ({ config }: ConfigContext) =>
  ({
    ...config,
    scheme: process.env.TAVORO_LINK_SCHEME?.trim() || config.scheme,
    android: {
      ...config.android,
      blockedPermissions: [
        ...(config.android?.blockedPermissions ?? []),
        ...(PACKAGE_UPDATES ? [] : ["android.permission.REQUEST_INSTALL_PACKAGES"]),
      ],
      intentFilters: [...origins].map(linksTo),
    },
    plugins: [
      ...(config.plugins ?? []),
      ["./plugins/health-privacy.cjs", { url: `${WEB_ORIGIN}/privacy` }],
      [
        "expo-build-properties",
        {
          android: {
            minSdkVersion: 26,
            usesCleartextTraffic: service.protocol === "http:",
            // Those of phones. For an emulator, `expo run:android` asks for its own.
            buildArchs: ["armeabi-v7a", "arm64-v8a"],
            // Compresses the native code: people download the package.
            useLegacyPackaging: true,
            // The little walker is a moving PNG, of which the build's tool would keep only the first frame.
            enablePngCrunchInReleaseBuilds: false,
            // Or the app ends as soon as a drawing holds a moving picture. All others come from a library of their own.
            gifEnabled: false,
          },
        },
      ],
    ],
  }) as ExpoConfig;
