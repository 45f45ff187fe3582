import { queryOptions, useQueryClient } from "@tanstack/react-query";
import type { Id } from "@/api/address";
import { changeCached } from "@/api/cache";
import type { CabinetShoe, ShoeCabinet } from "@/api/records/shoes";
import { piugameApi } from "@/api/registry";
import { recordReader, text } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { useWrite } from "@/ui/useWrite";
import { withCurrent } from "./cabinet";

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

export const cabinetQuery = (player: string) =>
  queryOptions({
    queryKey: ["piugame-shoes", player],
    queryFn: async () => readCabinet(await piugameApi.shoes(player)),
    staleTime: 60_000,
  });

const requests = {
  wear: piugameApi.wearShoe,
  retire: async (id: Id) => recordFrom(await piugameApi.retireShoe(id)).cabinet,
  delete: async (id: Id) => recordFrom(await piugameApi.deleteShoe(id)).cabinet,
};

type ShoeChange = { id: Id; change: keyof typeof requests };

/** Wears, retires or deletes a pair. One after the other, so that the last answer tells how the cabinet is. */
export function useChangeShoe(player: string) {
  const cache = useQueryClient();
  const { queryKey } = cabinetQuery(player);
  const setCurrent = (id: Id | null) =>
    changeCached<ShoeCabinet>(cache, { queryKey }, (cabinet) => withCurrent(cabinet, id));
  return useWrite({
    name: "change-shoe",
    queued: true,
    mutationFn: async ({ id, change }: ShoeChange) => readCabinet(await requests[change](id)),
    onPress({ id, change }) {
      if (change !== "wear") return () => undefined;
      const before = cache.getQueryData(queryKey)?.shoes.find(({ is_current }) => is_current);
      setCurrent(id);
      return () => setCurrent(before?.id ?? null);
    },
    onSuccess: (cabinet) => changeCached(cache, { queryKey }, () => cabinet),
  });
}
