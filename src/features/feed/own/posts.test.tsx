/*
 * Runs the whole app against the demo service to follow a post from its page to its deletion, and
 * to check the list of one's own posts. Posts are put straight into the demo world before the app
 * opens, so the composer plays no part. The deletion tests cover both ways to it, the menu on the
 * post's page and the cross on the card, which ask different questions.
 */
import { fireEvent, userEvent, waitFor, within } from "@testing-library/react-native";
import { screen } from "expo-router/testing-library";
import { feedOf } from "../../../../demo/world/feed/feed";
import { openApp, press, service } from "../../../../test/openApp";

/**
 * An unknown name throws here, which points at the mistake sooner than a missing post on the
 * screen would.
 */
function publish(username: string, content: string) {
  const author = service.world.byName(username);
  if (!author) throw new Error(`Nobody is called ${username}`);
  return feedOf(service.world).post(author, { content, images: [] });
}

test("a post is pumped, talked about, and its pumps are told", async () => {
  const { id } = publish("dax", "Good evening");
  await openApp(`/post/${id}`, "mina");
  expect(await screen.findByText("No comments yet")).toBeOnTheScreen();
  await press("Zevo this post");
  // The label carries the count, so finding this button also shows that the pump has been added.
  await press("See who pumped this post, 1 pump");
  expect(await screen.findByText("Pumped by 1 player")).toBeOnTheScreen();
  await press("Close");

  const field = screen.getByPlaceholderText("Add a comment");
  await userEvent.type(field, " Likewise ");
  await fireEvent(field, "submitEditing");
  // The comment was typed with blanks around it and is expected without them.
  expect(await screen.findByText("Likewise")).toBeOnTheScreen();
  // The post's own count follows.
  const talk = screen.getByRole("button", { name: "Write a comment" });
  expect(await within(talk).findByText("1")).toBeOnTheScreen();
});

test("an author deletes a post, and its page goes with it", async () => {
  const { id } = publish("mina", "Forget this");
  await openApp(`/post/${id}`, "mina");
  await press("More options for this post");
  // The first "Delete" is the entry in the menu, the second the answer to the question it opens.
  await press("Delete");
  expect(screen.getByText("Delete this?")).toBeOnTheScreen();
  await press("Delete");
  // The page of a deleted post can't stay open, so the app has to be on another screen by now.
  expect(await screen.findByLabelText(/^Notifications/)).toBeOnTheScreen();
  expect(feedOf(service.world).find("post", String(id))).toBeUndefined();
});

test("the list of one's own posts deletes after its own question", async () => {
  publish("mina", "Forget this");
  await openApp("/posts", "mina");
  expect(await screen.findByText("Forget this")).toBeOnTheScreen();
  await press("Delete post: Forget this");
  expect(screen.getByText("Delete post?")).toBeOnTheScreen();
  service.next("/api/social/posts", { status: 500, body: { error: "Not now" } });
  await press("Delete");
  expect(await screen.findByText("Not now")).toBeOnTheScreen();
  await press("OK");
  // After a failed deletion the card must still be there, ready for another try.
  expect(screen.getByText("Forget this")).toBeOnTheScreen();
  await press("Delete post: Forget this");
  // It disappears before the list is refetched.
  const release = service.hold("/api/social/posts/user");
  await press("Delete");
  await waitFor(() => expect(screen.queryByText("Forget this")).toBeNull());
  // Lets the held refetch finish only after the card is gone, so its answer can't be what removed
  // it.
  release();
});

test("an odd entry among one's own posts doesn't take the others along", async () => {
  // One entry is no post at all, the other lacks date, counts and images. The second has to show
  // despite both.
  const posts = [null, { id: 7, content: "Still here" }];
  service.next("/api/social/posts/user", { status: 200, body: posts });
  await openApp("/posts", "mina");
  expect(await screen.findByText("Still here")).toBeOnTheScreen();
});
