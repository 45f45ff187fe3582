import type { FetchQueryOptions, QueryClient, QueryKey } from "@tanstack/react-query";
import { readPresent, refusal } from "@/api/lostAnswers";
import { isSame } from "@/lib/isSame";

/**
 * Nobody pays another price than the one they pressed. What is for sale is read again: if the `offer` in it has changed,
 * the page shows that, and waits for another press.
 */
export async function checkOffer<Data, Key extends QueryKey>(
  client: QueryClient,
  query: FetchQueryOptions<Data, Error, Data, Key>,
  offer: (onSale: Data) => unknown,
) {
  const shown = client.getQueryData<Data>(query.queryKey);
  const now = await readPresent(client, query);
  if (isSame(shown && offer(shown), offer(now))) return;
  throw refusal("The offer has changed meanwhile. Please check the price and press again.");
}
