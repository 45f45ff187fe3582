import { resolve } from "node:path";

const signedUpdates = require("./signed-updates.cjs");

const updatesOf = (certificate: string) => {
  process.env.TAVORO_UPDATE_CERTIFICATE = certificate;
  return signedUpdates({ _internal: { projectRoot: resolve(".") } }).updates;
};

test("a build takes new code only when it knows whose signature to ask for", () => {
  expect(updatesOf("")).toEqual({ enabled: false });
  expect(updatesOf(resolve("keys/updates.pem"))).toMatchObject({
    codeSigningCertificate: "keys/updates.pem",
    codeSigningMetadata: { alg: "rsa-v1_5-sha256" },
  });
});
