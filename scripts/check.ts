/** Runs what every change must pass. Only the browser tests wait, since a busy machine would fail them. */
import { spawn } from "node:child_process";
import { globSync } from "node:fs";

/** Prints what a command says once it has ended, so that the outputs stay apart. */
async function run(name: string, command: string, ...args: string[]) {
  const start = Date.now();
  const child = spawn(command, args, { env: { ...process.env, FORCE_COLOR: "1" } });
  const output: Buffer[] = [];
  for (const stream of [child.stdout, child.stderr]) {
    stream.on("data", (part: Buffer) => output.push(part));
  }
  const code = await new Promise((resolve) => child.on("close", resolve));
  const seconds = Math.round((Date.now() - start) / 1000);
  console.log(`${Buffer.concat(output)}${name}: ${code ? "failed" : "passed"} in ${seconds} s\n`);
  if (code) process.exitCode = 1;
}

const preview = 'import("./scripts/preview.ts").then(({ buildPreview }) => buildPreview())';

await Promise.all([
  run("Types", "tsc"),
  run("Form", "biome", "check"),
  run("Rules and screens", "jest"),
  run("Browser preview", "node", "-e", preview),
]);
const roads = globSync("e2e/*.ts");
await run("Roads in the browser", "node", "--test", "--test-concurrency=3", ...roads);
