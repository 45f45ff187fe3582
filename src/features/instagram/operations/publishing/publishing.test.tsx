/*
 * Tests publishing from the form to the demo service, above all that a post whose answer got lost
 * isn't made twice. The tests type and press as a user would, while `ask` talks to the same
 * service beside the app to change or read its state. The matching of posts is also checked on its
 * own, and a shared set of lost-answer tests runs on the picture form.
 */
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import type { InstagramMedia } from "@/api/records/instagram";
import { forgetDrafts } from "@/shell/keptDrafts";
import { createAsk } from "../../../../../demo/ask";
import { pace } from "../../../../../demo/world/pace";
import { loseAnswers } from "../../../../../test/lostAnswers/loseAnswers";
import { openApp, press, sent, service, type } from "../../../../../test/openApp";
import { isPublished } from "./rules";

jest.mock("expo-image-picker");

// Drafts outlive the form, so text typed in one test would otherwise turn up in the next.
beforeEach(() => {
  pace.factor = 0;
  forgetDrafts();
});

const ask = createAsk(service);
const at = () => "/control-panel?section=instagram";
const caption = "Write the Instagram caption…";
const publication = "POST /api/instagram/content/publish";

/**
 * The app must already be open. Waiting for "Media required" also proves that the form starts
 * without a picture or address.
 */
async function openForm() {
  await press("Publish", "tab");
  await screen.findByText("Media required");
}

const publish = async () => {
  await press(/^Publish .+ now$/);
  await press("Confirm");
};

test("a Reel that appears after the app has stopped waiting isn’t published again", async () => {
  await openApp(at(), "admin");
  await openForm();
  await press("Reel", "tab");
  // The address counts as ready despite its spaces and capitals. The body below shows that just
  // the spaces are removed.
  await type("https://…", " HTTPS://corvane.example/reel.mp4 ");
  await type(caption, "One more song");
  service.next(publication, { status: 504 });
  await publish();
  expect(await screen.findByText(/^It may have been published/)).toBeOnTheScreen();
  const [[, body] = []] = sent(/publish$/);
  expect(body).toEqual({
    media_type: "REELS",
    media_url: "HTTPS://corvane.example/reel.mp4",
    caption: "One more song",
  });

  // The same body, sent past the app, plays the post that came out late. The second press must
  // find it and report success, so the list ends up with one such post and not two.
  await ask("/api/instagram/content/publish", "frontdesk", "POST", body);
  await publish();
  expect(await screen.findByText(/^Published to Instagram · media \d+\.$/)).toBeOnTheScreen();
  const { answer } = await ask<{ media: InstagramMedia[] }>("/api/instagram/media", "frontdesk");
  expect(answer.media.filter((post) => post.caption === "One more song")).toHaveLength(1);
});

test("a success empties what was sent, and leaves what was typed since", async () => {
  await openApp(at(), "admin");
  await openForm();
  await type("https://…", "https://corvane.example/1.jpg");
  await type(caption, "First");
  // The answer is held back until `finish` is called, so the caption is retyped while the first
  // post is still being sent.
  const finish = service.hold(publication);
  await publish();
  await userEvent.clear(screen.getByPlaceholderText(caption));
  await type(caption, "Second");
  await act(async () => finish());
  await waitFor(() => expect(screen.getByPlaceholderText("https://…")).toHaveDisplayValue(""));
  expect(screen.getByPlaceholderText(caption)).toHaveDisplayValue("Second");

  // The post carries "First", the caption as sent, and Comments opens on it, so the list has been
  // read anew.
  await press("Comments", "tab");
  expect(await screen.findByRole("button", { name: /^Instagram post: / })).toHaveAccessibleName(
    "Instagram post: IMAGE · First",
  );
});

// A Story is known by its format alone, as it has no caption to compare. For the others the
// trimmed caption must match too: "Hi " passes for "Hi", "Ho" doesn't.
test.each<[string, Partial<InstagramMedia>, "IMAGE" | "REELS" | "STORIES", boolean]>([
  ["a picture", { media_type: "IMAGE", caption: "Hi " }, "IMAGE", true],
  ["another picture", { media_type: "IMAGE", caption: "Ho" }, "IMAGE", false],
  ["a Reel", { media_type: "VIDEO", media_product_type: "REELS", caption: "Hi" }, "REELS", true],
  ["a Story of a picture", { media_type: "IMAGE", media_product_type: "STORY" }, "STORIES", true],
  ["a Story in place of a post", { media_type: "STORY", caption: "Hi" }, "IMAGE", false],
])("%s is known again", (_, media, media_type, isIt) => {
  expect(isPublished({ id: "1", ...media }, { media_type, media_url: "", caption: "Hi" })).toBe(
    isIt,
  );
});

loseAnswers(
  {
    "a picture on Instagram": {
      at,
      async first() {
        await openForm();
        // With a picture, an upload comes before the publishing request whose answer is lost.
        await press("Choose post image");
        await type(caption, "New shirts");
      },
      typed: "New shirts",
      presses: ["Publish post now", "Confirm"],
      request: publication,
      shows: /^Published to Instagram/,
    },
  },
  "admin",
);
