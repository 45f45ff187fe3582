import { type Query, useQueryClient } from "@tanstack/react-query";
import type { PumpAnswer } from "@/api/records/moderation";
import type { PumpState } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import { notifyFailure } from "@/ui/dialogs";
import { useIsWriting, useWrite } from "@/ui/useWrite";
import { changeCopies } from "./copies";
import { type ItemRef, itemKey } from "./feedItem";
import { serverPumpFields, togglePumpFields } from "./pumpFields";

const requests: Partial<Record<string, (id: string) => Promise<PumpAnswer>>> = {
  post: socialApi.pumpPost,
  upscore: socialApi.pumpUpscore,
  clear: socialApi.pumpClear,
  weekly_challenge: socialApi.pumpWeeklyChallengePlay,
};

/** Whether a pump of the item is on its way. Until it has ended, neither the glyph nor its count takes a press. */
export const useIsPumping = (item: ItemRef) => useIsWriting("pump", itemKey(item));

/** Pumps an item, or takes the pump back: at once wherever the item is on screen. */
export function usePumpFeedItem() {
  const client = useQueryClient();
  const { write } = useWrite({
    name: "pump",
    item: itemKey,
    mutationFn: async ({ type, id }: ItemRef) => {
      const request = requests[type];
      if (!request) throw new Error(`Cannot pump item of type ${type}`);
      return request(String(id));
    },
    onPress(item) {
      const before = new Map<Query, PumpState>();
      changeCopies(client, item, (copy, holder) => {
        const { user_pumped, pump_count } = copy;
        before.set(holder, { user_pumped, pump_count });
        return togglePumpFields(copy);
      });
      return () =>
        changeCopies(client, item, (copy, holder) => ({ ...copy, ...before.get(holder) }));
    },
    onSuccess: ({ pumped, pump_count }, item) =>
      changeCopies(client, item, (copy) => serverPumpFields(copy, pumped, pump_count)),
    onError: (error) => notifyFailure("Could not pump", error),
  });
  return write as (item: ItemRef) => void;
}
