import "@shopify/flash-list/jestSetup";
import { screen, userEvent, waitFor } from "@testing-library/react-native";
import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from "expo-image-picker";
import { queryClient } from "@/api/queryClient";
import { openDialogs } from "@/ui/dialogs";
import { chartTalkOf } from "../../demo/world/charts/talk";
import { commentsOf } from "../../demo/world/comments";
import { feedOf } from "../../demo/world/feed/feed";
import { shoesOf } from "../../demo/world/shoes";
import { songListsOf } from "../../demo/world/songs/lists";
import { openApp, press, service } from "../openApp";

jest.mock("expo-image-picker");

const account = (username: string) => {
  const found = service.world.byName(username);
  if (!found) throw new Error(`Nobody is called ${username}`);
  return found;
};

const lantern = () => service.world.songs.find("Paper Lantern", "Single", 9);
const openChart = () => `/song/${lantern()?.id}`;

const type = async (field: string | RegExp, text: string) =>
  userEvent.type(await screen.findByPlaceholderText(field), text);

async function attachPhoto() {
  jest.mocked(requestMediaLibraryPermissionsAsync).mockResolvedValue({ granted: true } as never);
  const assets = [{ uri: "blob:1", file: new File(["…"], "1.png", { type: "image/png" }) }];
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never);
  await press("Attach photos");
}

async function nameNewList() {
  await press("Save chart to a list");
  await press("New list");
  await type("List name", "Later");
}

const newLists = () => songListsOf(service.world).all.filter(({ name }) => name === "Later");

type Write = {
  at: () => string;
  first: () => Promise<unknown>;
  button: string;
  /** The request whose answer is lost. */
  request: string;
  /** All that the service holds of the kind. */
  held: () => readonly unknown[];
  typed: string;
};

const writes: Record<string, Write> = {
  "a post with a photo": {
    at: () => "/posts",
    async first() {
      await type("What's on your mind?", "Good evening");
      await attachPhoto();
    },
    button: "Post",
    request: "POST /api/social/posts",
    held: () => feedOf(service.world).postsOf(account("mina")),
    typed: "Good evening",
  },
  "a comment": {
    at() {
      const { id } = feedOf(service.world).post(account("dax"), { content: "Hello", images: [] });
      return `/post/${id}`;
    },
    first: () => type("Add a comment", "Likewise"),
    button: "Post comment",
    request: "POST /api/social/posts",
    held: () => commentsOf(service.world).all(),
    typed: "Likewise",
  },
  "a note": {
    at: openChart,
    first: () => type(/^Add a note/, "Mind the gap"),
    button: "Post",
    request: "POST /api/song-admin/charts",
    held: () => chartTalkOf(service.world).notes,
    typed: "Mind the gap",
  },
  "a suggestion of skills": {
    at() {
      Object.assign(lantern()?.song ?? {}, { phoenix2Exclusive: true });
      return openChart();
    },
    async first() {
      await press("Suggest skill chips");
      await type("Search skill chips", "long r");
      await press(/^(Add|Remove) Endless runs$/);
    },
    button: "Send skill suggestion for admin review",
    request: "POST /api/song-admin/charts",
    held: () => chartTalkOf(service.world).suggestions,
    typed: "long r",
  },
  "a new list": {
    at: openChart,
    first: nameNewList,
    button: "Create + save",
    request: "POST /api/songs/lists",
    held: newLists,
    typed: "Later",
  },
  "a chart in a new list": {
    at: openChart,
    first: nameNewList,
    button: "Create + save",
    request: "POST /api/songs/lists/",
    held: () => newLists().flatMap(({ items }) => items),
    typed: "Later",
  },
  "a new pair of shoes": {
    at: () => "/profile",
    async first() {
      await press("Shoes", "tab");
      await press("＋ ADD");
      await userEvent.type(await screen.findByLabelText("Make"), "Aunt Joy");
      await userEvent.type(screen.getByLabelText("Model"), "Knitted twice");
    },
    button: "ADD TO CABINET",
    request: "POST /api/piugame/shoes",
    held: () => shoesOf(service.world).pairs,
    typed: "Knitted twice",
  },
};

const isTyped = (text: string) => screen.queryAllByDisplayValue(text).length > 0;

/** Presses once while the answer is lost, and returns how much more the service holds then. */
async function pressInBadWeather(write: Write, afterwards: boolean) {
  const { at, first, button, request, held } = write;
  await openApp(at(), "mina");
  await first();
  await waitFor(() => expect(queryClient.isFetching()).toBe(0));
  const before = held().length;
  service.next(request, { status: 502, afterwards });
  await press(button);
  await waitFor(() => expect(queryClient.isMutating()).toBe(0));
  return held().length - before;
}

test.each(Object.entries(writes))("%s whose answer is lost has succeeded", async (_, write) => {
  expect(await pressInBadWeather(write, true)).toBe(1);
  await waitFor(() => expect(isTyped(write.typed)).toBe(false));
  expect(screen.queryByRole("alert")).toBeNull();
  expect(openDialogs.get()).toEqual([]);
});

test.each(Object.entries(writes))("%s that never arrived is told, and stays", async (_, write) => {
  expect(await pressInBadWeather(write, false)).toBe(0);
  expect(await screen.findByText("Planned failure 502")).toBeOnTheScreen();
  expect(isTyped(write.typed)).toBe(true);
  // The next press does what is left.
  const before = write.held().length;
  await press(write.button);
  await waitFor(() => expect(isTyped(write.typed)).toBe(false));
  expect(write.held().length - before).toBe(1);
});

test("a deleted post whose answer is lost is gone", async () => {
  const { id } = feedOf(service.world).post(account("mina"), {
    content: "Forget this",
    images: [],
  });
  await openApp(`/post/${id}`, "mina");
  await press("More options for this post");
  await press("Delete");
  service.next("DELETE /api/social/posts", { status: 502, afterwards: true });
  await press("Delete");
  await waitFor(() => expect(screen.queryByText("Forget this")).toBeNull());
  expect(openDialogs.get()).toEqual([]);
});
