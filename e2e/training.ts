/*
 * Drags a slider of the coach lab with the mouse, and checks its value and the text that depends
 * on it.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { preview } from "../test/preview.ts";

test("the lab's sliders follow the finger, and the story follows them", async () => {
  const page = await preview.openAs("mina");
  await page.goto("/training");
  await page.getByRole("tab", { name: "COACH LAB" }).tap();
  const slider = page.getByRole("slider", { name: "Chart Difficulty" });
  await slider.scrollIntoViewIfNeeded();
  // The first answer sets the sliders, and they move up.
  await page.getByText("Seeding the lab").waitFor({ state: "detached" });
  const box = await slider.boundingBox();
  assert.ok(box);
  // Turns a share of the slider's width into a point at half its height.
  const at = (share: number) => [box.x + box.width * share, box.y + box.height / 2] as const;
  await page.mouse.move(...at(0.2));
  await page.mouse.down();
  await page.mouse.move(...at(0.5), { steps: 4 });
  await page.mouse.move(...at(0.9), { steps: 4 });
  // Read before the button is released, so the value has to change during the drag. At 0.9 of the
  // width it is 90.
  assert.equal(await slider.getAttribute("aria-valuenow"), "90");
  await page.mouse.up();
  await page.getByText("Lv.23 — expert territory").waitFor();
});
