import { exec } from "node:child_process";
import { readdirSync, statSync, utimesSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { promisify } from "node:util";
import { doOnce } from "./doOnce.mjs";

const run = promisify(exec);

/** Written after the last file: a build that was stopped leaves its page behind. */
const built = "dist/web/built";
const sources = [
  "src",
  "assets",
  "public",
  "index.ts",
  "index.web.ts",
  "app.json",
  "metro.config.cjs",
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
  const isUpToDate = () => newest(built) > Math.max(...sources.map(newest));
  const problems = await doOnce("dist/building", isUpToDate, build);
  if (!problems) return;
  console.error(...problems);
  process.exit(1);
}

async function build() {
  console.log("Building the browser preview, up to a minute …");
  const start = new Date();
  try {
    await run("npm run -s export:web");
  } catch (problem) {
    const { stdout, stderr } = problem as Record<string, string>;
    return [stdout, stderr];
  }
  writeFileSync(built, "");
  // Files edited during the build may not be in it.
  utimesSync(built, start, start);
}
