/*
 * Runs one conversation on two phones and measures what its reader sees: whether a line stays put
 * while a message arrives below, and how soon an own message appears. The second is timed inside
 * the page from the key press itself, while the service holds back its answer.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import type { Page } from "playwright-core";
import { button, preview } from "../test/preview.ts";

const write = (page: Page, words: string) => page.getByPlaceholder("Message…").fill(words);

/** Begins to wait for the next key, and then for these words on the screen. */
const timeFromKeyTo = (page: Page, words: string) =>
  page.evaluateHandle((expected) => {
    const after = new Promise<number>((resolve) => {
      // An event's `timeStamp` and `performance.now()` count from the same origin, so their
      // difference is the time since the key press.
      const start = ({ timeStamp }: KeyboardEvent) => {
        // Looks once in each frame until the words appear. What is typed into a field is its value
        // and not part of `textContent`, so the draft doesn't count.
        const look = () =>
          document.body.textContent?.includes(expected)
            ? resolve(performance.now() - timeStamp)
            : requestAnimationFrame(look);
        requestAnimationFrame(look);
      };
      // Listening on the window in the capture phase comes before handlers further down, which
      // could stop the event.
      addEventListener("keydown", start, { once: true, capture: true });
    });
    // `evaluateHandle` would wait for a bare promise, and the key could then never be pressed.
    // Inside an object it is handed back pending.
    return { after };
  }, words);

test("a reader keeps the line while messages arrive, and the own answer shows at once", async () => {
  const reader = await preview.openAs("mina");
  const writer = await preview.openAs("theo.pads");
  await reader.goto("/messages");
  await reader.getByText("See you tomorrow!").tap();
  await reader.waitForURL("**/conversation/*");
  const { pathname } = new URL(reader.url());
  await writer.goto(pathname);

  const line = reader.getByText("I trust you and I shouldn't");
  await line.scrollIntoViewIfNeeded();
  await button(reader, "Jump to latest message").waitFor();
  const before = await line.boundingBox();
  await write(writer, "One more thing");
  await button(writer, "Send").tap();
  await reader.getByText("One more thing").waitFor();
  const after = await line.boundingBox();
  // Less than two pixels of movement is put down to rounding.
  assert.ok(before && after && Math.abs(after.y - before.y) < 2);

  // Whatever the service does meanwhile.
  const id = pathname.split("/").at(-1);
  const answer = preview.service.hold(`POST /api/messages/conversations/${id}/messages`);
  await write(reader, "Tell me");
  const shown = await timeFromKeyTo(reader, "Tell me");
  await reader.keyboard.press("Enter");
  const ms = await shown.evaluate(({ after }) => after);
  assert.ok(ms < 200, `The own message took ${Math.round(ms)} ms`);
  // Lets the held answer go, so that the message can complete its way to the other phone.
  answer();
  await writer.getByText("Tell me").waitFor();
});
