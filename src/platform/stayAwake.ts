import { activateKeepAwakeAsync, deactivateKeepAwake } from "expo-keep-awake";

let count = 0;

/** Keeps the screen on while this runs, once it takes long: a phone that goes dark soon cuts the app's connection. */
export async function stayAwake<T>(work: () => Promise<T>, afterMs = 8_000): Promise<T> {
  const tag = `work-${++count}`;
  const timer = setTimeout(() => activateKeepAwakeAsync(tag).catch(() => undefined), afterMs);
  try {
    return await work();
  } finally {
    clearTimeout(timer);
    deactivateKeepAwake(tag).catch(() => undefined);
  }
}
