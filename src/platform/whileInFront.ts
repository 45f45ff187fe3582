import { isAppInFront, watchAppFocus } from "./appFocus";

export const untilInFront = () =>
  new Promise<void>((resolve) => {
    if (isAppInFront()) return resolve();
    const stop = watchAppFocus((inFront) => {
      if (!inFront) return;
      stop();
      resolve();
    });
  });

/** For what Android refuses in the background: waits for the app to be in front, and begins anew if it is left meanwhile. */
export async function whileInFront<T>(work: () => Promise<T>): Promise<T> {
  await untilInFront();
  let wasLeft = false;
  const stop = watchAppFocus((inFront) => {
    wasLeft ||= !inFront;
  });
  const result = await work().finally(stop);
  return wasLeft ? whileInFront(work) : result;
}
