/*
 * Loads a player's shoe cabinet and sends changes to it. A cabinet passes through readCabinet
 * whether it was fetched or came back from a change, so the cache holds the same shape either way.
 * After a successful change the answer replaces the cached cabinet first, and a general refresh
 * follows.
 */
import { queryOptions, useQueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import type { CabinetShoe, ShoeCabinet } from "@/api/records/shoes";
import { piugameApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { asRecord, recordFrom, recordsIn } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";

const readShoe = recordReader<CabinetShoe>({
  make: text,
  model: text,
  colorway: text,
  image_data: text,
});

function readCabinet(answer: ShoeCabinet): ShoeCabinet {
  const cabinet = recordFrom(answer);
  return { ...cabinet, shoes: recordsIn(cabinet.shoes).map(readShoe) };
}

const fetchCabinet = async (player: string) => readCabinet(await piugameApi.shoes(player));

export const cabinetQuery = (player: string) =>
  queryOptions({
    queryKey: ["piugame-shoes", player],
    queryFn: () => fetchCabinet(player),
    staleTime: 60_000,
  });

/**
 * Wearing passes its answer on as it came, while retiring and deleting take the cabinet out of a
 * field of that name. If the field is missing, the result is undefined.
 */
const requests = {
  wear: piugameApi.wearShoe,
  retire: async (id: Id) => asRecord(await piugameApi.retireShoe(id))?.cabinet,
  delete: async (id: Id) => asRecord(await piugameApi.deleteShoe(id))?.cabinet,
};

type ShoeChange = { id: Id; change: keyof typeof requests };

/** Whether the pair is as the change leaves it; `undefined` once it is deleted. */
const isDone = (change: ShoeChange["change"], shoe: CabinetShoe | undefined) =>
  change === "wear" ? shoe?.is_current : change === "retire" ? shoe?.retired_at : !shoe;

/** Wears, retires or deletes a pair. One after the other, so that the last answer tells how the cabinet is. */
export function useChangeShoe(player: string) {
  const cache = useQueryClient();
  const { queryKey } = cabinetQuery(player);
  return useWrite({
    name: "change-shoe",
    item: player,
    queued: true,
    mutationFn: ({ id, change }: ShoeChange) => requests[change](id),
    recover:
      ({ id, change }) =>
      async () => {
        // Fetches the cabinet as it stands now and hands it back only if the change shows in it:
        // for a deletion, the id must no longer be found. Otherwise the result is undefined.
        const cabinet = await fetchCabinet(player);
        const shoe = cabinet.shoes.find((each) => each.id === id);
        return isDone(change, shoe) ? cabinet : undefined;
      },
    onSuccess(answer) {
      const cabinet = asRecord(answer);
      // An answer without shoes leaves the cached cabinet as it is; the refresh below runs in both
      // cases.
      if (cabinet?.shoes) changeCached(cache, { queryKey }, () => readCabinet(cabinet));
      refreshAll(cache);
    },
  });
}
