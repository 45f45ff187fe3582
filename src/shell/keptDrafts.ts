import type { Id } from "@/api/address";
import { allDrafts, prefixOf } from "@/lib/drafts";
import { isAppInFront, watchAppFocus } from "@/platform/appFocus";
import { draftFile } from "@/platform/draftFile";
import { keepLostPhoto } from "./cameraPhotos";

/** What the keys of the signed-in user's drafts begin with. The file holds nobody else's. */
let own: string | undefined;

const ownAmong = (entries: Iterable<[string, unknown]>, prefix: string) =>
  [...entries].filter(([key]) => key.startsWith(prefix));

/** Also for whatever restarts the app while it is in front. */
export function saveDrafts() {
  if (!own) return;
  try {
    draftFile.write(JSON.stringify(ownAmong(allDrafts.get(), own)));
  } catch {
    // They last as long as the app.
  }
}

function read(prefix: string) {
  try {
    return ownAmong(JSON.parse(draftFile.read() || "[]"), prefix);
  } catch {
    return [];
  }
}

let saving: ReturnType<typeof setTimeout> | undefined;

/** In front, a moment later: an app can also end there. Behind, Android may end it at any time. */
function saveSoon() {
  clearTimeout(saving);
  if (isAppInFront()) saving = setTimeout(saveDrafts, 1_000);
  else saveDrafts();
}
watchAppFocus(saveSoon);
allDrafts.watch(saveSoon);

/** Called whenever somebody is known to use the app, or nobody any more. */
export function keepDraftsOf(user?: Id) {
  const prefix = user === undefined ? undefined : prefixOf(user);
  if (prefix === own) return;
  saveDrafts();
  own = prefix;
  if (!prefix) return;
  const stored = read(prefix);
  allDrafts.set((all) => new Map([...stored, ...all]));
  saveDrafts();
  void keepLostPhoto(user);
}

/** For an account that is gone. After a log-out, they wait for their author. */
export function forgetDrafts() {
  own = undefined;
  allDrafts.set(() => new Map());
  try {
    draftFile.remove();
  } catch {
    // Nothing reads it before the next user's replace it.
  }
}
