/*
 * Checks that the result of a write is on the screen even if the reads that follow it fail or
 * never end. Each entry of `writes` prepares the world, leads up to one button and says what must
 * show after it. The test at the end runs every entry under both conditions, which it sets through
 * `reads`; the wrapped `fetch` obeys that variable. Reads are disturbed only once the page has
 * settled, and are let through again at the end to compare the screen with what the service really
 * holds.
 */
import { act, screen, userEvent, waitFor, within } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { openDialogs } from "@/ui/dialogs";
import { chartTalkOf } from "../demo/world/charts/talk";
import { feedOf } from "../demo/world/feed/feed";
import { account, openApp, press, service, type } from "./openApp";

/** How the service answers reads: as ever, with a failure, or not before `letGo`. */
let reads: "work" | "fail" | "hang";
let letGo: () => void;

/**
 * Kept from before the first test, so that each `beforeEach` starts from the app's own defaults.
 */
const { queries } = queryClient.getDefaultOptions();

beforeEach(() => {
  // Without retries a failed read ends at once, instead of staying in flight while the test looks
  // at the screen.
  queryClient.setDefaultOptions({ queries: { ...queries, retry: false } });
  reads = "work";
  // A new promise for each test, since one that has been resolved could hold nothing back again.
  const { promise: held, resolve } = Promise.withResolvers<void>();
  letGo = resolve;
  const { fetch } = globalThis;
  globalThis.fetch = async (input, init) => {
    // A request without a method counts as a read. Writes name theirs and go through untouched,
    // whatever `reads` says.
    if (!init?.method) {
      if (reads === "fail") return Response.json({ error: "Back soon" }, { status: 503 });
      // A held read isn't lost: after `letGo` it goes on to the real call below.
      if (reads === "hang") await held;
    }
    return fetch(input, init);
  };
});

const publish = (username: string, content: string) =>
  feedOf(service.world).post(account(username), { content, images: [] });

/** A chart on which mina has written the only note. */
function openChart() {
  const chartId = Number(service.world.songs.find("Paper Lantern", "Single", 9)?.id);
  const { votes, notes } = chartTalkOf(service.world);
  votes.clear();
  // Replaces the contents in place, so that whoever holds this array sees the one note too.
  notes.splice(0, notes.length, { id: 1, chartId, author: account("mina"), body: "Old" });
  return `/song/${chartId}`;
}

/**
 * `getByText` also throws when two elements match, so an entry that shows twice fails here.
 */
const isThere = (text: string) => expect(screen.getByText(text)).toBeOnTheScreen();
const isGone = (text: string) => expect(screen.queryByText(text)).toBeNull();
const isChosen = (name: string | RegExp) =>
  expect(screen.getByRole("button", { name, selected: true })).toBeOnTheScreen();

type Write = {
  /**
   * The account that opens the page, mina if left out.
   */
  as?: string;
  /** Prepares the world, and returns the page. */
  at: () => string;
  /** The presses before the one that writes. */
  first?: () => Promise<unknown>;
  /**
   * The name of the button that writes. It must be on the page once `first` is done.
   */
  button: string | RegExp;
  shows: () => void;
  /** The title of the notice that it ends with. */
  notice?: string;
};

