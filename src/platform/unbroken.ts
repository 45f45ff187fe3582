import { activateKeepAwakeAsync, deactivateKeepAwake } from "expo-keep-awake";

const longMs = 8_000;
const running = new Set<string>();
let count = 0;

/** Whether anything runs that a restart of the app would break off. */
export const isAtWork = () => running.size > 0;

/**
 * No restart of the app breaks this off. Once it takes long, the screen stays on, too: a phone that goes dark soon cuts the
 * app's connection.
 */
export async function unbroken<T>(work: () => Promise<T>): Promise<T> {
  const tag = `work-${++count}`;
  running.add(tag);
  const timer = setTimeout(() => activateKeepAwakeAsync(tag).catch(() => undefined), longMs);
  try {
    return await work();
  } finally {
    running.delete(tag);
    clearTimeout(timer);
    deactivateKeepAwake(tag).catch(() => undefined);
  }
}
