/** Runs what every change must pass, all at once where the machine can. */
import { spawn } from "node:child_process";
import { availableParallelism, constants, setPriority } from "node:os";

/** Prints what a command says once it has ended, so that the outputs stay apart. */
async function run(name: string, command: string) {
  const start = Date.now();
  // On Windows only a shell finds the commands of packages. Elsewhere it turns into the command, which might
  // otherwise start before its priority is set.
  const line = process.platform === "win32" ? command : `exec ${command}`;
  const child = spawn(line, { shell: true, env: { ...process.env, FORCE_COLOR: "1" } });
  // A busy machine would fail the browser tests: the others take what these and their preview leave.
  if (child.pid && !name.endsWith("browser")) {
    setPriority(child.pid, constants.priority.PRIORITY_LOW);
  }
  const output: Buffer[] = [];
  for (const stream of [child.stdout, child.stderr]) {
    stream.on("data", (part: Buffer) => output.push(part));
  }
  // There is none if something else has ended it.
  const code = await new Promise((resolve) => child.on("close", (code) => resolve(code ?? 1)));
  const seconds = Math.round((Date.now() - start) / 1000);
  console.log(`${Buffer.concat(output)}${name}: ${code ? "failed" : "passed"} in ${seconds} s\n`);
  if (code) process.exitCode = 1;
  return !code;
}

/** Once, before the tests: they run side by side, and each would build or install for itself. */
const prepare = (name: string, script: string, work: string) =>
  run(name, `node -e "import('./scripts/${script}.ts').then((it) => it.${work}())"`);

async function testInBrowser() {
  const steps = await Promise.all([
    prepare("Preview for the browser", "preview", "buildPreview"),
    prepare("Looking for a browser", "browser", "findBrowser"),
  ]);
  if (steps.includes(false)) return;
  await run("Roads in the browser", 'node --test --test-concurrency=3 "e2e/*.ts"');
}

const testTheRest = () =>
  Promise.all([
    run("Types", "tsc"),
    run("Form", "biome check"),
    run("Rules and screens", "jest --maxWorkers=100%"),
  ]);

// On few cores, pages would wait too long even for what the others leave.
if (availableParallelism() < 4) {
  await testInBrowser();
  await testTheRest();
} else await Promise.all([testInBrowser(), testTheRest()]);
