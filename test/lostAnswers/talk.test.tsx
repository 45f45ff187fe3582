import "@shopify/flash-list/jestSetup";
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { launchImageLibraryAsync, requestMediaLibraryPermissionsAsync } from "expo-image-picker";
import { queryClient } from "@/api/queryClient";
import { openDialogs } from "@/ui/dialogs";
import { commentsOf } from "../../demo/world/comments";
import { liveRoomsOf } from "../../demo/world/live/rooms";
import { conversationsOf } from "../../demo/world/messages/messages";
import { type StoredStory, storiesOf } from "../../demo/world/messages/stories";
import { openApp, press, service } from "../openApp";

jest.mock("expo-image-picker");

beforeEach(() => {
  queryClient.setDefaultOptions({ queries: { retry: false } });
  const file = new File(["pixels"], "steps.png", { type: "image/png" });
  const assets = [{ uri: "blob:steps", file }];
  jest.mocked(requestMediaLibraryPermissionsAsync).mockResolvedValue({ granted: true } as never);
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never);
});

const account = (name: string) => {
  const found = service.world.byName(name);
  if (!found) throw new Error(`Nobody is called ${name}`);
  return found;
};
const [talks, stories, rooms] = [
  () => conversationsOf(service.world),
  () => storiesOf(service.world),
  () => liveRoomsOf(service.world),
];
const talk = () => talks().direct(account("mina"), account("newcomer"));
const ownRoom = () => rooms().all.find(({ host }) => host === account("mina"));
const watched = () => stories().of(account("holly_golightfoot"))[0] as StoredStory;

function openTalk() {
  talks().send(talk(), account("mina"), { content: "Hello" });
  return `/conversation/${talk().id}`;
}

const type = async (field: string | RegExp, text: string) =>
  userEvent.type(await screen.findByPlaceholderText(field), text);
const shows = (text: string | RegExp, times = 1) =>
  expect(screen.getAllByText(text)).toHaveLength(times);
const keeps = (text: string) => expect(screen.getByDisplayValue(text)).toBeOnTheScreen();

type Write = {
  at: () => string;
  /** What is pressed and typed before. */
  first?: () => Promise<unknown>;
  request: () => string;
  button: string | RegExp;
  /** How many of it the service holds. */
  count: () => number;
  shows: () => void;
  /** What has to be left after a failure. */
  keeps?: () => void;
};

const writes: Record<string, Write> = {
  "a line that was said before": {
    at: openTalk,
    first: () => type("Message…", "Hello"),
    request: () => `POST /api/messages/conversations/${talk().id}/messages`,
    button: "Send",
    count: () => talk().messages.length,
    shows: () => shows("Hello", 2),
    keeps: () => keeps("Hello"),
  },
  "a photo": {
    at: openTalk,
    request: () => `POST /api/messages/conversations/${talk().id}/messages/image`,
    button: "Send a photo",
    count: () => talk().messages.length,
    shows: () => expect(screen.getByRole("button", { name: "Open photo" })).toBeOnTheScreen(),
  },
  "a stomp": {
    at: openTalk,
    first: () => press("Conversation options"),
    request: () => `POST /api/messages/conversations/${talk().id}/stomp`,
    button: /^Leave a stomp/,
    count: () => talk().messages.length,
    shows: () => shows(/STOMP/),
  },
  "a squad": {
    at: () => "/messages",
    async first() {
      await press("New squad");
      await type("Squad name", "Crew");
    },
    request: () => "POST /api/messages/squads",
    button: "Create squad",
    count: () => talks().of(account("mina")).length,
    shows: () => expect(screen).toHavePathname(expect.stringMatching(/^\/conversation\/\d+$/)),
    keeps: () => keeps("Crew"),
  },
  "a photo story": {
    at: () => "/messages",
    async first() {
      await press("Add a photo or status");
      await press("Choose");
      await type("Caption", "Look at this");
    },
    request: () => "POST /api/messages/highlights/story",
    button: "Add to story",
    count: () => stories().of(account("mina")).length,
    shows: () => expect(screen.queryByText("Photo story")).toBeNull(),
    keeps: () => keeps("Look at this"),
  },
  "a status note": {
    at: () => "/messages",
    async first() {
      await press("Set status");
      await type("What are you up to?", "At the arcade");
    },
    request: () => "POST /api/messages/highlights/note",
    button: "Save note",
    count: () => Number(!!stories().noteOf(account("mina"))),
    shows: () => expect(screen.getByRole("button", { name: /At the arcade/ })).toBeOnTheScreen(),
    keeps: () => keeps("At the arcade"),
  },
  "a comment on a story": {
    at: () => "/messages",
    async first() {
      await press(/^holly_golightfoot, new story/);
      await press(/^Comment,/);
      await userEvent.type(screen.getByLabelText("Comment on holly_golightfoot"), "Well done");
    },
    request: () => "POST /api/messages/highlights",
    button: "Send",
    count: () => commentsOf(service.world).on(watched()).length,
    shows: () => shows("Well done"),
    keeps: () => keeps("Well done"),
  },
  "a live session": {
    at: () => "/live",
    async first() {
      await press("GO LIVE");
      await userEvent.type(screen.getByLabelText("Title (optional)"), "Rain");
      await userEvent.press(screen.getByRole("switch", { name: "Unlisted" }));
    },
    request: () => "POST /api/live/sessions",
    button: "GO LIVE",
    count: () => rooms().all.length,
    shows: () => expect(screen).toHavePathname(`/live/${ownRoom()?.id}`),
    keeps: () => keeps("Rain"),
  },
  "a line in a live session": {
    at: () => `/live/${rooms().open({ host: account("mina"), title: "Rain" }).id}`,
    first: () => type("Drop into chat…", "Hi all"),
    request: () => `POST /api/live/sessions/${ownRoom()?.id}/messages`,
    button: "Send",
    count: () => ownRoom()?.chat.filter(({ text }) => text === "Hi all").length ?? 0,
    shows: () => shows("Hi all"),
    keeps: () => keeps("Hi all"),
  },
};

/** The last one: a page's button may have the same name as that of its sheet. */
const pressLast = async (name: string | RegExp) =>
  userEvent.press((await screen.findAllByRole("button", { name })).at(-1) as never);

test.each(Object.keys(writes))("%s is there once, whatever becomes of its answer", async (name) => {
  const write = writes[name] as Write;
  await openApp(write.at(), "mina");
  await write.first?.();
  await waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0));
  const before = write.count();

  service.next(write.request(), { status: 502 });
  await pressLast(write.button);
  await screen.findByText("Planned failure 502");
  expect(write.count()).toBe(before);
  write.keeps?.();
  if (openDialogs.get().length) await press("OK");

  if (!write.keeps) await write.first?.();
  await waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0));
  service.next(write.request(), { status: 502, afterwards: true });
  await pressLast(write.button);
  await waitFor(write.shows);
  await waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0));
  await act(() => queryClient.refetchQueries({ type: "active" }));
  write.shows();
  expect(write.count()).toBe(before + 1);
  expect(screen.queryByText("Planned failure 502")).toBeNull();
  expect(openDialogs.get()).toEqual([]);
});
