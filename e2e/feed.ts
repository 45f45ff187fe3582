/*
 * Writes posts on one page and checks them on others, down to their deletion. In the first test
 * the author and a reader take turns on two phones, and the reader's address leads the author to
 * the post. The second has a single player, whose feed must be empty once the post is gone.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { button, preview } from "../test/preview.ts";

test("a post is written, seen, pumped, commented on and deleted", async () => {
  const author = await preview.openAs("mina");
  const reader = await preview.openAs("holly_golightfoot");
  const words = "Nine pictures and a film.";

  await author.goto("/posts");
  await author.getByLabel("What's on your mind?").fill(words);
  // The promise is made before the tap and awaited after it; a chooser that opened in between
  // would otherwise be missed.
  const chooser = author.waitForEvent("filechooser");
  await button(author, "Attach photos").tap();
  // The same picture is attached nine times. Its path is relative to the directory the tests are
  // started from.
  await (await chooser).setFiles(Array(9).fill("assets/app/icon.png"));
  // This button needs nine photos, so it also tells that all of them have been taken in.
  await button(author, "Remove photo 9").waitFor();
  await button(author, "Add a video link").tap();
  await author.getByLabel("Paste YouTube URL").fill("https://www.youtube.com/watch?v=a1b2c3d4e5f");
  await button(author, "Post").tap();
  // The photos leave the form once the post has gone out; only then does the reader look for it.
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

  await author.goto(new URL(reader.url()).pathname);
  await author.getByText("Lovely!", { exact: true }).waitFor();
  await button(author, "More options for this post").tap();
  await button(author, "Delete").tap();
  await author.getByText("This cannot be undone.").waitFor();
  // The menu's entry and the confirming button can share this name; the confirming one comes later
  // in the document.
  await button(author, "Delete").last().tap();
  await author.waitForURL("**/feed");

  await reader.goto("/feed");
  // `count` doesn't wait. Without a sign that the feed has loaded, a page still empty would pass
  // the check below.
  await reader.getByRole("button", { name: "Send to chat" }).first().waitFor();
  assert.equal(await reader.getByText(words).count(), 0);
});

test("the only post of a feed is deleted from its own page", async () => {
  const page = await preview.openAs("newcomer");
  await page.goto("/posts");
  await page.getByLabel("What's on your mind?").fill("My first words");
  await button(page, "Post").tap();
  await button(page, "Open post: My first words").waitFor();

  await page.goto("/feed");
  await page.getByRole("tab", { name: "You feed" }).tap();
  await page.getByText("My first words").tap();
  await page.waitForURL("**/post/*");
  await button(page, "More options for this post").last().tap();
  await button(page, "Delete").tap();
  await button(page, "Delete").last().tap();
  await page.waitForURL("**/feed");
  await page.getByText("Your feed is empty.").waitFor();
  assert.equal(await page.getByText("My first words").count(), 0);
});
