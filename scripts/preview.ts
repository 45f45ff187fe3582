import { spawnSync } from "node:child_process";
import { readdirSync, statSync } from "node:fs";
import { join } from "node:path";

const built = "dist/web/index.html";
const sources = ["src", "assets", "public", "index.ts", "app.json", "package-lock.json"];

/** Folders count too: a deleted file changes only its folder. */
function newest(path: string): number {
  const stat = statSync(path, { throwIfNoEntry: false });
  if (!stat) return 0;
  const inside = stat.isDirectory()
    ? readdirSync(path).map((name) => newest(join(path, name)))
    : [];
  return Math.max(stat.mtimeMs, ...inside);
}

/** Builds the browser preview when it is missing or older than its sources. */
export function buildPreview() {
  if (newest(built) > Math.max(...sources.map(newest))) return;
  console.log("Building the browser preview, about half a minute …");
  const build = spawnSync("npm", ["run", "-s", "export:web"], { encoding: "utf8" });
  if (build.status === 0) return;
  console.error(build.stdout, build.stderr);
  process.exit(1);
}
