import { globSync } from "node:fs";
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

test("the React Compiler takes every component and hook that doesn't opt out", () => {
  const files = globSync("src/**/*.{ts,tsx}").filter((file) => !file.includes(".test."));
  expect(files.flatMap(skippedIn)).toEqual([]);
});
