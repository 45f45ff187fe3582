const { relative, resolve } = require("node:path");

/**
 * Code that nobody signed must not run: without a certificate the app takes no updates of its code.
 * With one, it refuses every update that the certificate's key has not signed.
 */
module.exports = (config) => {
  const certificate = process.env.TAVORO_UPDATE_CERTIFICATE?.trim();
  const url = process.env.TAVORO_UPDATE_URL?.trim();
  // Code fits only the package that it was built with.
  config.runtimeVersion = { policy: "nativeVersion" };
  config.updates =
    certificate && url
      ? {
          url,
          codeSigningCertificate: relative(config._internal.projectRoot, resolve(certificate)),
          codeSigningMetadata: { keyid: "main", alg: "rsa-v1_5-sha256" },
          // The app itself looks for updates when it starts; this leaves the way out of a broken one.
          checkAutomatically: "ON_ERROR_RECOVERY",
        }
      : { enabled: false };
  return config;
};
