/*
 * Takes the updater through check, download and install, with the real manifest and package code
 * below it. Only the phone's installer and `fetch` are replaced. The mocks share `file`, which
 * plays the one package file on the phone: a download writes it, `remove` clears it and `sha256`
 * reads it. A test can therefore swap the file between two steps and see whether the updater
 * notices.
 */
import { createHash } from "node:crypto";
import { packageInstaller } from "@/platform/packageInstaller";
import { createUpdater } from "./updater";

jest.mock("@/platform/packageInstaller", () => ({
  packageInstaller: {
    version: "1.0.0",
    build: "41",
    download: jest.fn(),
    remove: jest.fn(),
    sha256: jest.fn(),
    open: jest.fn(),
  },
}));

const phone = jest.mocked(packageInstaller);
const apk = "the new package";
const digest = createHash("sha256").update(apk).digest("hex");
/**
 * The checksum is in upper case on purpose, since the phone gives its own in lower case and the
 * two still have to match.
 */
const manifest = {
  version: "1.1.0",
  versionCode: 42,
  apkUrl: "https://tavoro.example/a.apk",
  sha256: digest.toUpperCase(),
};

let file: string | undefined;
const answer = (body: unknown, status = 200) => {
  globalThis.fetch = async () => new Response(JSON.stringify(body), { status });
};

beforeEach(() => {
  file = undefined;
  answer(manifest);
  // `mockReset` also forgets earlier calls, which the tests that expect no download or no
  // installer rely on.
  phone.download.mockReset().mockImplementation(async (_url, onProgress) => {
    // A total of -1 means unknown and gives no fraction. The next report, 10 of 40, gives the 0.25
    // that is looked for below.
    onProgress(5, -1);
    onProgress(10, 40);
    file = apk;
    return "file:///new.apk";
  });
  phone.remove.mockImplementation(async () => {
    file = undefined;
  });
  phone.sha256.mockImplementation(async () => {
    if (file === undefined) throw new Error("No such file");
    return createHash("sha256").update(file).digest("hex");
  });
  phone.open.mockReset().mockResolvedValue();
});

test("a newer package goes from the check to the installer", async () => {
  const updater = createUpdater();
  const fractions: unknown[] = [];
  updater.state.watch(() => fractions.push(updater.state.get().progress?.fraction));
  // With nothing downloaded yet, `install` must leave the stage alone.
  await updater.install();
  expect(updater.state.get().stage).toBe("idle");
  await updater.check();
  expect(updater.state.get()).toMatchObject({
    stage: "available",
    lastCheckedAt: expect.any(Number),
  });
  await updater.download();
  expect(updater.state.get()).toMatchObject({ stage: "ready", downloadedUri: "file:///new.apk" });
  expect(fractions).toContain(0.25);
  await updater.install();
  expect(phone.open).toHaveBeenCalledWith("file:///new.apk");
  expect(updater.state.get()).toMatchObject({ stage: "installing", error: null });
  // Goes back to "available" and not to "idle", because the update found by the check is still
  // known.
  updater.reset();
  expect(updater.state.get()).toMatchObject({ stage: "available", progress: null });
});

test.each([
  ["the running build", { ...manifest, versionCode: 41 }, 200, "up-to-date", null],
  ["a build number as text", { ...manifest, versionCode: "42" }, 200, "available", null],
  [
    "no build number",
    { ...manifest, versionCode: 0 },
    200,
    "error",
    "Manifest is missing versionCode or apkUrl",
  ],
  [
    "no address",
    { ...manifest, apkUrl: "" },
    200,
    "error",
    "Manifest is missing versionCode or apkUrl",
  ],
  ["nothing", null, 200, "error", "Manifest is missing versionCode or apkUrl"],
  ["a refusal", manifest, 404, "error", "Manifest fetch failed (404)"],
])("a manifest with %s", async (_, body, status, stage, error) => {
  answer(body, status);
  const updater = createUpdater();
  await updater.check();
  expect(updater.state.get()).toMatchObject({ stage, error });
});

test("a silent check that fails is not shown", async () => {
  answer({}, 500);
  const updater = createUpdater();
  // The failure is kept in `error` and the time is noted, but the stage stays "idle".
  await updater.check({ silent: true });
  expect(updater.state.get()).toMatchObject({
    stage: "idle",
    error: "Manifest fetch failed (500)",
    lastCheckedAt: expect.any(Number),
  });
});

test("nothing is downloaded that could not be checked", async () => {
  answer({ ...manifest, sha256: undefined });
  const updater = createUpdater();
  // Before any check there is no manifest, so the address is what is missing first. After the
  // check it is the checksum.
  await updater.download();
  expect(updater.state.get().error).toBe("No APK URL in manifest");
  await updater.check();
  await updater.download();
  expect(updater.state.get()).toMatchObject({
    stage: "error",
    error: "No APK checksum in manifest",
  });
  expect(phone.download).not.toHaveBeenCalled();
});

test("an earlier download is gone before the next one begins", async () => {
  file = "half a package";
  // The expectation runs inside the download, the moment at which the old file must be gone. If it
  // failed, the download would reject and the stage would not become "ready".
  phone.download.mockImplementation(async () => {
    expect(file).toBeUndefined();
    return "file:///new.apk";
  });
  const updater = createUpdater();
  await updater.check();
  await updater.download();
  expect(updater.state.get().stage).toBe("ready");
});

test("a package that is not the manifest's is deleted, not installed", async () => {
  const updater = createUpdater();
  await updater.check();
  await updater.download();
  // Changes the file after the download has succeeded, so `install` has to check it again by
  // itself.
  file = "another package";
  await updater.install();
  expect(updater.state.get()).toMatchObject({
    stage: "error",
    error: "APK checksum does not match manifest",
    downloadedUri: null,
  });
  expect(file).toBeUndefined();
  expect(phone.open).not.toHaveBeenCalled();
});

test("a second download waits for the first, also when that one fails", async () => {
  // Collects one reject function for each download that has really started, so its length tells
  // how many are running or done.
  const ends: ((error: Error) => void)[] = [];
  phone.download.mockImplementation(() => new Promise((_, reject) => ends.push(reject)));
  // Two updaters, because the queue belongs to the package code and not to a single updater.
  const [one, two] = [createUpdater(), createUpdater()];
  await Promise.all([one.check(), two.check()]);
  const first = one.download();
  const second = two.download();
  // Lets all waiting promise steps run first. A second download that didn't wait would have
  // started by then.
  await new Promise(setImmediate);
  expect(ends).toHaveLength(1);
  ends[0]?.(new Error("The connection broke"));
  await first;
  expect(one.state.get().error).toBe("The connection broke");
  await new Promise(setImmediate);
  // An error without a message makes the updater fall back to its own text.
  ends[1]?.(new Error(""));
  await second;
  expect(two.state.get().error).toBe("Download failed");
});
