import type { ConfigContext, ExpoConfig } from "expo/config";

const origin = process.env.EXPO_PUBLIC_SERVICE_ORIGIN ?? "https://tavoro.example";

/** Links on the service's own address that open in the app instead of the browser. */
const linked = ["/reset-password", "/play/", "/song/", "/@"];

/** What of the native project depends on the build's settings; the rest stands in app.json. */
export default ({ config }: ConfigContext) =>
  ({
    ...config,
    scheme: process.env.TAVORO_LINK_SCHEME ?? config.scheme,
    android: {
      ...config.android,
      intentFilters: [
        {
          action: "VIEW",
          autoVerify: true,
          category: ["BROWSABLE", "DEFAULT"],
          data: linked.map((pathPrefix) => ({
            scheme: "https",
            host: new URL(origin).host,
            pathPrefix,
          })),
        },
      ],
    },
  }) as ExpoConfig;
