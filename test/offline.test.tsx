import { onlineManager } from "@tanstack/react-query";
import { act, screen, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import { liveRoomsOf } from "../demo/world/live/rooms";
import { account, openApp, press, service, type } from "./openApp";

afterEach(() => onlineManager.setOnline(true));

const chart = () => service.world.songs.find("Paper Lantern", "Single", 9)?.id;

/** Pages that load in their own way, and what they show once they can. */
const pages: Record<string, [path: () => string, text: string | RegExp]> = {
  "a chart": [() => `/song/${chart()}`, "YOUR BEST"],
  "the tiers": [() => "/tiers", /^Very Hard|^Hard/],
  "a shared score": [() => `/play/${service.world.plays.all[0]?.id}`, "PERFECT"],
  "a post": [() => "/post/6911591", /comments?/i],
};

test.each(Object.entries(pages))("%s, opened offline, says so", async (_, [path, text]) => {
  await openApp("/blocked-users", "mina");
  await act(async () => onlineManager.setOnline(false));
  await act(async () => router.push(path() as never));
  expect(
    await screen.findByText(/^You’re offline, and this|^You appear to be offline/),
  ).toBeOnTheScreen();
  expect(screen.queryAllByRole("progressbar")).toEqual([]);
  await act(async () => onlineManager.setOnline(true));
  await waitFor(() => expect(screen.getAllByText(text)).not.toEqual([]));
  expect(screen.queryByText(/^You’re offline, and this/)).toBeNull();
});

const openRoom = () =>
  `/live/${liveRoomsOf(service.world).open({ host: account("mina"), title: "Rain" }).id}`;

type Question = [path: () => string, opens: string | RegExp, field: RegExp, confirms: string];

/** Dialogs that can't be called off while they are on their way. */
const dialogs: Record<string, Question> = {
  "a list": [() => "/lists", "New list", /^e\.g\. /, "Create"],
  "the copy of a list": [() => "/lists", "Clone list Warm-up", /./, "Clone"],
  "a squad": [() => "/messages", "New squad", /^Squad name/, "Create squad"],
  "a stream": [openRoom, /^Link your stream/, /^https/, "Attach stream"],
};

test.each(Object.entries(dialogs))(
  "the dialog for %s says that nothing was sent offline, and can be left",
  async (_, [path, opens, field, confirms]) => {
    await openApp(path(), "mina");
    await press(opens);
    await type(field, "a.example");
    const typed = screen.getByDisplayValue(/a\.example$/);
    await act(async () => onlineManager.setOnline(false));
    await press(confirms);
    expect(await screen.findByText("You’re offline, so nothing was sent.")).toBeOnTheScreen();
    if (screen.queryByRole("button", { name: "OK" })) await press("OK");
    expect(typed).toHaveDisplayValue(/a\.example$/);
    expect(screen.getByRole("button", { name: "Cancel" })).toBeEnabled();
  },
);
