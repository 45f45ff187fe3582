import { onlineManager } from "@tanstack/react-query";
import { act, screen, waitFor } from "@testing-library/react-native";
import { router } from "expo-router";
import { openApp, service } from "./openApp";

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
