import { type Id, isSameId } from "@/api/address";
import { secureStore } from "@/platform/secureStore";
import { healthKit } from "./healthKit";

const key = "tavoro.heartRate.owner";

/**
 * Android lets the app read heart rates, whoever is signed in. So they belong to the account that has used them first on
 * this phone, also after it has signed out, until another one asks for them. An owner who can't be read is none.
 */
export async function belongsToOthers(userId: Id) {
  const owner = await secureStore.get(key).catch(() => null);
  return owner !== null && !isSameId(owner, userId);
}

/** Asks the user for access if necessary. With it, the heart rates are theirs. */
export async function askForHeartRates(userId: Id) {
  if (!(await healthKit.requestPermissions())) return false;
  return secureStore.set(key, String(userId)).then(
    () => true,
    () => false,
  );
}
