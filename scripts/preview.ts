import { spawnSync } from "node:child_process";
import {
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from "node:fs";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";

const built = "dist/web/index.html";
const lock = "dist/building";
const sources = [
  "src",
  "assets",
  "public",
  "index.ts",
  "index.web.ts",
  "app.json",
  "package-lock.json",
];

/** Includes folders: deleting a file only changes its folder. */
function newest(path: string): number {
  const stat = statSync(path, { throwIfNoEntry: false });
  if (!stat) return 0;
  const inside = stat.isDirectory()
    ? readdirSync(path).map((name) => newest(join(path, name)))
    : [];
  return Math.max(stat.mtimeMs, ...inside);
}

/** Builds the browser preview when it is missing or older than its sources. */
export async function buildPreview() {
  for (;;) {
    // A build writes its page before all of its code is there.
    if (!isHeld()) {
      if (newest(built) > Math.max(...sources.map(newest))) return;
      if (takeLock()) return build();
    }
    await wait(200);
  }
}

/** If several commands run at once, one builds and the others wait. */
function takeLock() {
  mkdirSync("dist", { recursive: true });
  try {
    writeFileSync(lock, String(process.pid), { flag: "wx" });
    return true;
  } catch {
    if (!isHeld()) rmSync(lock, { force: true });
    return false;
  }
}

/** False if the command that holds the lock was killed. */
function isHeld() {
  try {
    return process.kill(Number(readFileSync(lock, "utf8")), 0);
  } catch {
    return false;
  }
}

function build() {
  console.log("Building the browser preview, up to a minute …");
  const start = new Date();
  const command = spawnSync("npm", ["run", "-s", "export:web"], { encoding: "utf8" });
  // Files edited during the build may not be in it.
  if (command.status === 0) utimesSync(built, start, start);
  rmSync(lock, { force: true });
  if (command.status === 0) return;
  console.error(command.stdout, command.stderr);
  process.exit(1);
}
