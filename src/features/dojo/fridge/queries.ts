import { type QueryClient, queryOptions, useQueryClient } from "@tanstack/react-query";
import { isSameId } from "@/api/address";
import { changeCached, refreshAll } from "@/api/cache";
import { knownBefore, lookForNew } from "@/api/lostAnswers";
import type {
  FridgeItem,
  FridgeSettlement,
  FridgeShelf,
  FridgeTab,
  FridgeTabEntry,
} from "@/api/records/fridge";
import { fridgeApi } from "@/api/registry";
import { findNumber, readNumber } from "@/lib/numbers";
import { listOf, recordReader, text } from "@/lib/recordReader";
import { recordFrom } from "@/lib/records";
import { WEB_ORIGIN } from "@/settings";
import { notifyFailure, notifyUnsent } from "@/ui/dialogs";
import { startWrite, useIsWriting, useWrite } from "@/ui/useWrite";
import { checkOffer } from "../payments/checkOffer";
import { withName } from "../withName";

declare module "@/api/queryKeys" {
  interface QueryKeys {
    "fridge-items": [];
    "fridge-tab": [];
  }
}

const readShelf = recordReader<FridgeShelf>({
  min_settle_pence: findNumber,
  items: listOf(
    withName(recordReader<FridgeItem>({ name: text, emoji: text, image: text }), "name", "Drink"),
  ),
});

const readTab = recordReader<FridgeTab>({
  total_pence: findNumber,
  checkout_url: text,
  entries: listOf(
    withName(
      recordReader<FridgeTabEntry>({ item_name: text, emoji: text, created_at: text }),
      "item_name",
      "Drink",
    ),
  ),
  history: listOf(recordReader<FridgeSettlement>({ paid_at: text, created_at: text })),
});

const fetchTab = async () => readTab(recordFrom(await fridgeApi.tab()));

export const fridgeItemsQuery = queryOptions({
  queryKey: ["fridge-items"],
  queryFn: async () => readShelf(recordFrom(await fridgeApi.items())),
  staleTime: 300_000,
  meta: { follows: "nothing" },
});

export const fridgeTabQuery = queryOptions({ queryKey: ["fridge-tab"], queryFn: fetchTab });

/** One more of a drink may join a line that is there, so a line with another quantity is a new one. */
const linesOf = ({ entries = [] }: FridgeTab) =>
  entries.map(({ id, qty, item_name }) => ({ id: `${id} ×${qty}`, item_name }));

/** Puts drinks on the tab, one at a time. */
export function useBuyDrink() {
  const client = useQueryClient();
  const name = "buy-drink";
  const buy = (drink: FridgeItem) =>
    startWrite(
      client,
      {
        name,
        nowOrNever: true,
        async mutationFn() {
          await checkOffer(client, fridgeItemsQuery, ({ items }) =>
            readNumber(items?.find(({ id }) => isSameId(id, drink.id))?.price_pence),
          );
          return fridgeApi.addToTab(drink.id);
        },
        recover() {
          const before = knownBefore(client.getQueryState<FridgeTab>(fridgeTabQuery.queryKey));
          // Not by their number: others of its kind may be paid or removed meanwhile.
          return lookForNew(
            before && linesOf(before),
            async () => linesOf(await fetchTab()),
            ({ item_name }) => item_name === drink.name,
          );
        },
        onSuccess: () => refreshAll(client),
        onError: (error) => notifyFailure("Not added to your tab", error, "Try again."),
      },
      undefined,
    );
  return { buy, isBuying: useIsWriting(name) };
}

export function useRemoveEntry({ id }: FridgeTabEntry) {
  const client = useQueryClient();
  return useWrite({
    name: "remove-drink",
    item: id,
    nowOrNever: true,
    mutationFn: () => fridgeApi.removeEntry(id),
    settledBy: fridgeTabQuery,
    onSuccess: () => refreshAll(client, { marksOnly: true }),
    onError(error) {
      notifyUnsent("Not removed from your tab", error);
      // It may have been removed elsewhere, or belong to a payment by now.
      void client.invalidateQueries(fridgeTabQuery);
    },
  });
}

/** The preview has no certificate, but its payment pages are its own. */
export const isPaymentAddress = (address: string | null | undefined): address is string =>
  !!address && (/^https:\/\//i.test(address) || address.startsWith(`${WEB_ORIGIN}/`));

/** The service hands out the same payment page until that payment is done, so this can be repeated. */
export const startSettling = (client: QueryClient) =>
  startWrite(
    client,
    {
      name: "settle-fridge",
      nowOrNever: true,
      async mutationFn() {
        // Somebody may have used another phone.
        await checkOffer(client, fridgeTabQuery, ({ total_pence }) => total_pence);
        const { checkout_url } = recordFrom(await fridgeApi.settle());
        if (isPaymentAddress(checkout_url)) return checkout_url;
        throw new Error("Square returned no usable checkout link");
      },
    },
    undefined,
  );
export const useIsSettling = () => useIsWriting("settle-fridge");

/** Has the service look for the money. What it finds paid leaves the tab at once. */
export const startReconciling = (client: QueryClient) =>
  startWrite(
    client,
    {
      name: "reconcile-fridge",
      nowOrNever: true,
      mutationFn: async () => recordFrom(await fridgeApi.reconcile()),
      onSuccess({ reconciled = 0, total_pence, settling }) {
        if (reconciled <= 0) return;
        changeCached<FridgeTab>(client, fridgeTabQuery, (tab) => ({
          ...tab,
          total_pence: findNumber(total_pence),
          settling,
          entries: tab.entries?.filter(({ settling_payment_id }) => !settling_payment_id),
        }));
        refreshAll(client);
      },
    },
    undefined,
  );
export const useIsReconciling = () => useIsWriting("reconcile-fridge");
