import assert from "node:assert/strict";
import { test } from "node:test";
import { preview } from "../test/preview.ts";

test("the lab's sliders follow the finger, and the story follows them", async () => {
  const page = await preview.openAs("mina");
  await page.goto("/training");
  await page.getByRole("tab", { name: "COACH LAB" }).tap();
  const slider = page.getByRole("slider", { name: "Chart Difficulty" });
  await slider.scrollIntoViewIfNeeded();
  const box = await slider.boundingBox();
  assert.ok(box);
  const at = (share: number) => [box.x + box.width * share, box.y + box.height / 2] as const;
  await page.mouse.move(...at(0.2));
  await page.mouse.down();
  await page.mouse.move(...at(0.5), { steps: 4 });
  await page.mouse.move(...at(0.9), { steps: 4 });
  assert.equal(await slider.getAttribute("aria-valuenow"), "90");
  await page.mouse.up();
  await page.getByText("Lv.23 — expert territory").waitFor();
});

test("tabs stay in sight, and another one begins right under them", async () => {
  const page = await preview.openAs("mina");
  await page.goto("/training");
  await page.getByText("NEXT TARGET").waitFor();
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 900);
  await page.getByRole("tab", { name: "COACH LAB" }).tap();
  const tabs = await page.getByRole("tab", { name: "COACH LAB" }).boundingBox();
  const first = page.getByText("Every chart has a mental cost and a physical cost");
  await first.waitFor();
  const content = await first.boundingBox();
  assert.ok(tabs && content);
  const gap = content.y - tabs.y - tabs.height;
  assert.ok(gap > 0 && gap < 80, `${gap} pixels below the tabs`);
});
