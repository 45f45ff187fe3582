import "@shopify/flash-list/jestSetup";
import { act, screen, userEvent, waitFor } from "@testing-library/react-native";
import { queryClient } from "@/api/queryClient";
import { defaultDay } from "@/features/training/setup/week";
import { addDays, weekdayOf } from "@/lib/time/days";
import { ukTodayKey } from "@/lib/time/venueClock";
import { links } from "@/shell/links";
import { openDialogs } from "@/ui/dialogs";
import type { Account } from "../../demo/world/accounts";
import { songListsOf } from "../../demo/world/songs/lists";
import { trainingPlansOf } from "../../demo/world/training/plan/plans";
import { watchlistsOf } from "../../demo/world/watchlists";
import { openApp, press, service } from "../openApp";

beforeEach(() => queryClient.setDefaultOptions({ queries: { retry: false } }));

const type = async (field: string | RegExp, text: string) =>
  userEvent.type(await screen.findByPlaceholderText(field), text);
const isThere = (text: string | RegExp) => expect(screen.getByText(text)).toBeOnTheScreen();

const lists = () => songListsOf(service.world).all;
const found = <T,>(thing: T | undefined) => {
  if (!thing) throw new Error("The world has changed");
  return thing;
};

const tomorrow = addDays(ukTodayKey(), 1);
const trainee = () => trainingPlansOf(service.world).of(service.world.players[0] as Account);
const plan = () => found(trainee().plans[0]);
const change = () => plan().changes.get(tomorrow);

function openTomorrow() {
  plan().template.days[weekdayOf(tomorrow)] = defaultDay("easy", "both", 45);
  return links.planDay(tomorrow);
}

type Write = {
  at: () => string;
  /** What is pressed and typed before. A dialog that stays open after a failure keeps it. */
  first?: () => Promise<unknown>;
  keeps?: boolean;
  request: string;
  button: string | RegExp;
  /** How many of it the service holds. */
  count: () => number;
  shows: () => void;
};

const onTomorrow: Pick<Write, "at" | "request"> = {
  at: openTomorrow,
  request: "POST /api/training-plans/",
};

const writes: Record<string, Write> = {
  "a list": {
    at: links.lists,
    async first() {
      await press("New list");
      await type(/^e\.g\. /, "Later");
    },
    keeps: true,
    request: "POST /api/songs/lists",
    button: "Create",
    count: () => lists().length,
    shows: () => isThere("Later"),
  },
  "a copy of a list": {
    at: links.lists,
    first: () => press("Clone list Warm-up"),
    keeps: true,
    request: "POST /api/songs/lists/",
    button: "Clone",
    count: () => lists().length,
    shows: () => isThere("Warm-up copy"),
  },
  "a chart in a new list": {
    at: () => links.song(found(service.world.songs.charts[0]).id),
    async first() {
      await press("Save chart to a list");
      await press("New list");
      await type("List name", "Later");
    },
    keeps: true,
    request: "POST /api/songs/lists",
    button: "Create + save",
    count: () => lists().length,
    shows: () =>
      expect(screen.getByRole("button", { name: /^Later/, selected: true })).toBeOnTheScreen(),
  },
  "charts added in bulk": {
    at: () => links.bulkAdd(found(lists().find(({ items }) => !items.length)).id),
    async first() {
      const [chart] = await screen.findAllByRole("checkbox", { checked: false });
      await userEvent.press(found(chart));
    },
    keeps: true,
    request: "POST /api/songs/lists/",
    button: "Add 1 chart",
    count: () => lists().flatMap(({ items }) => items).length,
    shows: () => isThere(/^1 chart/),
  },
  "a watchlist": {
    at: links.lists,
    async first() {
      await press("Watchlists", "tab");
      await screen.findByText("Doubles night");
      await press("New list");
      await type(/^e\.g\. /, "Rivals");
    },
    keeps: true,
    request: "POST /api/watchlists",
    button: "Create",
    count: () => watchlistsOf(service.world).all.length,
    shows: () => isThere("Rivals"),
  },
  "a started plan": {
    at: () => links.planSetup(),
    request: "POST /api/training-plans",
    button: "Start the plan",
    count: () => trainee().plans.length,
    shows: () => expect(screen).toHavePathname("/training"),
  },
  "a changed plan": {
    at: () => links.planSetup({ edit: 1 }),
    async first() {
      const field = await screen.findByLabelText("PLAN NAME");
      await userEvent.clear(field);
      await userEvent.type(field, "Mine");
    },
    keeps: true,
    request: `PUT /api/training-plans/${plan().id}`,
    button: "Save changes",
    count: () => Number(trainee().plans.some((each) => each.name === "Mine")),
    shows: () => expect(screen).toHavePathname("/training"),
  },
  "a swapped session": {
    ...onTomorrow,
    first: () => press("Swap type"),
    button: "Technique",
    count: () => Number(change()?.swappedTo === "technique"),
    shows: () => isThere("Swapped from Easy"),
  },
  "a skipped session": {
    ...onTomorrow,
    button: "Skip this day",
    count: () => Number(!!change()?.skipped),
    shows: () => isThere("Easy · skipped"),
  },
  "a set list": {
    ...onTomorrow,
    button: "Build the set list",
    count: () => Number(!!change()?.setList),
    shows: () => isThere(/^SET LIST · \d/),
  },
};

/** The last one: a page's button may have the same name as that of its dialog. */
const pressLast = async (name: string | RegExp) =>
  userEvent.press(found((await screen.findAllByRole("button", { name })).at(-1)));
const settled = () =>
  waitFor(() => expect(queryClient.isFetching() + queryClient.isMutating()).toBe(0));

test.each(Object.keys(writes))("%s is there once, whatever becomes of its answer", async (name) => {
  const { at, first, keeps, request, button, count, shows } = found(writes[name]);
  await openApp(at(), "mina");
  await first?.();
  await settled();
  const before = count();

  service.next(request, { status: 502 });
  await pressLast(button);
  await screen.findByText("Planned failure 502");
  expect(count()).toBe(before);
  if (openDialogs.get().length) await press("OK");

  if (!keeps) await first?.();
  await settled();
  service.next(request, { status: 502, afterwards: true });
  await pressLast(button);
  await waitFor(shows);
  await settled();
  await act(() => queryClient.refetchQueries({ type: "active" }));
  shows();
  expect(count()).toBe(before + 1);
  expect(screen.queryByText("Planned failure 502")).toBeNull();
  expect(openDialogs.get()).toEqual([]);
});
