import { mkdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";

/** False if the command that holds the lock was killed. */
function isHeld(lock) {
  try {
    return process.kill(Number(readFileSync(lock, "utf8")), 0);
  } catch {
    return false;
  }
}

function take(lock) {
  mkdirSync(dirname(lock), { recursive: true });
  try {
    writeFileSync(lock, String(process.pid), { flag: "wx" });
    return true;
  } catch {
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
      try {
        // The one before may have ended since the last look.
        return isDone() ? undefined : work();
      } finally {
        rmSync(lock, { force: true });
      }
    }
    await new Promise((resolve) => setTimeout(resolve, 200));
  }
}
