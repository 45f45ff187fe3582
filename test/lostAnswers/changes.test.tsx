import "@shopify/flash-list/jestSetup";
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { openDialogs } from "@/ui/dialogs";
import { feedOf } from "../../demo/world/feed/feed";
import { conversationsOf } from "../../demo/world/messages/messages";
import { pace } from "../../demo/world/pace";
import { openApp, press, service } from "../openApp";

beforeEach(() => {
  pace.factor = 0;
  queryClient.setDefaultOptions({ queries: { retry: false } });
});

const account = (username: string) => {
  const found = service.world.byName(username);
  if (!found) throw new Error(`Nobody is called ${username}`);
  return found;
};
const openChart = () => `/song/${service.world.songs.find("Paper Lantern", "Single", 9)?.id}`;
const isChosen = (name: string | RegExp) =>
  expect(screen.getByRole("button", { name, selected: true })).toBeOnTheScreen();
const isThere = (text: string | RegExp) => expect(screen.getByText(text)).toBeOnTheScreen();

type Change = {
  as?: string;
  at: () => string;
  /** The presses before the one that writes. */
  first?: () => Promise<unknown>;
  button: string | RegExp;
  request: string;
  shows: () => void;
};

const changes: Record<string, Change> = {
  "a pump": {
    as: "newcomer",
    at() {
      feedOf(service.world).post(account("newcomer"), { content: "Good evening", images: [] });
      return "/feed";
    },
    first: () => press("You feed", "tab"),
    button: "Zevo this",
    request: "POST /api/social/posts",
    shows: () => isChosen("Remove your pump"),
  },
  "a vote": {
    at: openChart,
    button: "Hard",
    request: "PUT /api/song-admin",
    shows: () => isChosen("Hard"),
  },
  "an official tier": {
    as: "admin",
    at: openChart,
    first: () => press(/^Official tier/),
    button: "Unrecorded",
    request: "PUT /api/song-admin",
    shows: () => isChosen("Unrecorded"),
  },
  "a pair of shoes to wear": {
    at: () => "/profile",
    first: () => press("Shoes", "tab"),
    button: "Wear Grandma House slippers",
    request: "POST /api/piugame/shoes",
    shows: () => expect(screen.getByLabelText(/^Grandma.*Wearing$/)).toBeOnTheScreen(),
  },
  "a maximum heart rate": {
    at: () => "/account",
    first: async () => userEvent.type(await screen.findByLabelText("Max heart rate"), "188"),
    button: "Save",
    request: "POST /api/health",
    shows: () => isThere("188 BPM (manual)"),
  },
  "the pick of the week": {
    at: () => "/",
    async first() {
      await press(/^Edit your pick/);
      await userEvent.type(await screen.findByLabelText("Caption (optional)"), " Thirteen");
    },
    button: "Update pick",
    request: "PUT /api/social/song-of-week",
    shows: () => expect(screen.queryByRole("button", { name: "Update pick" })).toBeNull(),
  },
  "an avatar on the score site": {
    at: () => "/piugame-account?tab=avatar",
    first: () => press("Sunny Pilot"),
    button: "Use avatar",
    request: "POST /api/piugame-account",
    shows: () => expect(screen.getByLabelText("Sunny Pilot, in use")).toBeOnTheScreen(),
  },
  "an import that takes minutes": {
    at: () => "/account",
    async first() {
      await press("Sync best scores (full)");
      pace.factor = 1;
    },
    button: "Run sync",
    request: "POST /api/piugame/sync",
    shows: () => isThere(/^Importing best scores/),
  },
  "a role in a squad": {
    at() {
      const people = [account("mina"), account("otterly")];
      return `/conversation/${conversationsOf(service.world).start(people, { title: "Crew" }).id}`;
    },
    first: () => press("Conversation options"),
    button: "Promote @otterly",
    request: "/api/messages/conversations",
    shows: () => expect(screen.getByRole("button", { name: "Demote @otterly" })).toBeOnTheScreen(),
  },
};

const settled = () =>
  waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0));

test.each(Object.entries(changes))("%s whose answer is lost is no failure", async (_, change) => {
  const { as = "mina", at, first, button, request, shows } = change;
  await openApp(at(), as);
  await first?.();
  const [target] = await screen.findAllByRole("button", { name: button });
  await settled();
  service.next(request, { status: 502, afterwards: true });
  await userEvent.press(target as never);
  await settled();
  await act(() => jest.advanceTimersByTimeAsync(50));
  shows();
  expect(screen.queryByText("Planned failure 502")).toBeNull();
  expect(openDialogs.get()).toEqual([]);
});
