import { type QueryClient, queryOptions } from "@tanstack/react-query";
import { changeCached } from "@/api/cache";
import { isShut } from "@/api/client";
import type { InstagramThread, InstagramThreadList } from "@/api/records/instagram";
import { instagramApi } from "@/api/registry";
import { plainRecord, recordOf, recordReader, texts } from "@/lib/recordReader";
import { recordFrom, recordsIn } from "@/lib/records";
import { withThreadRead } from "../inbox/rules";

const readThread = recordReader<InstagramThread>({
  assigned_admin: recordOf(plainRecord),
  linked_user: recordOf(plainRecord),
  tags: texts,
});

/** Reads past the cache. For the service, a conversation that somebody reads has been read by all administrators. */
export async function fetchInstagramThread(threadId: string) {
  const detail = recordFrom(await instagramApi.thread(threadId, { limit: 60 }));
  return {
    ...detail,
    thread: readThread(recordFrom(detail.thread)),
    messages: recordsIn(detail.messages),
  };
}

export type InstagramConversation = Awaited<ReturnType<typeof fetchInstagramThread>>;

export const instagramThreadQuery = (threadId: string) =>
  queryOptions({
    queryKey: ["instagram", "thread", threadId],
    queryFn: () => fetchInstagramThread(threadId),
    enabled: !!threadId,
    staleTime: 4_000,
    retry: (failures, error) => failures < 2 && !isShut(error),
    refetchInterval: 6_000,
  });

/** For a row that has been pressed, and for no other: the read counts. A finger that scrolls or holds touches, too. */
export const prefetchInstagramThread = (client: QueryClient, threadId: string) =>
  void client.prefetchQuery({ ...instagramThreadQuery(threadId), staleTime: 8_000 });

/** Shows a conversation as read in the inbox, and in the count beside "Instagram". */
export const showInstagramRead = (client: QueryClient, threadId: string) =>
  changeCached<InstagramThreadList>(
    client,
    { queryKey: ["instagram", "threads"], exact: true },
    (list) => withThreadRead(list, threadId),
  );
