/** Walks the app's main roads in a real browser, at phone size. */
import assert from "node:assert/strict";
import { after, afterEach, before, test } from "node:test";
import type { Page } from "playwright-core";
import { openPreview, type Preview } from "./preview.ts";

/**
 * One preview serves all the tests here, so what one test changes in the service is still there
 * for the next.
 */
let preview: Preview;

before(async () => {
  preview = await openPreview();
});

// Each phone reports into the same list. `splice(0)` returns its contents and empties it in one
// go, so a complaint fails the test after which it is found and not the following ones as well.
afterEach(() => {
  assert.deepEqual(preview.problems.splice(0), []);
});

// If the preview failed to open there is nothing to close, and an error here would only add to the
// real one.
after(() => preview?.close());

/**
 * Without `exact`, a name matches by any part and in any case: "Post" would also find "Zevo this
 * post".
 */
const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true });

test("sign in, open the tray and the menu, sign out", async () => {
  // The page that comes with the preview has nothing in store, so it starts signed out.
  const { page } = preview;
  await page.goto("/");
  await page.getByText("Zevo It Up score tracking").waitFor();
  await page.getByLabel("Username").fill("mina");
  await page.getByLabel("Password").fill("tavoro");
  await button(page, "Log in").tap();
  await page.getByRole("button", { name: "Notifications" }).tap();
  await page.getByText("Mark all read").waitFor();
  // Taps near the button's upper left corner, since the open tray may cover its middle.
  await button(page, "Close notifications").tap({ position: { x: 9, y: 9 } });
  await button(page, "Open menu").tap();
  await button(page, "Log out").tap();
  await page.getByText("Zevo It Up score tracking").waitFor();
});

test("a link opens its page on a phone set to another language", async () => {
  // Nobody is signed in on this phone; it holds the language alone. The texts awaited below are
  // English all the same.
  const page = await preview.openPhone({ name: "tavoro.locale.preference", value: "es" });
  await page.goto("/reset-password?token=outdated");
  await page.getByText("Link no longer works").waitFor();
  await page.getByRole("link", { name: "Request a new link" }).waitFor();
});

test("find a song, open a chart, keep it in a new list", async () => {
  const page = await preview.openAs("mina");
  await page.goto("/");
  await page.getByRole("tab", { name: "Songs", exact: true }).tap();
  await page.getByPlaceholder("Search title or artist…").fill("paper lantern");
  // Shows that the search has taken effect, so the chart opened next belongs to a song that was
  // found. The numbers depend on the songs in the demo's world.
  await page.getByText("2 of 420 songs").waitFor();
  await page.getByRole("button", { name: /^Double 20/ }).tap();
  await button(page, "Save chart to a list").tap();
  await button(page, "New list").tap();
  await page.getByPlaceholder("List name").fill("For Saturday");
  await button(page, "Create + save").tap();
  await page.getByText("For Saturday").waitFor();
  // `exact` keeps out longer texts that contain these words, such as "21 charts".
  await page.getByText("1 chart", { exact: true }).last().waitFor();
});

test("the guidelines come before a first comment, which is then sent once", async () => {
  const page = await preview.openAs("juno");
  await page.goto(`/play/${preview.service.world.plays.all.at(-1)?.id}`);
  await button(page, "Comment").tap();
  await page.getByPlaceholder("Add a comment…").fill("What a finish!");
  await page.keyboard.press("Enter");
  await button(page, "I agree to the Community Guidelines").tap();
  await page.getByText("What a finish!", { exact: true }).waitFor();
  // The service has recorded requests since the first test, so this one has to run before any
  // other that posts to a path ending in /comments.
  const sent = preview.service.requests.filter(
    ({ method, path }) => method === "POST" && path.endsWith("/comments"),
  );
  assert.equal(sent.length, 1);
});

test("a post is written, seen, pumped, commented on and deleted", async () => {
  const author = await preview.openAs("mina");
  const reader = await preview.openAs("holly_golightfoot");
  const words = "Nine pictures and a film.";

  await author.goto("/posts");
  await author.getByLabel("What's on your mind?").fill(words);
  // Playwright reports a chooser only to those already waiting, so this stands before the tap.
  const chooser = author.waitForEvent("filechooser");
  await button(author, "Attach photos").tap();
  await (await chooser).setFiles(Array(9).fill("assets/app/icon.png"));
  await button(author, "Remove photo 9").waitFor();
  await button(author, "Add a video link").tap();
  await author.getByLabel("Paste YouTube URL").fill("https://www.youtube.com/watch?v=a1b2c3d4e5f");
  await button(author, "Post").tap();
  // An emptied form is the sign that the post was sent, and the reader may open the feed.
  await button(author, "Remove photo 9").waitFor({ state: "detached" });

  await reader.goto("/feed");
  await reader.getByText(words).tap();
  await reader.waitForURL("**/post/*");
  await button(reader, "Zevo this post").first().tap();
  await button(reader, "Remove your pump").waitFor();
  await button(reader, "Write a comment").tap();
  await reader.keyboard.type("Lovely!");
  await reader.keyboard.press("Enter");
  await reader.getByText("Lovely!", { exact: true }).waitFor();

  // The reader found the post by its words; the address reached that way gives the author the same
  // post.
  await author.goto(new URL(reader.url()).pathname);
  await author.getByText("Lovely!", { exact: true }).waitFor();
  await button(author, "More options for this post").tap();
  await button(author, "Delete").tap();
  await author.getByText("This cannot be undone.").waitFor();
  // Asking for the last one picks the confirmation instead of the menu entry of the same name.
  await button(author, "Delete").last().tap();
  // Compares the path alone, so a query in the address makes no difference.
  await author.waitForURL((url) => url.pathname === "/");

  await reader.goto("/feed");
  // A loaded feed has to be on the screen first, because a count of 0 is also what an unfinished
  // page gives.
  await reader.getByRole("button", { name: "Send to chat" }).first().waitFor();
  assert.equal(await reader.getByText(words).count(), 0);
});
