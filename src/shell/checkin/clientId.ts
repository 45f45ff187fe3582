import { uuid } from "expo";
import { secureStore } from "@/platform/secureStore";

const key = "tavoro_checkin_client_id";

let clientId: Promise<string> | undefined;

/** Identifies this installation of the app, so that only the phone that opened a visit tracks it. */
export function getCheckinClientSessionId() {
  clientId ??= readOrMake().catch(makeId);
  return clientId;
}

async function readOrMake() {
  // One that can't be read may never be, and another one at each start would count as another phone.
  const kept = await secureStore.get(key).catch(() => null);
  if (kept) return kept;
  const made = makeId();
  await secureStore.set(key, made);
  return made;
}

function makeId() {
  try {
    return uuid.v4().replaceAll("-", "");
  } catch {
    // Browsers only have it on secure pages.
    return `chk_${Date.now().toString(36)}_${Math.random().toString(36).slice(2, 10)}`;
  }
}
