/*
 * Checks that drafts survive the end of the app, stay with their author and take in a photo whose
 * camera outlived the app. A variable stands in for the file on disk, and `startApp` loads the
 * modules afresh around it, so that only what was written there carries over. `leave` puts the app
 * behind, which saves at once instead of after a second.
 */
import type { findLostPhoto } from "@/platform/lostPhoto";

let mockFile = "";
let mockInFront = true;
const mockWatchers = new Set<() => void>();

jest.mock("@/platform/draftFile", () => ({
  draftFile: {
    read: () => mockFile,
    write: (text: string) => {
      mockFile = text;
    },
    remove: () => {
      mockFile = "";
    },
  },
}));
jest.mock("@/platform/appFocus", () => ({
  isAppInFront: () => mockInFront,
  watchAppFocus: (watcher: () => void) => mockWatchers.add(watcher),
}));
const mockFind = jest.fn<ReturnType<typeof findLostPhoto>, [number]>();
jest.mock("@/platform/lostPhoto", () => ({ findLostPhoto: (since: number) => mockFind(since) }));
jest.mock("expo-image-picker");

/** A new process, which knows only what is in the file. */
function startApp(user?: string) {
  mockInFront = true;
  mockWatchers.clear();
  let app = {} as typeof import("./keptDrafts") &
    typeof import("./cameraPhotos") &
    typeof import("@/lib/drafts");
  // The three modules are loaded in one registry, so they share one set of drafts, while nothing
  // in memory remains from the app before.
  jest.isolateModules(() => {
    app = {
      ...require("./keptDrafts"),
      ...require("./cameraPhotos"),
      ...require("@/lib/drafts"),
    };
  });
  if (user) app.keepDraftsOf(user);
  const posts = app.createDrafts<object>("post", {});
  return {
    ...app,
    write: (author: string, draft: object) => app.changeDraft(posts, [author], () => draft),
    written: (author: string) => app.draftOf(posts, author),
  };
}

function leave() {
  // Has to change before the watchers run, as saving asks whether the app is in front.
  mockInFront = false;
  for (const watcher of mockWatchers) watcher();
}

beforeEach(() => {
  mockFile = "";
});

test("drafts outlive the app", () => {
  jest.useFakeTimers();
  const app = startApp("1");
  app.write("1", { text: "Saturday?" });
  jest.advanceTimersByTime(1_000);
  expect(mockFile).toContain("Saturday?");
  app.write("1", { text: "Sunday?" });
  leave();
  expect(mockFile).toContain("Sunday?");
  // A message that fails only now gives its text back.
  app.write("1", { text: "Monday?" });
  expect(startApp("1").written("1")).toEqual({ text: "Monday?" });
});

test("they are their author's alone, wait for them after a log-out, and are gone with the account", () => {
  const first = startApp("1");
  first.write("1", { text: "Sunday?" });
  first.keepDraftsOf(undefined);
  startApp();
  leave();
  expect(startApp("1").written("1")).toEqual({ text: "Sunday?" });
  // Signing in as 12 rewrites the file with that user's drafts alone, so those of 1 are gone
  // afterwards.
  startApp("12");
  expect(startApp("1").written("1")).toEqual({});

  const app = startApp("1");
  app.write("1", { text: "Sunday?" });
  leave();
  app.forgetDrafts();
  // `forgetDrafts` has cleared the owner, so the save that this change sets off writes nothing.
  app.write("1", { text: "A text that came back too late" });
  expect(mockFile).toBe("");
});

test("a photo taken while the app was ended comes back into its draft", async () => {
  const picker = jest.requireMock("expo-image-picker");
  picker.requestCameraPermissionsAsync.mockResolvedValue({ granted: true });
  // Never settles, like a camera still open when the app ends.
  picker.launchCameraAsync.mockReturnValue(new Promise(() => {}));
  const app = startApp("1");
  void app.takePhotoFor(["1", "chart 4"], { quality: 1 });
  leave();
  mockFind.mockResolvedValue("file:///cache/photo.jpg");
  const next = startApp("1");
  // `keepDraftsOf` doesn't wait for the lost photo, so the test lets pending promise callbacks run
  // before it looks at the draft.
  await Promise.resolve();
  await Promise.resolve();
  expect(next.draftOf(next.takenPhotos, "1", "chart 4")).toMatchObject({
    uri: "file:///cache/photo.jpg",
    upload: { type: "image/jpeg" },
  });
  expect(mockFind.mock.lastCall?.[0]).toBeLessThanOrEqual(Date.now());
});
