/**
 * Measures how quick the app is in a browser slowed down to a cheap phone. Folders with other builds, given as arguments,
 * take turns with this one: a machine's speed changes too much to compare figures of different minutes.
 */
import type { CDPSession } from "playwright-core";
import { openPreview, type Preview } from "./openPreview.ts";

const slowdown = 4;
const rounds = 5;

/** What tells that a tab is there. */
const texts = {
  Home: "UPCOMING EVENTS",
  Feed: "cleared a chart",
  Songs: "Halogen XIV",
  Tiers: "Very easy",
  Profile: "PLAY ACTIVITY",
};
type Tab = keyof typeof texts;
const tabs = Object.keys(texts) as Tab[];

/** Runs in the page. Milliseconds from a press on a tab, else from the start, to the frame that shows the text. */
async function timeTo({ text, tab }: { text: string; tab?: string }) {
  const start = tab ? performance.now() : 0;
  document.querySelector<HTMLElement>(`[role=tab][aria-label="${tab}"]`)?.click();
  const isShown = () => {
    const found = document.evaluate(`//*[contains(text(), "${text}")]`, document, null, 7);
    for (let at = 0; at < found.snapshotLength; at++) {
      const element = found.snapshotItem(at) as Element;
      const { top } = element.getBoundingClientRect();
      if (element.checkVisibility() && top < innerHeight) return true;
    }
  };
  do await new Promise(requestAnimationFrame);
  while (!isShown());
  // Right after this frame.
  await scheduler.postTask(() => {}, { priority: "user-blocking" });
  return performance.now() - start;
}

/** Of the screen, not of the app: browsers scroll beside it, as phones do. */
async function framesPerSecond(devTools: CDPSession) {
  const times: number[] = [];
  devTools.on("Tracing.dataCollected", ({ value }) => {
    for (const { name, ts } of value) if (name === "DrawFrame") times.push(Number(ts) / 1e6);
  });
  const ended = new Promise((resolve) => devTools.once("Tracing.tracingComplete", resolve));
  await devTools.send("Tracing.start", {
    categories: "-*,disabled-by-default-devtools.timeline.frame",
  });
  await devTools.send("Input.synthesizeScrollGesture", {
    x: 200,
    y: 600,
    yDistance: -6_000,
    speed: 1_500,
    gestureSourceType: "mouse",
  });
  await devTools.send("Tracing.end");
  await ended;
  return (times.length - 1) / (Math.max(...times) - Math.min(...times));
}

async function measure(preview: Preview, note: (name: string, figure: number) => void) {
  const page = await preview.openAs("mina");
  const devTools = await page.context().newCDPSession(page);
  await devTools.send("Emulation.setCPUThrottlingRate", { rate: slowdown });
  const open = async (what: string, tab: Tab) => {
    note(`${what} ${tab}, ms`, await page.evaluate(timeTo, { text: texts[tab], tab }));
    await page.waitForTimeout(2_000);
  };
  const start = async (what: string) => {
    await page.goto("/");
    note(`${what}, ms`, await page.evaluate(timeTo, { text: texts.Home }));
    // The code of the other pages arrives now, then the tabs are drawn ahead. Before, they open as slowly as they always did.
    await page.waitForTimeout(12_000);
  };

  await start("First start");
  await start("Next start");
  for (const tab of tabs) if (tab !== "Home") await open("First opening of", tab);
  for (const tab of tabs) await open("Return to", tab);
  for (const tab of ["Feed", "Songs"] as const) {
    await page.evaluate(timeTo, { text: texts[tab], tab });
    note(`Scrolling through ${tab}, frames a second`, await framesPerSecond(devTools));
  }
  await page.context().close();
}

const previews = [await openPreview()];
for (const build of process.argv.slice(2)) previews.push(await openPreview(build));
const figures = previews.map(() => new Map<string, number[]>());

for (let round = 1; round <= rounds; round++) {
  console.log(`Round ${round} of ${rounds} …`);
  for (const [index, preview] of previews.entries()) {
    const own = figures[index];
    await measure(preview, (name, figure) => own?.set(name, [...(own.get(name) ?? []), figure]));
  }
}

console.log("\nThe middle one of all rounds (the lowest and the highest):");
for (const name of figures[0]?.keys() ?? []) {
  const columns = figures.map((own) => {
    const sorted = (own.get(name) ?? []).map(Math.round).sort((a, b) => a - b);
    return `${sorted[sorted.length >> 1]} (${sorted[0]}–${sorted.at(-1)})`.padEnd(20);
  });
  console.log(name.padEnd(40), ...columns);
}
for (const preview of previews) await preview.close();
