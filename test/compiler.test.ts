import { createHash } from "node:crypto";
import { globSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";
import { transformFileSync } from "@babel/core";

type CompilerEvent = {
  kind: string;
  fnLoc?: { start: { line: number } };
  detail?: { reason?: string };
  data?: string;
};

/** What the React Compiler gives up on. The build says nothing of it, and the component redraws in full every time. */
function skippedIn(file: string) {
  const skipped = new Set<string>();
  const logEvent = (_: unknown, { kind, fnLoc, detail, data }: CompilerEvent) => {
    // Those with "use no memo" are a "CompileSkip".
    if (kind.endsWith("Error")) {
      skipped.add(`${file}:${fnLoc?.start.line} ${detail?.reason ?? data}`);
    }
  };
  transformFileSync(file, {
    babelrc: false,
    configFile: false,
    code: false,
    parserOpts: { plugins: ["typescript", "jsx"] },
    plugins: [
      ["babel-plugin-react-compiler", { target: "19", noEmit: true, logger: { logEvent } }],
    ],
  });
  return [...skipped];
}

/** Files without a complaint, by their content: the compiler takes half a minute for all. */
const cache = "node_modules/.cache/react-compiler.json";

function readCache(): string[] {
  try {
    return JSON.parse(readFileSync(cache, "utf8"));
  } catch {
    return [];
  }
}

test("the React Compiler takes every component and hook that doesn't opt out", () => {
  const { version } = require("babel-plugin-react-compiler/package.json");
  const checks = version + readFileSync("test/compiler.test.ts", "utf8");
  const known = new Set(readCache());
  const clean: string[] = [];
  const skipped = globSync("src/**/*.{ts,tsx}").flatMap((file) => {
    if (file.includes(".test.")) return [];
    const content = createHash("sha1").update(checks).update(readFileSync(file)).digest("base64");
    const found = known.has(content) ? [] : skippedIn(file);
    if (!found.length) clean.push(content);
    return found;
  });
  mkdirSync(dirname(cache), { recursive: true });
  writeFileSync(cache, JSON.stringify(clean));
  expect(skipped).toEqual([]);
});
