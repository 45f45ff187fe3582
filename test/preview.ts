import assert from "node:assert/strict";
import { after, afterEach, before, type TestContext } from "node:test";
import type { Page } from "playwright-core";
import { openPreview, type Preview } from "../scripts/openPreview.ts";

/** One preview for each file of browser tests. Each test opens its own phones. */
export let preview: Preview;

before(async () => {
  preview = await openPreview();
});

// `passed` is missing in the types of Node 24.
type Ended = TestContext & { passed: boolean };

afterEach(async (context) => {
  const { name, passed } = context as Ended;
  for (const [index, page] of preview.pages().entries()) {
    if (!passed)
      await page.screenshot({ path: `dist/shots/${name.replace(/\W+/g, "-")}-${index + 1}.png` });
    await page.context().close();
  }
  // Errors in the console fail the test.
  assert.deepEqual(preview.problems.splice(0), []);
});

after(() => preview?.close());

export const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true });
