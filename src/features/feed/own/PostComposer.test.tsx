/*
 * Drives the composer against the demo service, with the phone's photo picker mocked. Each test
 * acts as a different player or on a fresh render, presses the real buttons, and then compares two
 * things: what is left in the composer and what the demo world's feed has stored. Answers are held
 * back, failed or lost through `service`, which has to be told before the press that sends the
 * request.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from "expo-image-picker";
import { feedOf } from "../../../../demo/world/feed/feed";
import { press, service } from "../../../../test/openApp";
import { renderFor } from "../../../../test/renderFor";
import { PostComposer } from "./PostComposer";

jest.mock("expo-image-picker");

const picker = jest.mocked(launchImageLibraryAsync);
const permission = jest.mocked(requestMediaLibraryPermissionsAsync);

// Generating the feed takes longer than a test waits for a response.
beforeEach(() => void feedOf(service.world));

/**
 * A function, because the composer is unmounted and rendered anew within a test, and an element
 * found earlier would be stale.
 */
const field = () => screen.getByPlaceholderText("What's on your mind?");
/**
 * Counts photos by their remove buttons. The query gives an empty list instead of throwing, so
 * waiting for 0 works.
 */
const photos = () => screen.queryAllByRole("button", { name: /^Remove photo/ }).length;
/**
 * Gives undefined for an unknown name or a player without posts. Tests also compare the returned
 * object by identity, to tell a new post from an equal older one.
 */
const latestPost = (username: string) => {
  const owner = service.world.byName(username);
  return owner && feedOf(service.world).postsOf(owner)[0]?.fields;
};

/**
 * Sets the answers of permission and picker before the press, since the press asks for both. The
 * picker hands over `count` photos whatever limit it was given.
 */
async function attach(count: number) {
  const assets = Array.from({ length: count }, (_, index) => ({
    uri: `blob:${index}`,
    file: new File(["…"], `${index}.png`, { type: "image/png" }),
  }));
  permission.mockResolvedValue({ granted: true } as never);
  picker.mockResolvedValue({ canceled: false, assets } as never);
  await press("Attach photos");
}

test("only what was sent leaves the composer", async () => {
  await renderFor("mina", <PostComposer />);
  await userEvent.type(field(), " One ");
  await press("Add a video link");
  await userEvent.type(screen.getByLabelText("Paste YouTube URL"), " https://youtu.be/x ");
  // Closing the field this way keeps the link.
  await press("Add a video link");
  await attach(2);

  // Holds the answer back, so that the next words are typed while the post is still on its way.
  const answer = service.hold("/api/social/posts");
  await press("Post");
  // The field now holds " One more". Only " One " was sent, so "more" has to remain once the
  // answer is in.
  await userEvent.type(field(), "more");
  await act(async () => answer());
  await waitFor(() => expect(photos()).toBe(0));
  expect(field()).toHaveDisplayValue("more");
  expect(latestPost("mina")).toMatchObject({ content: "One", youtube_url: "https://youtu.be/x" });
  expect(latestPost("mina")?.images).toHaveLength(2);

  // The draft is kept outside the component, so a new composer for the same player starts with the
  // remaining words.
  await screen.unmount();
  await renderFor("mina", <PostComposer />);
  expect(field()).toHaveDisplayValue("more");
});

test("nine photos at most, and they need no words", async () => {
  await renderFor("dax", <PostComposer />);
  await userEvent.type(field(), "  ");
  expect(screen.getByRole("button", { name: "Post" })).toBeDisabled();
  await attach(6);
  await attach(5);
  // With 6 photos attached, 9 - 6 = 3 may still be chosen. The mock hands over 5 all the same, so
  // the composer has to cut 11 down to 9 itself.
  expect(picker).toHaveBeenLastCalledWith(expect.objectContaining({ selectionLimit: 3 }));
  expect(photos()).toBe(9);
  expect(screen.getByRole("button", { name: "Attach photos" })).toBeDisabled();

  // Fails one request only: the photos must survive it, and the second press sends them.
  service.next("/api/social/posts", { status: 500, body: { error: "Too heavy" } });
  await press("Post");
  expect(await screen.findByText("Too heavy")).toBeOnTheScreen();
  expect(photos()).toBe(9);
  await press("Post");
  await waitFor(() => expect(photos()).toBe(0));
  expect(latestPost("dax")).toMatchObject({ content: "" });
});

test("a link that is no video is the post's text, and the same again is another post", async () => {
  await renderFor("santi", <PostComposer />);
  await press("Add a video link");
  const link = screen.getByLabelText("Paste YouTube URL");
  const write = async () => {
    // Emptying the field leaves a draft without content, which makes usePostDraft forget the
    // earlier press. The same address typed again therefore counts as a new post, not as a
    // repeated try.
    await userEvent.clear(link);
    await userEvent.type(link, "https://tavoro.example/steps");
    await press("Post");
  };
  // It has arrived, but nobody could tell.
  service.next("POST /api/social/posts", { status: 502, afterwards: true });
  // A lost answer is looked up in the player's own posts. This request has to fail too, or the
  // post would be found there and no error shown.
  service.next("GET /api/social/posts/user", { status: 503 });
  await write();
  expect(await screen.findByText(/^No answer came/)).toBeOnTheScreen();
  const first = latestPost("santi");
  expect(first).toMatchObject({ content: "https://tavoro.example/steps", youtube_url: "" });
  await write();
  await waitFor(() => expect(screen.queryByLabelText("Paste YouTube URL")).toBeNull());
  // Both posts have the same content, so only identity shows that a second one was made.
  expect(latestPost("santi")).not.toBe(first);
});

test("a post waits for the photos that are still being read", async () => {
  await renderFor("dax", <PostComposer />);
  await userEvent.type(field(), "Look");
  // While this promise is pending, the picking goes on. The text is already there, so nothing but
  // the picking can keep "Post" disabled.
  const { promise, resolve } = Promise.withResolvers<void>();
  permission.mockReturnValue(promise.then(() => ({ granted: true })) as never);
  await press("Attach photos");
  const post = () => screen.getByRole("button", { name: "Post" });
  expect(post()).toBeDisabled();
  await act(async () => resolve());
  expect(post()).toBeEnabled();
});

test("nothing goes out before the guidelines are agreed to, or without access to the photos", async () => {
  await renderFor("juno", <PostComposer />);
  permission.mockResolvedValue({ granted: false } as never);
  await press("Attach photos");
  expect(await screen.findByText("Permission needed")).toBeOnTheScreen();
  await press("OK");

  // The player may have posts already, so the test checks that the latest one is unchanged rather
  // than that there is none.
  const before = latestPost("juno");
  await userEvent.type(field(), "Hello");
  await press("Post");
  await userEvent.press(await screen.findByText("Not now"));
  expect(field()).toHaveDisplayValue("Hello");
  expect(latestPost("juno")).toBe(before);
  await press("Post");
  await press("I agree to the Community Guidelines");
  await waitFor(() => expect(field()).toHaveDisplayValue(""));
  expect(latestPost("juno")).toMatchObject({ content: "Hello" });
});
