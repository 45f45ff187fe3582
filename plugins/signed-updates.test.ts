/*
 * Calls the plugin with different settings in the environment, and checks the update settings that
 * it returns.
 */
import { join, resolve } from "node:path";

const signedUpdates = require("./signed-updates.cjs");

/**
 * The plugin reads the environment at each call, so the variables have to be set first.
 */
const updatesOf = (certificate: string, url: string) => {
  process.env.TAVORO_UPDATE_CERTIFICATE = certificate;
  process.env.TAVORO_UPDATE_URL = url;
  return signedUpdates({ _internal: { projectRoot: resolve(".") } }).updates;
};

test("a build takes new code only when it knows whose signature to ask for, and where", () => {
  const url = "https://updates.example";
  expect(updatesOf("", url)).toEqual({ enabled: false });
  // A blank address is trimmed to nothing, and counts as missing.
  expect(updatesOf("keys/updates.pem", " ")).toEqual({ enabled: false });
  expect(updatesOf(resolve("keys/updates.pem"), url)).toMatchObject({
    url,
    codeSigningCertificate: join("keys", "updates.pem"),
    codeSigningMetadata: { alg: "rsa-v1_5-sha256" },
  });
});
