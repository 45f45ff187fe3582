import { mkdirSync, readFileSync, rmSync, statSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";

/**
 * Whoever works writes the lock anew each second. One left behind by a killed command is known by its age, too: by then its
 * number may be another one's.
 */
function isHeld(lock) {
  try {
    const isYoung = Date.now() - statSync(lock).mtimeMs < 10_000;
    return isYoung && process.kill(Number(readFileSync(lock, "utf8")), 0);
  } catch {
    return false;
  }
}

/** Says who works. */
const sign = (lock, flag) => writeFileSync(lock, String(process.pid), { flag });

function take(lock) {
  mkdirSync(dirname(lock), { recursive: true });
  try {
    sign(lock, "wx");
    return true;
  } catch (error) {
    if (error.code !== "EEXIST") throw error;
    if (!isHeld(lock)) rmSync(lock, { force: true });
    return false;
  }
}

/**
 * Does what isn't done yet, and returns the result of `work`. If several commands run at once, one works and the others
 * wait. Plain JavaScript, as it also installs the packages.
 */
export async function doOnce(lock, isDone, work) {
  if (isHeld(lock)) console.log("Waiting for another command that is doing the same …");
  // What somebody is working on may look done before all of it is there.
  while (isHeld(lock) || !isDone()) {
    if (take(lock)) {
      const beat = setInterval(() => sign(lock, "w"), 1_000);
      try {
        // The one before may have ended since the last look.
        return isDone() ? undefined : await work();
      } finally {
        clearInterval(beat);
        rmSync(lock, { force: true });
      }
    }
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
}
