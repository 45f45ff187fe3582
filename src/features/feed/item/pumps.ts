import { type Query, useQueryClient } from "@tanstack/react-query";
import { useRef } from "react";
import { readFirst } from "@/api/lostAnswers";
import type { PumpAnswer } from "@/api/records/moderation";
import type { PumpState } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import { recordFrom } from "@/lib/records";
import { useAuth } from "@/shell/session";
import { notifyFailure } from "@/ui/dialogs";
import { useIsWriting, useWrite } from "@/ui/useWrite";
import { changeCopies } from "./copies";
import { type ItemRef, itemKey } from "./feedItem";
import { serverPumpFields, togglePumpFields } from "./pumpFields";
import { pumpedByQuery, readPumpers } from "./queries";

const requests: Partial<Record<string, (id: string) => Promise<PumpAnswer>>> = {
  post: socialApi.pumpPost,
  upscore: socialApi.pumpUpscore,
  clear: socialApi.pumpClear,
  weekly_challenge: socialApi.pumpWeeklyChallengePlay,
};

/** An item as the player sees it. */
type Pumpable = ItemRef & PumpState;

export const useIsPumping = (item: ItemRef) => useIsWriting("pump", itemKey(item));

/** Pumps an item, or takes the pump back. Every cached copy of the item shows it at once, and every press counts. */
export function usePumpFeedItem() {
  const client = useQueryClient();
  const { user } = useAuth();
  /** Items whose last press has failed. */
  const failed = useRef(new Set<string>());
  const lookFor = (item: Pumpable) => async () => {
    const pumpers = await readPumpers(item);
    // Their ids are those of the pumps.
    const pumped = pumpers.some(({ username }) => !!username && username === user?.username);
    return pumped === !item.user_pumped ? { pumped, pump_count: pumpers.length } : undefined;
  };
  const { write } = useWrite({
    name: "pump",
    item: itemKey,
    queued: true,
    mutationFn: async (item: Pumpable) => {
      const request = requests[item.type];
      if (!request) throw new Error(`Cannot pump item of type ${item.type}`);
      // Taking back a pump that was never given would give it.
      const found = failed.current.has(itemKey(item)) && (await readFirst(lookFor(item)));
      return found || recordFrom(await request(String(item.id)));
    },
    // The feed isn't read anew while it is open, and the next press would take the pump back.
    recover: lookFor,
    onPress(item) {
      const before = new Map<Query, PumpState>();
      changeCopies(client, item, (copy, holder) => {
        const { user_pumped, pump_count } = copy;
        const known = before.get(holder);
        // A response that arrives during the request may already count this pump.
        if (known && !known.user_pumped !== !user_pumped) return copy;
        before.set(holder, { user_pumped, pump_count });
        return togglePumpFields(copy);
      });
      return () =>
        changeCopies(client, item, (copy, holder) => ({ ...copy, ...before.get(holder) }));
    },
    onSuccess({ pumped, pump_count }, item) {
      failed.current.delete(itemKey(item));
      // The next press shows already. Its own response will tell the rest.
      if (client.isMutating({ mutationKey: ["pump", itemKey(item)] }) > 1) return;
      changeCopies(client, item, (copy) => serverPumpFields(copy, pumped, pump_count));
      void client.invalidateQueries(pumpedByQuery(item));
      // Profiles sum up what a player's items have got.
      void client.invalidateQueries({ queryKey: ["social-counts"] });
    },
    onError(error, item) {
      failed.current.add(itemKey(item));
      notifyFailure("Could not pump", error);
    },
  });
  return write as (item: Pumpable) => void;
}
