import { uuid } from "expo";
import { secureStore } from "@/platform/secureStore";

const key = "tavoro_checkin_client_id";

let clientId: Promise<string> | undefined;

/** Tells the service from which installation of the app a visit was opened. */
export function getCheckinClientSessionId() {
  clientId ??= readOrMake().catch(makeId);
  return clientId;
}

async function readOrMake() {
  const kept = await secureStore.get(key);
  if (kept) return kept;
  const made = makeId();
  await secureStore.set(key, made);
  return made;
}

function makeId() {
  try {
    return uuid.v4().replaceAll("-", "");
  } catch {
    // Browsers make these on secure addresses only.
    return `chk_${Date.now().toString(36)}_${Math.random().toString(36).slice(2, 10)}`;
  }
}
