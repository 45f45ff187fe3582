import { nativeApplicationVersion, nativeBuildVersion } from "expo-application";
import Constants from "expo-constants";

/** What is installed. A browser has no package and only knows the version it was built from. */
export const appVersion = {
  version: nativeApplicationVersion ?? Constants.expoConfig?.version ?? "",
  build: nativeBuildVersion ?? "",
};