const writes: Record<string, Write> = {
  "a sign-in": {
    as: "",
    at: () => "/login",
    async first() {
      await userEvent.type(await screen.findByLabelText("Username"), "mina");
      await userEvent.type(screen.getByLabelText("Password"), "tavoro");
    },
    button: "Log in",
    shows: () => isThere("Home"),
  },
  "a post": {
    at: () => "/posts",
    first: () => type("What's on your mind?", "Good evening"),
    button: "Post",
    shows() {
      isThere("Good evening");
      // The field has to be emptied as well, or the same post could be sent twice.
      expect(screen.getByPlaceholderText("What's on your mind?")).toHaveDisplayValue("");
    },
  },
  "a deleted post": {
    as: "newcomer",
    at() {
      publish("newcomer", "Forget this");
      return "/posts";
    },
    first: () => press("Delete post: Forget this"),
    button: "Delete",
    shows: () => isGone("Forget this"),
  },
  "a comment": {
    at: () => `/post/${publish("dax", "Good evening").id}`,
    first: () => type("Add a comment", "Likewise"),
    button: "Post comment",
    shows() {
      isThere("Likewise");
      // The count on the post has to follow the new comment, from none to 1.
      const talk = screen.getByRole("button", { name: "Write a comment" });
      expect(within(talk).getByText("1")).toBeOnTheScreen();
    },
  },
  "a deleted comment": {
    at: openChart,
    async first() {
      await userEvent.press(await screen.findByText("PLAYED"));
      await press("Comment");
      const field = await screen.findByPlaceholderText("Add a comment…");
      await userEvent.type(field, "Forget this", { submitEditing: true });
    },
    button: "Delete comment",
    shows: () => isGone("Forget this"),
  },
  "a pumped message to a tournament": {
    at: () => "/tournament/2",
    async first() {
      await press("Discussion", "tab");
      await type("Add to the discussion…", "See you there");
      // This press writes too, but it belongs to the preparation: the pump is what is tested, and
      // it needs a message.
      await press("Post");
    },
    button: "Zevo this message, 0 pumps",
    shows: () =>
      expect(screen.getByRole("button", { name: "Remove pump, 1 pump" })).toBeOnTheScreen(),
  },
  "a block": {
    at() {
      publish("juno", "Good evening");
      return "/feed";
    },
    async first() {
      const [menu] = await screen.findAllByRole("button", { name: "More options for this post" });
      if (menu) await userEvent.press(menu);
      await press("Block @juno");
    },
    button: "Block",
    shows: () => isGone("Good evening"),
    notice: "Blocked",
  },
  "an unblock": {
    at: () => "/blocked-users",
    first: () => press("Unblock grumble"),
    button: "Unblock",
    shows: () => isThere("You haven’t blocked anyone"),
  },
  "a vote": {
    at: openChart,
    button: "Hard",
    shows() {
      isChosen("Hard");
      // `openChart` has cleared the votes, so the count is exactly 1.
      isThere("1 vote");
    },
  },
  "a note": {
    at: openChart,
    first: () => type(/^Add a note/, "Mind the gap"),
    button: "Post",
    shows: () => isThere("Mind the gap"),
  },
  "a deleted note": { at: openChart, button: "Delete note", shows: () => isThere("No notes yet.") },
  "an official tier": {
    as: "admin",
    at: openChart,
    first: () => press(/^Official tier/),
    button: "Unrecorded",
    shows: () => isChosen("Unrecorded"),
  },
  "a suggestion of skills": {
    at() {
      const { song } = service.world.songs.find("Paper Lantern", "Single", 9) ?? {};
      Object.assign(song ?? {}, { phoenix2Exclusive: true });
      return openChart();
    },
    async first() {
      await press("Suggest skill chips");
      await type("Search skill chips", "long r");
      // Takes the chip whether the press would add or remove it.
      await press(/^(Add|Remove) Endless runs$/);
    },
    button: "Send skill suggestion for admin review",
    shows: () => isThere("Pending review"),
  },
  "a chart in a new list": {
    at: openChart,
    async first() {
      await press("Save chart to a list");
      await press("New list");
      await type("List name", "Later");
    },
    button: "Create + save",
    shows: () => isChosen(/^Later/),
  },
  "a read notification": {
    at: () => "/",
    first: () => press(/^Notifications/),
    button: "Mark all read",
    shows: () => isGone("Mark all read"),
  },
};

/**
 * Two cases for each write: "a vote" gives "a vote shows while the reads after it fail" and the
 * same with "hang".
 */
const cases = Object.keys(writes).flatMap((name) => [
  [name, "fail"] as const,
  [name, "hang"] as const,
]);

test.each(cases)("%s shows while the reads after it %s", async (name, weather) => {
  const { as = "mina", at, first, button, shows, notice } = writes[name] as Write;
  await openApp(at(), as);
  await first?.();
  await screen.findByRole("button", { name: button });
  // Reads left over from opening the page or from `first` must end before the weather changes, or
  // they would fail or hang in place of those after the write.
  await waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0));

  reads = weather;
  await press(button);
  await waitFor(shows);
  // Gives the reads after the write time to fail. The second `shows` then catches a result that
  // appeared and was taken back.
  await act(() => jest.advanceTimersByTimeAsync(50));
  shows();
  // In the "hang" case this proves that the write doesn't wait for the reads after it, which are
  // still held.
  expect(queryClient.isMutating()).toBe(0);
  expect(screen.queryAllByRole("button", { busy: true })).toEqual([]);
  // The list must match exactly: a confirmation left open or a notice about the failed reads
  // breaks it.
  expect(openDialogs.get().map(({ title }) => title)).toEqual(notice ? [notice] : []);

  // The next read finds the same, and nothing twice.
  reads = "work";
  letGo();
  // Fetches again what the open page uses, so a result that existed only on the screen would now
  // vanish.
  await act(() => queryClient.refetchQueries({ type: "active" }));
  shows();
});
