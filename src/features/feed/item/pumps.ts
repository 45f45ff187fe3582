import {
  type Mutation,
  type Query,
  type QueryClient,
  useIsMutating,
  useMutation,
  useQueryClient,
} from "@tanstack/react-query";
import type { PumpAnswer } from "@/api/records/moderation";
import type { PumpState } from "@/api/records/social";
import { socialApi } from "@/api/registry";
import { errorText } from "@/lib/errors";
import { notify } from "@/ui/dialogs";
import { FEED_QUERY_ROOT, type ItemRef, isSameItem } from "./feedItem";
import { type PumpChange, serverPumpFields, togglePumpFields, updateCopies } from "./pumpFields";
import { OWN_POSTS_ROOT } from "./queries";

const mutationKey = ["pump"];

/** What may hold a copy of the item: the pages of every feed, the own posts, and the record behind its own page. */
const holdersOf = (item: ItemRef) => ({
  predicate: ({ queryKey: [root] }: Query) =>
    root === FEED_QUERY_ROOT[0] || root === OWN_POSTS_ROOT[0] || root === item.type,
});

const pumpsOf = (item: ItemRef) => ({
  mutationKey,
  predicate: ({ state }: Mutation) => isSameItem(state.variables as ItemRef, item),
});

/** Shows how a pump ended, also in answers that were on their way meanwhile and don't know of it. */
function settleCopies(cache: QueryClient, item: ItemRef, change: PumpChange) {
  const underWay = cache.getQueryCache().findAll({ ...holdersOf(item), fetchStatus: "fetching" });
  updateCopies(cache, item, change);
  const changeAgain = () => {
    if (!cache.isMutating(pumpsOf(item))) updateCopies(cache, item, change);
  };
  for (const { promise } of underWay) promise?.then(changeAgain, () => undefined);
}

const requests: Partial<Record<string, (id: string) => Promise<PumpAnswer>>> = {
  post: socialApi.pumpPost,
  upscore: socialApi.pumpUpscore,
  clear: socialApi.pumpClear,
  weekly_challenge: socialApi.pumpWeeklyChallengePlay,
};

/** Whether a pump of the item is on its way. Until it has ended, neither the glyph nor its count takes a press. */
export const useIsPumping = (item: ItemRef) => useIsMutating(pumpsOf(item)) > 0;

/** Pumps an item, or takes the pump back: at once wherever the item is on screen. */
export function usePumpFeedItem() {
  const cache = useQueryClient();
  const { mutate } = useMutation({
    mutationKey,
    mutationFn: async ({ type, id }: ItemRef) => {
      const request = requests[type];
      if (!request) throw new Error(`Cannot pump item of type ${type}`);
      return request(String(id));
    },
    onMutate(item) {
      const before = new Map<Query, PumpState>();
      updateCopies(cache, item, (copy, holder) => {
        before.set(holder, { user_pumped: copy.user_pumped, pump_count: copy.pump_count });
        return togglePumpFields(copy);
      });
      return before;
    },
    onSuccess: ({ pumped, pump_count }, item) =>
      settleCopies(cache, item, (copy) => serverPumpFields(copy, pumped, pump_count)),
    onError(error, item, before) {
      settleCopies(cache, item, (copy, holder) => ({ ...copy, ...before?.get(holder) }));
      notify("Could not pump", errorText(error, "Please try again."));
    },
  });
  return (item: ItemRef) => {
    if (!cache.isMutating(pumpsOf(item))) mutate(item);
  };
}
