const { relative, resolve } = require("node:path");

/**
 * Over-the-air updates have to be signed. Without a certificate to check them against, the app takes none.
 */
module.exports = (config) => {
  const certificate = process.env.TAVORO_UPDATE_CERTIFICATE?.trim();
  const url = process.env.TAVORO_UPDATE_URL?.trim();
  // Code only runs in the package version it was built for.
  config.runtimeVersion = { policy: "nativeVersion" };
  config.updates =
    certificate && url
      ? {
          url,
          codeSigningCertificate: relative(config._internal.projectRoot, resolve(certificate)),
          codeSigningMetadata: { keyid: "main", alg: "rsa-v1_5-sha256" },
          // The app checks for updates itself. This is the way out of a broken one.
          checkAutomatically: "ON_ERROR_RECOVERY",
        }
      : { enabled: false };
  return config;
};
