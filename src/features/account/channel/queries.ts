/*
 * Links and unlinks the player's YouTube channel. Both hooks send their write through useWrite
 * and, on success, hand the new state to one shared updater, which patches the cached channel
 * status and then has it fetched again. Linking passes through the provider's consent page, and
 * the link that leads back decides whether success is shown.
 */
import { useQueryClient } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import type { YoutubeStatus } from "@/api/records/youtube";
import { youtubeApi } from "@/api/registry";
import { channelQuery } from "@/kit/live/channelQuery";
import { recordFrom } from "@/lib/records";
import { consent } from "@/platform/consent";
import { useWrite } from "@/ui/useWrite";
import { readReturn } from "./connection";

/** Shows the change at once. The refetch that follows brings the channel's name. */
function useStatusChange() {
  const cache = useQueryClient();
  const filters = { queryKey: channelQuery.queryKey };
  return (change?: YoutubeStatus) => {
    if (change) {
      // If the cached status already agrees on linked, its own fields stay and the change is
      // dropped. Otherwise the change replaces everything but configured, which it may not carry.
      changeCached<YoutubeStatus>(cache, filters, ({ configured, ...before }) => ({
        configured,
        ...(before.linked === change.linked ? before : change),
      }));
    }
    void cache.invalidateQueries(filters);
    // Another channel has other streams.
    void cache.resetQueries({ queryKey: ["youtube-broadcasts"] });
  };
}

/** Has the player allow the link on the provider's own page, and waits until they are back. */
async function connect() {
  const linkBack = consent.linkTo("youtube-callback");
  const { auth_url } = recordFrom(await youtubeApi.connectStart({ next_path: linkBack }));
  if (!auth_url) throw new Error("Server did not return an OAuth URL");
  const link = await consent.ask(auth_url, linkBack);
  // A missing link and a link without a known result both give an undefined outcome, so isBack
  // tells them apart.
  return { isBack: link !== undefined, outcome: link === undefined ? link : readReturn(link) };
}

export function useConnectChannel() {
  const change = useStatusChange();
  return useWrite({
    name: "connect-channel",
    nowOrNever: true,
    mutationFn: connect,
    onSuccess({ isBack, outcome }) {
      if (isBack) {
        const updated_at = new Date().toISOString();
        // A return without success changes nothing on screen but still refetches, as the server
        // may know more.
        change(outcome?.tone === "success" ? { linked: true, updated_at } : undefined);
      }
    },
  });
}

export function useDisconnectChannel() {
  const change = useStatusChange();
  return useWrite({
    name: "disconnect-channel",
    nowOrNever: true,
    // Counts as disconnected only when the server's status says so; undefined leaves the question
    // open.
    recover: () => async () => !recordFrom(await youtubeApi.status()).linked || undefined,
    mutationFn: () => youtubeApi.disconnect(),
    onSuccess: () => change({ linked: false }),
    failureTitle: "Could not disconnect YouTube",
  });
}
