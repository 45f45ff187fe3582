/*
 * Holds the linked video channels and the pending consent requests of a world, and lists three
 * fixed streams for an account that has a channel.
 */
import type { YoutubeBroadcast } from "@/api/records/youtube";
import type { Account } from "./accounts.ts";
import { kept } from "./kept.ts";
import { videoIds } from "./songs/songs.ts";
import type { World } from "./world.ts";

type Channel = { title: string; picture: string; at: number; problem?: string };

/** Linked video channels, and who is being asked on the consent page. */
export const channelsOf = kept((world) => {
  // The admin's channel is linked from the start, so there are streams to show before anybody
  // links one.
  const admin = world.byName("admin") as Account;
  const channel = { title: "Tavoro on air", picture: String(admin.avatar), at: world.start };
  return {
    linked: new Map<Account, Channel>([[admin, channel]]),
    asked: new Map<string, { account: Account; next: string }>(),
  };
});

/** The streams of a linked channel that run or are planned. */
export function broadcastsFor(world: World, account: Account): YoutubeBroadcast[] {
  // Looks for the account object itself, so a copy with the same id would count as not linked.
  if (!channelsOf(world).linked.has(account)) return [];
  return [
    { title: "Friday night at the arcade", is_live_now: true, life_cycle_status: "live" },
    { title: "", is_live_now: false, life_cycle_status: "ready" },
    { title: "Road to the winter cup", is_live_now: false, life_cycle_status: "" },
  ].map((broadcast, place) => {
    // The place in the list picks the video, so there must be at least as many video ids as
    // streams.
    const id = videoIds[place] as string;
    return { ...broadcast, id, stream_url: `https://www.youtube.com/watch?v=${id}` };
  });
}
